import type { LyItemDetail2 } from './lyItemDetail2';
import type { DetailButton } from './pfItemDetailBtns';

/** A callback that closes the item details and then runs the action. */
export const closing = (detail: LyItemDetail2, action: () => unknown) => (): void => {
  detail.close();
  action();
};

/** The same buttons, each of which closes the item details first. */
export const closingButtons = (detail: LyItemDetail2, buttons: readonly DetailButton[]): DetailButton[] =>
  buttons.map((button) => ({ ...button, cb: closing(detail, button.cb) }));

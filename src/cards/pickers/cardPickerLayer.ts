import { gui, gutil_char } from '@/game';
import { createDialog, type Node, UIBase } from '@/ui';
import { SMCardEvent, type SpendPick } from '../cardEvents';
import type { CardPickerOptions, CardPickerView } from '../kit';

/** The parameters of a picker that answers with `SPEND_TO_PLANE`. */
export interface SpendQuestion<Key = string> {
  /** The screen that asks. It takes the answer with `onCardsPicked`. */
  opener: object;
  /** The opener's slot, handed back in the answer. */
  index?: number;
  /** The keys that are already picked. The picker doesn't change this list. */
  hasSelectList?: readonly Key[];
  /** How many can be picked. */
  conditionNum?: number;
  tTile?: string;
}

/** Subscribes a screen to the answers of the pickers that it has opened itself. */
export function onCardsPicked(screen: UIBase, handler: (pick: SpendPick) => void): void {
  screen.on(SMCardEvent.SPEND_TO_PLANE, (pick) => {
    if (pick.opener === screen) handler.call(screen, pick);
  });
}

/** A dialog around a `CardPicker`, which closes when the pick is confirmed. */
export abstract class CardPickerLayer<Key = string> extends UIBase {
  content!: Node;
  picker!: CardPickerView<Key>;

  protected showPicker(title: string | undefined, options: CardPickerOptions<Key>): void {
    const dialog = createDialog({ content: this.content, host: this, tid: 'LYCARDSELECTSPEND_1' });
    dialog.setTitle(title ?? gutil_char('LYCARDSELECTSPEND_1'));
    this.picker.show({
      ...options,
      onConfirm: (picked) => {
        options.onConfirm(picked);
        gui.closeLayer(this);
      },
    });
  }

  protected answer({ opener, index = 0 }: SpendQuestion<Key>, picked: readonly Key[], exp?: unknown): void {
    this.emit(SMCardEvent.SPEND_TO_PLANE, { opener, index, list: picked.map(String), exp });
  }
}

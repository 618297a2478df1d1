/** The buttons below the details of a worn piece. */
import { gutil_char } from '@/game';
import { type Node, part } from '@/ui';
import { closingButtons } from '@/items/detail/closingButtons';
import type { LyItemDetail2 } from '@/items/detail/lyItemDetail2';
import { type DetailButton, PfItemDetailBtns } from '@/items/detail/pfItemDetailBtns';

/** The entries of "LYSMCARDFUBAODETAIL_0". */
export enum EGearWord {
  FUSE = 0,
  TAKE_OFF = 3,
  REPLACE = 4,
  RECAST = 5,
  QUENCH = 6,
}

export const gearWord = (word: EGearWord): string => gutil_char<string[]>('LYSMCARDFUBAODETAIL_0')[word];

/** Adds a row of up to three buttons to the item details, unless none is active. */
export function addButtonRow(
  detail: LyItemDetail2,
  buttons: readonly DetailButton[],
  whenPlaced?: (row: Node) => void,
): void {
  if (buttons.every(({ active = true }) => !active)) return;
  detail.addSection('pfItemDetailBtnRow', (row) => {
    part(row, '.', PfItemDetailBtns).init(buttons);
    whenPlaced?.(row);
  });
}

type SwapButton = Omit<DetailButton, 'txt'>;

/** Adds the last row of every kind's details: "Take off" and "Replace". Both close the details. */
export function addSwapButtons(detail: LyItemDetail2, takeOff: SwapButton, replace: SwapButton): void {
  const buttons = [
    { txt: gearWord(EGearWord.TAKE_OFF), btnI: 1, ...takeOff },
    { txt: gearWord(EGearWord.REPLACE), btnI: 1, ...replace },
  ];
  addButtonRow(detail, closingButtons(detail, buttons));
}

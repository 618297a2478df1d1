import type { Layers } from '@/ui';
import { CardPickerLayer } from './cardPickerLayer';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `cardId` is chosen at first. */
    lyCardSelect: { list: readonly number[]; cardId?: number; tTile?: string; cb(cardId: number | undefined): void };
  }
}

const SHOWN_STAR = 5;

/** Picks one kind of card by its id. */
export class LyCardSelect extends CardPickerLayer<number> {
  override init({ list, cardId, tTile, cb }: Layers['lyCardSelect']): void {
    this.showPicker(tTile, {
      list,
      picked: cardId ? [cardId] : [],
      limit: 1,
      keepsOne: true,
      note: '',
      cardOf: (id) => ({ id, star: SHOWN_STAR }),
      onConfirm: ([id]) => cb(id),
    });
  }
}

import { gui } from '@/game';
import type { Layers } from '@/ui';
import { gotoItemSource } from '@/items/cells/showItemDetail';
import { NO_SOURCES_ID } from '@/items/itemTypes';
import { cardMgr } from '../cardMgr';
import { sortCardDescID } from '../sortCard';
import { CardPickerLayer, type SpendQuestion } from './cardPickerLayer';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyCardSelectSpend2: SpendQuestion & {
      list: readonly string[];
      /** Adds a last cell, "get more". */
      theLastTip?: boolean;
      /** Two picks can't be copies of one card. */
      strict?: boolean;
      /** Handed back in the answer. */
      exp?: unknown;
    };
  }
}

const idOf = (uniqueId: string) => cardMgr.getCardByUuid(uniqueId)?.id;

/** Picks own cards, up to a number. */
export class LyCardSelectSpend2 extends CardPickerLayer {
  override init(question: Layers['lyCardSelectSpend2']): void {
    const { list, hasSelectList, conditionNum = 0, tTile, theLastTip, strict, exp } = question;
    this.showPicker(tTile, {
      list,
      picked: hasSelectList,
      limit: conditionNum,
      sort: sortCardDescID,
      refuse: (key, picked) => (strict && picked.map(idOf).includes(idOf(key)) ? 'LYCARDSELECTSPEND_3' : undefined),
      onMore: theLastTip ? () => this.showSources() : undefined,
      onConfirm: (picked) => this.answer(question, picked, exp),
    });
  }

  private showSources(): void {
    gotoItemSource({ id: NO_SOURCES_ID });
    gui.closeLayer(this);
  }
}

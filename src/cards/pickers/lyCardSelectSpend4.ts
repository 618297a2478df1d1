import { gutil_char } from '@/game';
import type { Layers } from '@/ui';
import { cardMgr } from '../cardMgr';
import { sortCardDescID } from '../sortCard';
import { CardPickerLayer } from './cardPickerLayer';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyCardSelectSpend4: {
      list: readonly string[];
      hasSelectList?: readonly string[];
      conditionNum: number;
      /** Indexes of the camp buttons to show. */
      camps?: readonly number[];
      cb(picked: string[]): void;
    };
  }
}

const idOf = (uniqueId: string) => cardMgr.getCardByUuid(uniqueId)?.id;

/** Picks copies of one card. The first pick decides which, until nothing is picked any more. */
export class LyCardSelectSpend4 extends CardPickerLayer {
  override init({ list, hasSelectList, conditionNum, camps, cb }: Layers['lyCardSelectSpend4']): void {
    this.showPicker(gutil_char('LYDFGONGMING_3'), {
      list,
      picked: hasSelectList,
      limit: conditionNum,
      camps,
      sort: (keys) => sortCardDescID(keys),
      refuse: (key, [first]) => (first && idOf(first) !== idOf(key) ? 'PFZSDREPLACE_3' : undefined),
      onConfirm: cb,
    });
  }
}

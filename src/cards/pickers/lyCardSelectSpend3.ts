import { gui } from '@/game';
import type { Layers } from '@/ui';
import { cardRowOf, smCreatNewCardDataById } from '../cardValues';
import { sortByKeys } from '../sortCard';
import { CardPickerLayer, type SpendQuestion } from './cardPickerLayer';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** The answer lists the card ids as texts, and its `exp` is `ext`. */
    lyCardSelectSpend3: SpendQuestion<number> & {
      list: readonly number[];
      /** `notlv` hides the levels; a preview shows `showStr` in place of the counter. */
      ext?: { notlv?: boolean; showStr?: string };
    };
  }
}

function sortKinds(ids: number[], picked: readonly number[]): number[] {
  return sortByKeys(ids, (id) => {
    const { star, lv, camp = 0 } = smCreatNewCardDataById(id);
    return [Number(picked.includes(id)), -star, -lv, -(cardRowOf(id)?.quality ?? 0), -camp, id];
  });
}

/** Picks kinds of cards by their id. Without `conditionNum` it is a preview, and a tap opens the card's biography. */
export class LyCardSelectSpend3 extends CardPickerLayer<number> {
  override init(question: Layers['lyCardSelectSpend3']): void {
    const { list, hasSelectList, conditionNum = 0, tTile, ext } = question;
    this.showPicker(tTile, {
      list,
      picked: hasSelectList,
      limit: conditionNum,
      cardOf: (id) => ({ ...smCreatNewCardDataById(id), ...(ext?.notlv && { lv: 0 }) }),
      sort: sortKinds,
      note: conditionNum ? undefined : ext?.showStr,
      onTap: (id) => gui.openLayer('lySMCardZhuanJi', { idx: 0, data: { cardID: id, items: [{ id }] } }),
      onConfirm: (picked) => this.answer(question, picked, ext),
    });
  }
}

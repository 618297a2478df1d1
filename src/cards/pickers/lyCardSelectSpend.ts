import type { Layers } from '@/ui';
import { CARDTYPE } from '../cardTypes';
import { mayGiveUp, type SpendCandidate } from '../spend/cardFilter';
import { cardStorage } from '../store/cardStorage';
import { CardPickerLayer, type SpendQuestion } from './cardPickerLayer';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyCardSelectSpend: SpendQuestion & { list: readonly SpendCandidate[] };
  }
}

/** Picks the materials of one star-up or composition slot. Protected cards are left out, whatever the opener passes. */
export class LyCardSelectSpend extends CardPickerLayer {
  override init(question: Layers['lyCardSelectSpend']): void {
    const { list, hasSelectList = [], conditionNum = 0, tTile } = question;
    const isPicked = ({ uniqueId }: SpendCandidate) => hasSelectList.includes(uniqueId);
    // The bag may hold hundreds of universal cards, and the slot can't take more than its count.
    const universal = list.filter(({ cardType }) => cardType === CARDTYPE.ALLPOWERFUL);
    const units = [...universal.filter(isPicked), ...universal.filter((each) => !isPicked(each))].slice(
      0,
      conditionNum,
    );
    const cards = list.filter(({ uniqueId }) => {
      const card = cardStorage.getCardByUid(uniqueId);
      return card && mayGiveUp(card);
    });
    const offered = new Map([...units, ...cards].map((candidate) => [candidate.uniqueId, candidate]));
    this.showPicker(tTile, {
      list: [...offered.keys()],
      picked: hasSelectList.filter((uniqueId) => offered.has(uniqueId)),
      limit: conditionNum,
      cardOf: (uniqueId) => offered.get(uniqueId),
      onConfirm: (picked) => this.answer(question, picked),
    });
  }
}

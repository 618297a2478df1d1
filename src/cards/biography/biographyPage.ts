import { fill, TapPage } from '@/ui';
import { SMCardEvent } from '../cardEvents';
import { CARDEQUIPTYPE } from '../cardTypes';
import { cardRowOf, smCreatCardDataById } from '../cardValues';
import type { CardStageView } from '../detail/cardStage';
import { getMaxHunQiByCardID } from '../gear/hunQi/hunQiRules';
import { SMCard } from '../store/smCard';
import { type BiographyData, CARD_ITEM } from './biographyTypes';

/** A card as it is first received, holding the best weapon that is made for it. */
function modelCard(id: number): SMCard {
  const weapon = getMaxHunQiByCardID(id);
  const equipment = Array.from({ length: CARDEQUIPTYPE.SHENQI }, (_, index) =>
    index + 1 === CARDEQUIPTYPE.SHENQI ? weapon : undefined,
  );
  return new SMCard({ ...smCreatCardDataById(id), equipment });
}

/** A page of the biography: a stage with a model of the card, which steps through the opener's list. */
export abstract class BiographyPage extends TapPage<BiographyData> {
  stage!: CardStageView;

  private _data!: BiographyData;

  override init(data: BiographyData): void {
    this._data = data;
    this.stage.onStep((direction) => this.step(direction));
    this.onTap();
  }

  override onTap(): void {
    const { cardID, items } = this._data;
    if (!cardRowOf(cardID)) return;
    const card = modelCard(cardID);
    this.stage.show(card, card.ce);
    fill(this.stage, { powerNote: !!card.equipment[CARDEQUIPTYPE.SHENQI - 1] });
    this.stage.showNextBtn(this.index, items.length);
    this.draw(card);
  }

  private get index(): number {
    return this._data.items.findIndex(({ id }) => id === this._data.cardID);
  }

  /** Goes round the list to the nearest card in that direction. */
  private step(direction: number): void {
    const { items } = this._data;
    for (let distance = 1; distance < items.length; distance++) {
      const { id, type } = items.at((this.index + direction * distance) % items.length)!;
      if (type !== CARD_ITEM) continue;
      this.emit(SMCardEvent.REFRESH_CARD_ZHUANJI, id);
      return this.onTap();
    }
  }

  protected abstract draw(card: SMCard): void;
}

import { EXlsName, gui, gutil_char, gxls } from '@/game';
import { createDialog, type ETileListView, fill, type Layers, type Node, part, type TileNode, UIBase } from '@/ui';
import { cardMgr } from '@/cards/cardMgr';
import { cardNameOf, cardRowOf } from '@/cards/cardValues';
import { setInfoLittleCard } from '@/cards/cells';
import type { CampTabsView } from '@/cards/kit';
import { candidateItems, chosenCardOf } from './starGiftRules';

/** Who lets the player choose a card. */
export enum EXZSMActivityType {
  XFCB = 1,
  IPLINK = 2,
}

/** A card to choose. */
export interface CandidateCard {
  id: number;
  lv: number;
  star: number;
  /** The item that stands for the card. */
  spId: number;
}

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyXFCBChooseShenmo: {
      cb(chosen: CandidateCard): void;
      activityType?: EXZSMActivityType;
      selected?: Pick<CandidateCard, 'id'>;
    };
  }
}
declare module '../tables/parameterAccessor' {
  interface LimitActivityParams {
    /** The cards of the crossover's star gifts. */
    choose?: [card: number, num: number, item: number][];
  }
}

const candidatesOf: Record<EXZSMActivityType, () => [card: number, item: number][]> = {
  [EXZSMActivityType.XFCB]: () =>
    candidateItems()
      .filter((item) => gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, item))
      .map((item) => [chosenCardOf(item), item]),
  [EXZSMActivityType.IPLINK]: () =>
    (gxls.getter.getLimitActivityParam().choose ?? []).map(([card, , item]) => [card, item]),
};

/** Chooses the card whose stars earn the gifts of an event. */
export class LyXFCBChooseShenmo extends UIBase {
  content!: Node;
  tabs!: CampTabsView;
  grid!: ETileListView<CandidateCard>;

  private candidates: CandidateCard[] = [];
  private chosen: CandidateCard | undefined;

  override init({ cb, activityType = EXZSMActivityType.XFCB, selected }: Layers['lyXFCBChooseShenmo']): void {
    createDialog({ content: this.content, host: this, tid: 'LYDFGONGMING_3' });
    this.candidates = candidatesOf[activityType]().flatMap(([id, spId]) => {
      const card = cardRowOf(id);
      if (!card) return [];
      // The guests are shown as the player has them, since their present stars earn the gifts.
      const own = Math.max(0, ...cardMgr.getCardListById(id).map((each) => each.star));
      return { id, lv: 1, star: activityType === EXZSMActivityType.IPLINK ? own : card.maxStar, spId };
    });
    this.chosen = this.candidates.find(({ id }) => id === selected?.id);
    fill(this, {
      desc: gutil_char(activityType === EXZSMActivityType.IPLINK ? 'IPLINK_6' : 'LYXFCBCHOOSESHENMO_1'),
      btnSure: () => {
        if (!this.chosen) return gui.tidTip('LYXFCBCHOOSESHENMO_0');
        cb(this.chosen);
        gui.closeLayer(this);
      },
    });
    this.tabs.show(() => this.refresh(false));
    this.refresh(false);
  }

  private refresh(keepPos: boolean): void {
    const { camp } = this.tabs;
    const cards = this.candidates.filter(({ id }) => !camp || cardRowOf(id)?.cardCamp === camp);
    this.grid.setRows(cards, this.drawCard, { keepPos, effect: !keepPos });
    const preview = part(this, 'pfCardLittleSmiple');
    preview.active = !!this.chosen;
    fill(this, { chosenName: this.chosen ? cardNameOf(this.chosen.id) : '' });
    if (this.chosen) setInfoLittleCard(preview, this.chosen);
  }

  private drawCard(cell: TileNode, card: CandidateCard): void {
    const isChosen = card === this.chosen;
    setInfoLittleCard(cell, card);
    const choose = () => {
      this.chosen = card;
      this.refresh(true);
    };
    fill(cell, { tName: cardNameOf(card.id), mask: isChosen, iconSelect: isChosen, '.': choose });
  }
}

/*
 * Runs the magatama page of one card. `init` settles the cards and the first selection, `select`
 * changes the card, and `draw` repaints everything from the card and the carousel's front slot. A
 * turn of the carousel, a card update and a bag change all end in `draw`, so requests are sent
 * without touching the view. Wearing a piece also announces the skill if the front slot then has a
 * pair.
 */
import { colorStr, gnet, gui, gutil_char, sprintf_g } from '@/game';
import { fill, ink, part, TapPage } from '@/ui';
import { attrLook } from '@/ui/kit';
import { BagEvent } from '@/items/bag/bagData';
import { ITEM_DETAIL_TYPE } from '@/items/itemTypes';
import { CostButtonView } from '@/items/kit';
import { SMCardEvent } from '../../../cardEvents';
import { cardMgr } from '../../../cardMgr';
import { SMCARD_PROTO } from '../../../cardProto';
import { extSkillText } from '../../../cardValues';
import type { SMCard } from '../../../store/smCard';
import { asBagItem, GearSlotView } from '../../kit';
import { teamFirst } from '../../kit/teamFirst';
import { gouYuLevelCost, gouYuSlotUnlock, mayWearGouYu, unlockLevel } from '../gouYuRules';
import { gouYuAttrStr } from '../magatamaTexts';
import { canRaiseLevel, gouYuCanWearOne, pairAt, wornAt } from '../ownMagatama';
import { pairRowOf, PairSkillView } from '../skills/pairSkill';
import type { BandCard, CardBandView } from './cardBand';
import type { SlotCarouselView } from './slotCarousel';

interface Shown {
  /**
   * The card to show first; without a match, the first eligible card is taken.
   */
  cardUid?: string;
  /** The cards that the card details browse. */
  carduids?: string[];
}

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyGouYuMain: { idx?: number; data?: Shown } | void;
  }
}

/**
 * The keys serve as node names, icon names and keys of `gouYuAttr`, and their order sets the
 * places in the layout.
 */
export const TOTALS = ['attack', 'hp', 'def', 'mDef'] as const;

const opensAt = (level: number | string) => sprintf_g('GOU_YU_OPENS_AT', level);

/** A card's magatama: its three slots, the skill and the pieces of the one in front, and its level. */
export class PfGouYuMain extends TapPage<Shown> {
  carousel!: SlotCarouselView;
  band!: CardBandView;

  /**
   * Set by `select` before the first `draw`, which relies on it.
   */
  private _card!: SMCard;
  private _cards: BandCard[] = [];

  override init({ cardUid = '', carduids }: Shown = {}): void {
    this._cards = teamFirst(carduids).filter(({ card }) => mayWearGouYu(card));
    // A card found by its uid is shown even if the filter above left it off the band.
    const card = cardMgr.getCardByUuid(cardUid) ?? this._cards[0]?.card;
    // With no card to show, the layer closes from the scheduler, after `init` has returned.
    // Nothing is subscribed by then, so `draw` cannot run without a card.
    if (!card) return this.scheduleOnce(() => gui.closeLayer('lyGouYuMain'));
    // The carousel has already changed its `slot` when it calls this, so `draw` reads the new one.
    this.carousel.onTurn = () => this.draw();
    // The bag matters too, as it decides the red dots and whether the level can be paid for.
    this.on([SMCardEvent.COMM_UPDATECARD, BagEvent.BAG_CHANGE], this.draw);
    this.on(SMCardEvent.GOUYU_WEAR, this.announceSkill);
    fill(this, { btnTuJian: () => gui.openLayer('lySMCardGouYuTuJian') });
    this.select(card);
  }

  private select(card: SMCard): void {
    this._card = card;
    // The band is redrawn with each selection because the ring belongs to the card passed here.
    this.band.show(this._cards, card, (next) => this.select(next));
    this.draw();
  }

  private draw(): void {
    const {
      _card: card,
      carousel: { slot },
    } = this;
    const pair = pairAt(card, slot);
    // Without a pair, the text depends on the slot's first position: once that is open it is the
    // general hint, before that the level that opens it.
    const hint = gouYuSlotUnlock(card.gouYu, slot, 1)
      ? gutil_char('PFGOUYUMAIN_2')
      : opensAt(colorStr(unlockLevel(slot, 1), ink.good));
    this.carousel.show(card);
    fill(this, {
      'message/skill': !!pair,
      lockText: pair ? '' : hint,
      level: sprintf_g('GOU_YU_LEVEL', card.gouYu.lv),
    });
    // The skill is filled only for a pair; otherwise its node was hidden just above.
    if (pair) part(this, 'message/skill', PairSkillView).show(pair);
    for (const attr of TOTALS) {
      const { name, format } = attrLook(attr);
      fill(part(this, attr), { title: name, value: format(card.gouYuAttr[attr] ?? 0) });
    }
    this.drawPosition(slot, 1);
    this.drawPosition(slot, 2);

    // At the top level there is no cost, so the button gets an empty list, another text and is
    // disabled.
    const costs = gouYuLevelCost(card.gouYu.lv);
    const text = gutil_char(costs ? 'sameless_53' : 'sameless_9');
    part(this, 'costButton', CostButtonView).show({ costs: costs ?? [], text, onPay: () => this.levelUp() });
    fill(this, { 'costButton/button': { disabled: !costs, dot: canRaiseLevel(card) } });
  }

  private drawPosition(slotIdx: number, itemIdx: number): void {
    const { _card: card } = this;
    const piece = wornAt(card, slotIdx, itemIdx);
    const isLocked = !gouYuSlotUnlock(card.gouYu, slotIdx, itemIdx);
    const condition = opensAt(unlockLevel(slotIdx, itemIdx));
    const dot = gouYuCanWearOne(card, slotIdx, itemIdx);
    // A worn piece takes precedence and opens its details. An empty position shows the required
    // level as a tip if locked, and the list of candidates if open.
    const onTap = () => {
      // The details read these fields back for their buttons, and `btnGHRed` carries this
      // position's dot over to the button that replaces the piece.
      const ext = { slotIdx, itemIdx, cUid: card.uniqueId, btnGHRed: dot };
      if (piece)
        gui.openLayer('lyItemDetail2', {
          id: piece.id,
          bagInfo: asBagItem(piece),
          ext,
          detailType: ITEM_DETAIL_TYPE.GOUYU,
        });
      else if (isLocked) gui.showTips(condition);
      else gui.openLayer('lySMCardGouYuList', { uniqueId: card.uniqueId, slotIdx, itemIdx });
    };
    part(this, `position${itemIdx}`, GearSlotView).show({ piece, isLocked, dot, onTap });
    const note = colorStr(isLocked ? condition : gutil_char('LYGOUYUDEVELOP_2'), ink.faint);
    const text = piece ? gouYuAttrStr(piece).join('\n') : note;
    // The text beside the slot reacts to a tap just as the slot does.
    fill(this, { [`lines${itemIdx}`]: { text, click: onTap } });
  }

  private levelUp(): void {
    // A second tap is ignored while a request is under way, so one level is not requested twice.
    // The new level appears through the card and bag events.
    if (!this.isWaiting) this.waitFor(gnet.request(SMCARD_PROTO.GOUYU_LVUPSLOT, { uniqueId: this._card.uniqueId }));
  }

  /**
   * Looks at the slot in front when the event comes. If only one of its positions is filled, or
   * the skill has no text, nothing opens.
   */
  private announceSkill(): void {
    const pair = pairAt(this._card, this.carousel.slot);
    const text = extSkillText(pair?.id);
    if (!pair || !text) return;
    const info = {
      type: 3,
      iconStr: text.icon ?? '',
      title: text.name,
      desc: text._desc ?? '',
      tagIdx: pairRowOf(pair.xlsId)?.show,
    };
    gui.openLayer('lySMCardUpStarResultNew', { info });
  }
}

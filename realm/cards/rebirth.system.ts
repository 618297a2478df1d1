/*
 * Turns cards back into goods or into other cards: composing, resolving, resetting the star and
 * replacing one card by another. The routes follow one pattern: pay the price, give up the cards,
 * add any new ones, then hand out the goods through payBack. Materials go through the strict
 * checks of spendCards or giveUpCards, while a card the player picked personally goes through
 * giveUpChosen, which first frees it from formations and resonance. A stored switch also lets
 * resolveDrawn convert common cards at the moment they are drawn.
 */
import { SMCARD_PROTO } from '@/cards/cardProto';
import { CAMPTYPE, ECardQuality } from '@/cards/cardTypes';
import { cardRowOf, smCreatCardDataById } from '@/cards/cardValues';
import {
  levelReturnOf,
  listReturns,
  maxSelect,
  replacementOf,
  resolveReturnOf,
  starResetOf,
} from '@/cards/rebirth/returns';
import { PROTECTING_FORMATIONS } from '@/cards/spend/spendRules';
import type { CardItem } from '@/cards/store/cardItem';
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import { EStatusCode } from '@/core/constants/statusCode';
import { give, isCount, pay } from '../server/goods';
import type { Player } from '../server/player';
import { type Refusal, refuse, system } from '../server/system';
import { refreshPower } from './formation.system';
import { addCard, giveUpCards, ownCard, spendCards } from './ownCards';
import { leaveResonance } from './resonance.system';

declare module '../server/system' {
  interface PlayerRecord {
    /** Whether common cards are resolved as soon as they are drawn. */
    isResolve: boolean;
  }
}

/** Gives up cards that the player has picked one by one. They may be placed or resonate, but no formation is left empty. */
export function giveUpChosen(player: Player, uniqueIds: readonly string[]): CardItem[] | Refusal {
  const { formations } = player.data;
  for (const type of PROTECTING_FORMATIONS) {
    const entries = formations[type] ?? [];
    const kept = entries.filter(({ uniqueId }) => !uniqueIds.includes(uniqueId));
    if (kept.length === entries.length) continue;
    // Removing the last entry would leave the formation empty, so the request is refused. A
    // formation that none of the cards is in was skipped above, even if it is empty itself.
    if (!kept.length) return refuse(EStatusCode.CARD_PROTECTED);
    // The entries have to go before giveUpCards runs, because it refuses a card that still stands
    // in a protecting formation.
    formations[type] = kept;
    player.notify({ card: { cardFormation: { [type]: kept } } });
  }
  // A card held by a resonance slot would be refused as well, so it leaves the slot first.
  for (const uniqueId of uniqueIds) leaveResonance(player, uniqueId);
  const cards = giveUpCards(player, uniqueIds);
  // giveUpCards doesn't count the power again, unlike changeCard.
  refreshPower(player);
  return cards;
}

/** Gives the goods. The reward also lists the gear of the cards, which came back when they were given up. */
export function payBack(player: Player, goods: readonly Goods[], cards: readonly CardItem[]) {
  // Only `goods` are given here. Giving the listed items as well would pay out the gear twice.
  give(player, gxls.getter.addXlsGoods(goods));
  return { items: listReturns(goods, cards).map(([id, num]) => ({ id, num })) };
}

/**
 * Drawn goods as the player gets them: with the switch on, a common card is replaced by what resolving it yields.
 * `released` has the ids of those cards.
 */
export function resolveDrawn({ view }: Player, drawn: readonly Goods[]): { goods: Goods[]; released: string[] } {
  const returns: Goods[] = [];
  const released: string[] = [];
  // The filter also collects: a card to be resolved is dropped from the kept goods, while its
  // yield and its id are added to the two lists above.
  const kept = drawn.filter(([item, num]) => {
    const { type, effectPara } = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, item) ?? {};
    const row = type === EBagType.CARD && Array.isArray(effectPara) ? cardRowOf(effectPara[0][0]) : undefined;
    if (!view.isResolve || row?.quality !== ECardQuality.DI) return true;
    returns.push(...gxls.getter.arrayMultiplyByTimes(resolveReturnOf(smCreatCardDataById(row.id)), num));
    // One entry per card, so a draw of [item, 3] adds the same id three times.
    released.push(...Array.from({ length: num }, () => String(row.id)));
    return false;
  });
  return { goods: [...kept, ...gxls.getter.addXlsGoods(returns)], released };
}

export default system({
  start: () => ({ isResolve: false }),
  login: ({ view }) => ({ card: { extract: { isResolve: view.isResolve } } }),

  routes: {
    /** A new card keeps the level of its first material; the levels of the others are paid back. */
    [SMCARD_PROTO.DFRECRUIT_MIX](player, { list = [] }) {
      if (!list.length) return refuse(EStatusCode.INVALID_PARAM);
      const newCards: string[] = [];
      const spent: CardItem[] = [];
      const goods: Goods[] = [];
      for (const { id: rowId, cardSpends = [] } of list) {
        const row = gxls.getter.getByIdAndName(EXlsName.CARD_MIX, rowId);
        if (!row) return refuse(EStatusCode.INVALID_PARAM);
        const [[id, , star]] = row.cardReward;
        // The target has no unique id, since the card to be composed doesn't exist yet. Only its
        // id matters for matching the spends.
        const cards = pay(player, row.itemSpend ?? []) ?? spendCards(player, { id }, row.cardSpend, cardSpends);
        if (!Array.isArray(cards)) return cards;
        // Stays undefined if the first material is a universal card, because spendCards returns
        // own cards only. The new card then starts at level 1.
        const first = cards.find(({ uniqueId }) => uniqueId === cardSpends[0]);
        newCards.push(addCard(player, id, { star, lv: first?.lv ?? 1 }));
        spent.push(...cards);
        // With materials of levels 40 and 10, the first named being the 40, the new card has level
        // 40 and only the levels of the other are refunded.
        goods.push(...cards.filter((card) => card !== first).flatMap(levelReturnOf));
      }
      return { newCards, reward: payBack(player, goods, spent) };
    },

    [SMCARD_PROTO.ZSD_RESOLVECARD](player, { uniqueIds = [] }) {
      if (!isCount(uniqueIds.length, maxSelect)) return refuse(EStatusCode.INVALID_PARAM);
      const cards = giveUpChosen(player, uniqueIds);
      return Array.isArray(cards) ? { reward: payBack(player, cards.flatMap(resolveReturnOf), cards) } : cards;
    },

    [SMCARD_PROTO.ZSD_TOGGLE_EXTRACT_SWITCH](player) {
      const isResolve = (player.data.isResolve = !player.view.isResolve);
      player.notify({ card: { extract: { isResolve } } });
    },

    [SMCARD_PROTO.ZSD_RESET_STAR](player, { uniqueId = '' }) {
      const card = ownCard(player, uniqueId);
      // Becomes falsy for an unknown card, for one of the camp SHENG and for one that starResetOf
      // yields nothing for, so a single check covers them.
      const reset = card && cardRowOf(card.id)?.cardCamp !== CAMPTYPE.SHENG && starResetOf(card);
      if (!reset) return refuse(EStatusCode.INVALID_PARAM);
      const cards = pay(player, reset.spend) ?? giveUpChosen(player, [uniqueId]);
      if (!Array.isArray(cards)) return cards;
      // Without `copies` no card comes back, only the goods. Otherwise `num` new cards of the same
      // id are added at the given star.
      const { num = 0, star = 1 } = reset.copies ?? {};
      const newCards = Array.from({ length: num }, () => addCard(player, card.id, { star }));
      return { newCards, reward: payBack(player, reset.goods, cards) };
    },

    // The first entry names the card to be replaced, and the rest are the materials.
    [SMCARD_PROTO.ZSD_DISPLACESTAR](player, { cardSpends: [uniqueId = '', ...spends] = [] }) {
      const card = ownCard(player, uniqueId);
      const replacement = card && replacementOf(card);
      if (!replacement || spends.length !== replacement.count) return refuse(EStatusCode.INVALID_PARAM);
      const materials = pay(player, replacement.spend) ?? giveUpCards(player, spends);
      if (!Array.isArray(materials)) return materials;
      // The first material decides which card the player gets, so the others must have the same
      // id.
      const [{ id }] = materials;
      if (!materials.every((each) => each.id === id && replacement.accepts(each)))
        return refuse(EStatusCode.INVALID_PARAM);
      // The replaced card may be placed or resonate, unlike the materials, which giveUpCards
      // refuses in that case.
      const replaced = giveUpChosen(player, [uniqueId]);
      if (!Array.isArray(replaced)) return replaced;
      // The object outlives its removal from the player's cards. Gear is taken off a clone, so
      // this one still shows payBack what it wore.
      const { star, lv, starClass = [] } = card;
      const newCards = [addCard(player, id, { star, lv, starClass })];
      // The card's own level passes to the new card and is therefore not refunded. The materials
      // lose theirs, so those are paid back.
      return { newCards, reward: payBack(player, materials.flatMap(levelReturnOf), [card, ...materials]) };
    },
  },
});

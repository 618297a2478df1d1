/** Raising one card: levels, stars and potentials, and its lock. */
import { SMCARD_PROTO } from '@/cards/cardProto';
import { cardRowOf } from '@/cards/cardValues';
import { cardLevelCap, levelCost, resetPrice } from '@/cards/levelUp/levelRules';
import { nextPotentialStar, potentialChoices, potentialStars } from '@/cards/potential/potentialRules';
import { levelReturnOf } from '@/cards/rebirth/returns';
import { classesOfStar, STAR_CLASSES, starGoods } from '@/cards/starUp/starRules';
import type { CardItem } from '@/cards/store/cardItem';
import { gxls } from '@/config/gxls';
import { EStatusCode } from '@/core/constants/statusCode';
import { EPointKey } from '@/shell/points/pointKeys';
import { give, pay } from '../server/goods';
import type { Player } from '../server/player';
import { count, isReached } from '../server/points';
import { refuse, system } from '../server/system';
import { changeCard, ownCard, spendCards } from './ownCards';

declare module '../server/system' {
  interface Hooks {
    /** Runs when a card is reset. Gear takes off what the card wore, and returns it for the reply. */
    onCardReset(player: Player, card: CardItem): { equips?: object[]; gouYus?: object[] };
  }
}

const { INVALID_PARAM, CONDITION_NOT_MET, CARD_LEVEL_FIXED } = EStatusCode;

/**
 * Serves both as the level a reset returns to and as the limit at or below which a reset is
 * refused. A card without a row counts as starting at 1.
 */
const firstLevel = ({ id }: CardItem) => cardRowOf(id)?.initialLevel ?? 1;
/**
 * Asks only the cardHolds hooks. A card that is merely tied, by cardTies, can still be raised and
 * reset.
 */
const isResonating = (player: Player, card: CardItem) =>
  player.realm.hooks('cardHolds').some((holds) => holds(player, String(card.uniqueId)));

function setLock(player: Player, uniqueId: string | undefined, isLock: boolean) {
  const card = ownCard(player, uniqueId);
  return card ? changeCard(player, card, { isLock }) : refuse(INVALID_PARAM);
}

export default system({
  routes: {
    [SMCARD_PROTO.CARD_LOCKCARD]: (player, { uniqueId }) => setLock(player, uniqueId, true),
    [SMCARD_PROTO.CARD_UNLOCKCARD]: (player, { uniqueId }) => setLock(player, uniqueId, false),

    // `num` is the level to reach, not the number of levels to add. Left out, it becomes 0 and
    // fails the check against the current level.
    [SMCARD_PROTO.DFRECRUIT_LVUP](player, { uniqueId, num: lv = 0 }) {
      const card = ownCard(player, uniqueId);
      if (!card || !Number.isInteger(lv) || lv <= card.lv) return refuse(INVALID_PARAM);
      if (isResonating(player, card)) return refuse(CARD_LEVEL_FIXED);
      if (lv > cardLevelCap(player.view.userInfo.lv)) return refuse(CONDITION_NOT_MET);
      const refusal = pay(player, levelCost(card.lv, lv));
      if (refusal) return refusal;
      // Must come before changeCard, which overwrites card.lv and would make the difference 0.
      // Going from 5 to 8 counts 3.
      count(player, EPointKey.CARD_UPGRADE, lv - card.lv);
      changeCard(player, card, { lv });
    },

    [SMCARD_PROTO.CARD_RESETCARD](player, { uniqueId }) {
      const card = ownCard(player, uniqueId);
      if (!card || card.lv <= firstLevel(card)) return refuse(INVALID_PARAM);
      if (card.isLock || isResonating(player, card)) return refuse(CARD_LEVEL_FIXED);
      const refusal = pay(player, resetPrice(card.lv));
      if (refusal) return refusal;
      // The refund is worked out from the card's current level, so it has to be given before the
      // level is lowered.
      const { items } = give(player, levelReturnOf(card));
      // The gear comes off before changeCard, so the card is pushed, and its power counted,
      // without it.
      const worn = player.realm.hooks('onCardReset').map((hook) => hook(player, card));
      changeCard(player, card, { lv: firstLevel(card) });
      const [equips, gouYus] = [worn.flatMap((each) => each.equips ?? []), worn.flatMap((each) => each.gouYus ?? [])];
      return { reward: { items, equips, gouYus } };
    },

    /** The reward is what the levels of the sacrificed cards had cost. */
    [SMCARD_PROTO.DFRECRUIT_STARUP](player, { uniqueId, starClass = 0, cardSpends = [] }) {
      const card = ownCard(player, uniqueId);
      if (!card || card.star >= (cardRowOf(card.id)?.maxStar ?? 0)) return refuse(INVALID_PARAM);
      // The classes that this star still needs. A star-up completes one of them per request, and
      // the star itself rises with the last.
      const missing = classesOfStar(card.star).filter((each) => !card.starClass?.[each]);
      const info = gxls.getter.getStarInfoByStarAndClass(card.star, starClass);
      if (!missing.includes(starClass) || !info.cardSpends.length) return refuse(INVALID_PARAM);
      // One fulfilled condition is enough, and an empty list asks for nothing.
      if (info.conditions.length && !info.conditions.some(([point, value]) => isReached(player, point, value)))
        return refuse(CONDITION_NOT_MET);
      // The goods are paid first, and the cards are spent only if that succeeds. An array means
      // success; anything else is a refusal to pass on.
      const spent = pay(player, starGoods(info)) ?? spendCards(player, card, info.cardSpends, cardSpends);
      if (!Array.isArray(spent)) return spent;

      // Index 0 is filler, so that a class number can be used as an index, as the lookup in
      // `missing` does. A class gets 1 if it is the one just completed or was not missing before.
      const done = [0, ...STAR_CLASSES.map((each) => Number(each === starClass || !missing.includes(each)))];
      // With two classes missing, only the progress is stored. With one missing, a card of star 4
      // goes to star 5 and starts again with no class done.
      changeCard(player, card, missing.length > 1 ? { starClass: done } : { star: card.star + 1, starClass: [] });
      return { reward: give(player, gxls.getter.addXlsGoods(spent.flatMap(levelReturnOf))) };
    },

    [SMCARD_PROTO.UNLOCK_QN](player, { uniqueId, star = 0 }) {
      const card = ownCard(player, uniqueId);
      if (!card || star !== nextPotentialStar(card.qianNeng)) return refuse(INVALID_PARAM);
      if (card.star < star) return refuse(CONDITION_NOT_MET);
      const { ids = [], stars = [] } = card.qianNeng ?? {};
      // `ids` and `stars` run in parallel, so both grow by one entry together. The first choice is
      // only the default, which CHANGE_QN can swap later.
      changeCard(player, card, { qianNeng: { ids: [...ids, potentialChoices(star)[0]], stars: [...stars, star] } });
    },

    [SMCARD_PROTO.CHANGE_QN](player, { uniqueId, star = 0, id = 0 }) {
      const card = ownCard(player, uniqueId);
      const { ids = [], stars = [] } = card?.qianNeng ?? {};
      if (!card || !stars.includes(star) || !potentialChoices(star).includes(id)) return refuse(INVALID_PARAM);
      // Finds the place in `ids` by the position in potentialStars(), which relies on potentials
      // having been unlocked in that order. Checking that the star is in `stars` keeps locked
      // potentials out.
      changeCard(player, card, { qianNeng: { ids: ids.with(potentialStars().indexOf(star), id), stars } });
    },
  },
});

/** The race of a new server: nine kinds of growth are compared for two days each. */
import { NormalActivityProto } from '@/activities/activityProto';
import { EKFCBType, KFCB_PARTS, type KfcbParts } from '@/activities/normal/normalData';
import { giftsOf, XFCBConfigInfo } from '@/activities/race/raceKinds';
import { raceScore } from '@/activities/race/raceScore';
import { chosenCardOf, starGiftGoods } from '@/activities/race/starGiftRules';
import { type Turn, turnRowOf } from '@/activities/tables/activityTurns';
import { gxls } from '@/config/gxls';
import { goodsOf, rowsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { ERechargeType } from '@/core/constants/recharge';
import { EStatusCode } from '@/core/constants/statusCode';
import { addDays } from '@/core/time/days';
import { ChongZhiProto } from '@/recharge/rechargeProto';
import { growthOf } from '../../cards/formation.system';
import { purchasesOf } from '../../recharge/orders.system';
import { notifyRecharge } from '../../recharge/rechargeData';
import { addTo, claimedIds, claimReply, type Tally, totalOf } from '../../server/limits';
import type { Player } from '../../server/player';
import { refuse, system } from '../../server/system';
import { claimPrizes, type Prizes, settlePrizes } from '../../social/prizes';
import { clearRanking, type OnServer, payByRank, placeOf, type Ranking, setScore } from '../../social/rankings';
import { activity, isOpenTo, notifyNormal, openTurnOf, turnOf } from '../activities';
import { letRivalsGain } from '../rivals';
import { givenOut, noteClaim } from './raceStock';

declare module '../../server/system' {
  interface PlayerRecord {
    /** The item of the card whose stars earn gifts. */
    raceCard?: number;
  }
}

const KEY = 'kfcb';

/** What the weakest and the strongest stand-in begin a kind with, and what the most eager one gains in a day. */
const RIVALS: Record<EKFCBType, [weakest: number, strongest: number, perDay: number]> = {
  [EKFCBType.CARD]: [60, 330, 70],
  [EKFCBType.SHEN_QI]: [40, 230, 60],
  [EKFCBType.WEAPON]: [20, 240, 45],
  [EKFCBType.XIAN_SHU]: [2, 30, 7],
  [EKFCBType.LING_BAO]: [60, 530, 60],
  [EKFCBType.GU_YU]: [15, 90, 20],
  [EKFCBType.FA_QI]: [8, 70, 16],
  [EKFCBType.XI_RANG]: [15, 215, 30],
  [EKFCBType.GOU_YU]: [100, 1200, 180],
};

const freeStars: Tally = { key: `${KEY}.star`, per: 'ever' };
const reachedStar: Tally = { key: `${KEY}.reached`, per: 'ever' };
const claimsOf = (kind: number): Tally => ({ key: `${KEY}.gifts.${kind}`, per: 'ever' });

/** The gifts for a score in the running kind, while their stock lasts. */
const gifts: Prizes = {
  layer: 'lyActivityXFCB',
  until: { activity: KEY },
  tally: (player) => claimsOf(turnOf(player, KEY)!.id),
  all(player) {
    const turn = turnOf(player, KEY)!;
    const { score } = placeOf(player, XFCBConfigInfo[turn.id]!.rankType);
    const given = givenOut(player, turn);
    return giftsOf(turn.id).map(({ id, para, limit, reward }) => ({
      id,
      isEarned: score >= para && given.some((each) => each.id === id && each.num < limit),
      goods: goodsOf(reward),
    }));
  },
  taken(player, ids) {
    for (const id of ids) noteClaim(player, id);
  },
  unclaimed: 'mailed',
};

/** The free halves of the star gifts. They can be claimed until the whole race is over. */
const starGifts: Prizes = {
  layer: 'lyActivityXFCB',
  until: 'round',
  tally: () => freeStars,
  all: (player) =>
    rowsOf(EXlsName.STAR_GIFT).map(({ id, star, commonReward }) => ({
      id,
      isEarned: !!chosenItem(player) && chosenStar(player) >= star,
      goods: goodsOf(commonReward),
    })),
  unclaimed: 'mailed',
};

/** The star gifts last until the whole race is over. */
function starEndTs({ round, startTs }: Turn): number {
  const { rounds = 1, every } = turnRowOf(KEY)!;
  return addDays(startTs, (rounds - round + 1) * Number(every));
}

const chosenItem = (player: Player) => player.view.raceCard ?? 0;
/** The highest star that the chosen card has reached. */
const chosenStar = (player: Player) => totalOf(player, reachedStar);

/** Whether the chosen card has reached a higher star. */
function noteStar(player: Player): boolean {
  const card = chosenCardOf(chosenItem(player));
  const stars = card ? player.view.cards.filter(({ id }) => id === card).map(({ star }) => star) : [];
  const gained = Math.max(0, ...stars) - chosenStar(player);
  if (gained > 0) addTo(player, reachedStar, gained);
  return gained > 0;
}

/** Whether the player's growth counts for more than before. A score never falls, whatever is spent or taken off. */
function noteScore(player: Player, { id }: Turn): boolean {
  const { rankType } = XFCBConfigInfo[id]!;
  const score = raceScore(id, { ...growthOf(player), cards: player.view.cards });
  if (score <= placeOf(player, rankType).score) return false;
  setScore(player, rankType, score);
  return true;
}

function noteGrowth(player: Player): void {
  const turn = player.standIn ? undefined : openTurnOf(player, KEY);
  if (!turn) return;
  const changes = [noteScore(player, turn), noteStar(player)];
  if (changes.includes(true)) notifyNormal(player, KEY);
}

function seatRivals({ realm, sid }: OnServer, { id }: Turn): void {
  const [weakest, strongest] = RIVALS[id as EKFCBType];
  const standIns = realm.standInsOf(sid);
  standIns.forEach((standIn, index) => {
    const strength = (index / (standIns.length - 1)) ** 1.6;
    setScore(standIn, XFCBConfigInfo[id]!.rankType, Math.round(weakest + (strongest - weakest) * strength));
  });
}

const liveOnWith = (on: OnServer, turn: Turn) =>
  letRivalsGain(on, KEY, turn, XFCBConfigInfo[turn.id]!.rankType, RIVALS[turn.id as EKFCBType][2]);

const raceRanking = (kind: number): Ranking => ({
  onRead(player) {
    const turn = turnOf(player, KEY);
    if (turn?.isActive && turn.id === kind) liveOnWith(player, turn);
  },
});

const hasStarGifts = (player: Player) => isOpenTo(player, KEY) && !!chosenItem(player);

export default system({
  onCardsChanged: noteGrowth,
  onPower: noteGrowth,
  rankings: Object.fromEntries(
    Object.entries(XFCBConfigInfo).map(([kind, config]) => [config!.rankType, raceRanking(Number(kind))]),
  ),
  records: () => ({ raceGifts: {} }),
  prizes: [gifts, starGifts],

  events: {
    [KEY]: activity(KEY, {
      rotateInfo: (_, turn) => ({
        kfcb: { id: turn.isActive ? turn.id : 0, startTs: turn.startTs, endTs: turn.endTs, starEndTs: starEndTs(turn) },
      }),
      begin(on, turn) {
        clearRanking(on, XFCBConfigInfo[turn.id]!.rankType);
        seatRivals(on, turn);
        for (const player of on.realm.playersOf(on.sid)) noteGrowth(player);
      },
      end(on, turn) {
        if (turn.endTs === starEndTs(turn)) settlePrizes(on, starGifts);
        const { rankType, reward } = XFCBConfigInfo[turn.id]!;
        liveOnWith(on, turn);
        payByRank(on, rankType, reward);
      },
    }),
  },

  normalRecords: {
    [KEY]: (player) => {
      const turn = turnOf(player, KEY);
      const parts = KFCB_PARTS.map((part, index) => {
        const kind = index + 1;
        const isRunning = turn?.isActive && turn.id === kind;
        const num = isRunning ? placeOf(player, XFCBConfigInfo[kind]!.rankType).score : 0;
        return [part, { num, receivedIds: claimedIds(player, claimsOf(kind)) }];
      });
      return {
        ...(Object.fromEntries(parts) as KfcbParts),
        star: { cardId: chosenItem(player), star: chosenStar(player) },
      };
    },
  },

  rechargeParts: {
    kfcb: (player) => {
      const purchases = purchasesOf(player);
      const bought = (rows: readonly { id: number; pay: number }[]) =>
        rows.flatMap(({ id, pay }) => (purchases[pay] ? { id, num: purchases[pay].num } : []));
      return {
        discounts: { pay: bought(rowsOf(EXlsName.DISCOUNTS_GIFT)) },
        star: {
          pay: bought(rowsOf(EXlsName.STAR_GIFT)),
          free: claimedIds(player, freeStars).map((id) => ({ id })),
        },
      };
    },
  },

  products: {
    [ERechargeType.KFCB_DISCOUNTS]: {
      offer(player, { row, giftId }) {
        const pack = gxls.getter.getByIdAndName(EXlsName.DISCOUNTS_GIFT, giftId);
        if (pack?.pay !== row.id) return refuse(EStatusCode.INVALID_PARAM);
        return openTurnOf(player, KEY)?.id === pack.rankId ? goodsOf(row.reward) : refuse(EStatusCode.SALE_CLOSED);
      },
    },
    [ERechargeType.KFCB_STAR]: {
      offer(player, { row, giftId }) {
        const gift = gxls.getter.getByIdAndName(EXlsName.STAR_GIFT, giftId);
        if (gift?.pay !== row.id) return refuse(EStatusCode.INVALID_PARAM);
        if (!hasStarGifts(player)) return refuse(EStatusCode.SALE_CLOSED);
        if (chosenStar(player) < gift.star) return refuse(EStatusCode.CONDITION_NOT_MET);
        return starGiftGoods(gift, chosenItem(player));
      },
    },
  },

  routes: {
    [NormalActivityProto.GET_XFCB_CURRENTINFO](player) {
      const turn = turnOf(player, KEY);
      if (!turn?.isActive) return { id: 0 };
      noteGrowth(player);
      return { id: turn.id, endTs: turn.endTs, starEndTs: starEndTs(turn), records: givenOut(player, turn) };
    },

    [NormalActivityProto.GET_XFCB_GETRECORDS](player) {
      const turn = turnOf(player, KEY);
      return { records: turn?.isActive ? givenOut(player, turn) : [] };
    },

    [NormalActivityProto.GET_XFCB_RECEIVEFL](player, { id = 0 }) {
      const turn = openTurnOf(player, KEY);
      const gift = turn && giftsOf(turn.id).find((each) => each.id === id);
      if (!turn || !gift) return refuse(turn ? EStatusCode.INVALID_PARAM : EStatusCode.NOT_OPEN);
      const { num = 0 } = givenOut(player, turn).find((each) => each.id === id) ?? {};
      if (num >= gift.limit) return refuse(EStatusCode.SOLD_OUT_FOR_NOW);
      return claimReply(claimPrizes(player, gifts, [id]), () => notifyNormal(player, KEY));
    },

    [NormalActivityProto.GET_XFCB_SETCARD](player, { cardId = 0 }) {
      if (!isOpenTo(player, KEY)) return refuse(EStatusCode.NOT_OPEN);
      if (chosenItem(player)) return refuse(EStatusCode.ALREADY_RECEIVED);
      if (!chosenCardOf(cardId)) return refuse(EStatusCode.INVALID_PARAM);
      player.data.raceCard = cardId;
      noteStar(player);
      notifyNormal(player, KEY);
    },

    [ChongZhiProto.GET_RECEIVE_STAR](player, { id = 0 }) {
      if (!hasStarGifts(player)) return refuse(EStatusCode.NOT_OPEN);
      return claimReply(claimPrizes(player, starGifts, [id]), () => notifyRecharge(player, KEY));
    },
  },
});

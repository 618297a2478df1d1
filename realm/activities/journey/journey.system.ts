/** The great journey, which all players of a server make together. */
import { NormalActivityProto } from '@/activities/activityProto';
import type { Turn } from '@/activities/tables/activityTurns';
import { goodsOf, rowsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { ERechargeType } from '@/core/constants/recharge';
import { EStatusCode } from '@/core/constants/statusCode';
import { HOUR_MS } from '@/core/time/days';
import { privilegeId } from '@/recharge/rechargeTypes';
import { EPointKey } from '@/shell/points/pointKeys';
import { claimedIds, claimReply, type Tally } from '../../server/limits';
import type { Player } from '../../server/player';
import { isReached, notifyServerPoints } from '../../server/points';
import { refuse, system } from '../../server/system';
import { claimTiers, type Prizes } from '../../social/prizes';
import { activity, isOpenTo, notifyNormal, turnOf } from '../activities';

declare module '../../server/system' {
  interface SharedRecords {
    /** By server: the tokens of travel that players have bought in a turn. */
    travelTokens: Record<number, { round: number; num: number }>;
  }
}

const KEY = 'qmsy';
/** Tokens that stand-ins buy in a day, in each of its four quarters. The last tier opens on the sixth day without players. */
const BOUGHT_A_DAY = [6, 11, 17, 22];
const QUARTER = 6;

const tally = (what: string, { round }: Turn): Tally => ({ key: `${KEY}.${what}`, per: { round } });
const runningTurn = (player: Player) => [turnOf(player, KEY)].find((turn) => turn?.isActive);

function boughtByRivals(hours: number): number {
  const perDay = BOUGHT_A_DAY.reduce((sum, num) => sum + num, 0);
  const quarters = Math.floor((hours % 24) / QUARTER);
  const today = BOUGHT_A_DAY.slice(0, quarters).reduce((sum, num) => sum + num, 0);
  const now = (BOUGHT_A_DAY[quarters]! * (hours % QUARTER)) / QUARTER;
  return Math.floor(hours / 24) * perDay + today + Math.floor(now);
}

/** How many tokens have been bought on the player's server since the turn began. */
function tokensOf(player: Player): number {
  const { realm, sid } = player;
  const turn = runningTurn(player);
  if (!turn) return 0;
  const own = realm.view('travelTokens')[sid];
  const hours = Math.floor((realm.now() - turn.startTs) / HOUR_MS);
  return boughtByRivals(hours) + (own?.round === turn.round ? own.num : 0);
}

/** A token that has expired during the turn counts until its end. */
const hasToken = (player: Player) => (player.view.privileges[privilegeId.qmsy] ?? 0) >= turnOf(player, KEY)!.startTs;

/** What a tier gives to everybody, and to those with a token. */
const trackOf = (what: 'free' | 'paid'): Prizes => ({
  layer: 'lyActivityQMSY',
  until: { activity: KEY },
  tally: (player) => tally(what, turnOf(player, KEY)!),
  all(player) {
    const isOpen = what === 'free' || hasToken(player);
    return rowsOf(EXlsName.QUAN_MIN_SHEN_YOU).map(({ id, point, para, common, reward }) => ({
      id,
      isEarned: isOpen && isReached(player, point, para),
      goods: goodsOf(what === 'free' ? common : reward),
    }));
  },
  unclaimed: 'mailed',
});
const tracks = [trackOf('free'), trackOf('paid')];

export default system({
  records: () => ({ travelTokens: {} }),
  hourlyVisit(player) {
    if (!runningTurn(player)) return;
    notifyServerPoints(player);
    // The record refreshes the red dot: a tier may have opened.
    notifyNormal(player, KEY);
  },
  prizes: tracks,
  events: { [KEY]: activity(KEY) },

  normalRecords: {
    [KEY]: (player) => {
      const turn = runningTurn(player);
      return {
        endTs: turn?.endTs ?? 0,
        payed: !!turn && hasToken(player),
        freeIds: turn ? claimedIds(player, tally('free', turn)) : [],
        payedIds: turn ? claimedIds(player, tally('paid', turn)) : [],
      };
    },
  },

  serverPoints: {
    [EPointKey.QMSY_NUM]: tokensOf,
  },

  onPurchase(player, _payment, { row, giftId }) {
    const turn = runningTurn(player);
    if (!turn || row.type !== ERechargeType.PRIVILEGE || giftId !== privilegeId.qmsy) return;
    const all = player.realm.record('travelTokens');
    const before = all[player.sid];
    all[player.sid] = { round: turn.round, num: (before?.round === turn.round ? before.num : 0) + 1 };
    notifyServerPoints(player);
    notifyNormal(player, KEY);
  },

  routes: {
    /** Claims both rewards of a tier, or the free one alone without a token. */
    [NormalActivityProto.QMSY_RECEIVE](player, { id = 0 }) {
      if (!isOpenTo(player, KEY)) return refuse(EStatusCode.NOT_OPEN);
      return claimReply(claimTiers(player, tracks, [id]), () => notifyNormal(player, KEY));
    },
  },
});

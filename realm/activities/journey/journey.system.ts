/** The great journey, which all players of a server make together. */
import { NormalActivityProto } from '@/activities/activityProto';
import type { Turn } from '@/activities/tables/activityTurns';
import { gxls } from '@/config/gxls';
import { goodsOf, rowsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { ERechargeType } from '@/core/constants/recharge';
import { EStatusCode } from '@/core/constants/statusCode';
import { HOUR_MS } from '@/core/time/days';
import { privilegeId } from '@/recharge/rechargeTypes';
import { EPointKey } from '@/shell/points/pointKeys';
import { purchaseListeners } from '../../recharge/products';
import type { Occasion } from '../../server/calendar';
import { give } from '../../server/goods';
import { addCount, claimedIds, type Tally } from '../../server/limits';
import type { Player } from '../../server/player';
import { isReached, notifyServerPoints, serverPoints } from '../../server/points';
import { refuse, system } from '../../server/system';
import { sendMail } from '../../social/mail.system';
import { activity, isOpenTo, normalRecords, notifyNormal, turnOf } from '../activities';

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

/** How many tokens had been bought on the player's server by then, since the turn began. */
function tokensAt({ realm, sid }: Player, { round, startTs }: Turn, ts: number): number {
  const own = realm.view('travelTokens')[sid];
  return boughtByRivals(Math.floor((ts - startTs) / HOUR_MS)) + (own?.round === round ? own.num : 0);
}

function tokensOf(player: Player): number {
  const turn = runningTurn(player);
  return turn ? tokensAt(player, turn, player.realm.now()) : 0;
}

const hasToken = ({ view, realm }: Player, ts = realm.now()) => (view.privileges[privilegeId.qmsy] ?? 0) >= ts;

/** Whoever has paid for a token gets what he has left unclaimed when the journey ends. */
function payHolders({ realm, sids }: Occasion, turn: Turn): void {
  for (const player of sids.flatMap((sid) => realm.playersOf(sid))) {
    if (!hasToken(player, turn.endTs - 1)) continue;
    const tokens = tokensAt(player, turn, turn.endTs - 1);
    const reached = rowsOf(EXlsName.QUAN_MIN_SHEN_YOU).filter(({ para }) => para <= tokens);
    const open = (track: 'free' | 'paid') => {
      const claimed = claimedIds(player, tally(track, turn));
      return reached.filter(({ id }) => !claimed.includes(id));
    };
    const goods = [...open('free').map(({ common }) => common), ...open('paid').map(({ reward }) => reward)];
    if (goods.length) sendMail(player, ELogId.MAIL_JOURNEY, [], gxls.getter.addXlsGoods(goods.flatMap(goodsOf)));
  }
}

serverPoints[EPointKey.QMSY_NUM] = tokensOf;

purchaseListeners.push((player, _payment, { row, giftId }) => {
  const turn = runningTurn(player);
  if (!turn || row.type !== ERechargeType.PRIVILEGE || giftId !== privilegeId.qmsy) return;
  const all = player.realm.record('travelTokens');
  const before = all[player.sid];
  all[player.sid] = { round: turn.round, num: (before?.round === turn.round ? before.num : 0) + 1 };
  notifyServerPoints(player);
  notifyNormal(player, KEY);
});

normalRecords[KEY] = (player) => {
  const turn = runningTurn(player);
  return {
    endTs: turn?.endTs ?? 0,
    payed: !!turn && hasToken(player),
    freeIds: turn ? claimedIds(player, tally('free', turn)) : [],
    payedIds: turn ? claimedIds(player, tally('paid', turn)) : [],
  };
};

export default system({
  records: () => ({ travelTokens: {} }),
  hourlyVisit(player) {
    if (!runningTurn(player)) return;
    notifyServerPoints(player);
    // The record refreshes the red dot: a tier may have opened.
    notifyNormal(player, KEY);
  },
  events: { [KEY]: activity(KEY, { end: payHolders }) },

  routes: {
    /** Claims both rewards of a tier, or the free one alone without a token. */
    [NormalActivityProto.QMSY_RECEIVE](player, { id = 0 }) {
      const turn = runningTurn(player);
      if (!turn || !isOpenTo(player, KEY)) return refuse(EStatusCode.NOT_OPEN);
      const tier = gxls.getter.getByIdAndName(EXlsName.QUAN_MIN_SHEN_YOU, id);
      if (!tier) return refuse(EStatusCode.INVALID_PARAM);
      if (!isReached(player, tier.point, tier.para)) return refuse(EStatusCode.CONDITION_NOT_MET);
      const open = (hasToken(player) ? (['free', 'paid'] as const) : (['free'] as const)).filter(
        (track) => !claimedIds(player, tally(track, turn)).includes(id),
      );
      if (!open.length) return refuse(EStatusCode.ALREADY_RECEIVED);
      for (const track of open) addCount(player, tally(track, turn), id, 1);
      const goods = open.flatMap((track) => goodsOf(track === 'free' ? tier.common : tier.reward));
      const { items } = give(player, gxls.getter.addXlsGoods(goods));
      notifyNormal(player, KEY);
      return { reward: items };
    },
  },
});

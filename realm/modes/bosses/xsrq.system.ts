import { FightProto } from '@/battle/sim/kinds/fightProto';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { EFormationType } from '@/cards/formation/formationTypes';
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { ERankingType } from '@/core/constants/rankings';
import { EStatusCode } from '@/core/constants/statusCode';
import { shuffled } from '@/core/math/random';
import { daily } from '@/core/time/rounds';
import { tierRewardOf, xsrqTeam } from '@/modes/bosses/xsrq/xsrqRules';
import { XieShenRuQinProto } from '@/modes/trials/liLianProto';
import type { XsrqRecord } from '@/modes/trials/trialTypes';
import { fightAtOnce } from '../../battle/fight.system';
import { calendarEvent, type Occasion, spanOf } from '../../server/calendar';
import { give } from '../../server/goods';
import { buyTries, type Tries, triesOf, useTries } from '../../server/limits';
import type { Player } from '../../server/player';
import { Refusal, refuse, system } from '../../server/system';
import { sendMail } from '../../social/mail.system';
import { clearRanking, payByRank, setScore, standingsOf } from '../../social/rankings';
import { seatMainTeam } from '../trials/runs';
import { goodsOf, isScreenOpen } from '../trials/trials';
import { harmOf, standInHarm, standInsFrom, totalOf } from './bosses';

declare module '../../server/system' {
  interface PlayerRecord {
    /** The damage figures of the current day. */
    xsrq: { maxHarm: number; lastHarm: number };
  }
}

const BOARD = ERankingType.XSRQ;
const STAND_IN_LEVEL = 28;
/** The god falls on a team harder than other bosses, so it deals less. */
const HARM = 5;
const params = () => gxls.getter.getShangGuPara();

function tries(): Tries {
  const { xsrqFree = 0, xsrqBuy = 0, xsrqBuyExpend = [] } = params();
  return { key: 'xsrq', per: 'day', free: xsrqFree, purchase: { limit: xsrqBuy, prices: () => xsrqBuyExpend } };
}

function recordOf(player: Player): { xsrq: XsrqRecord } {
  const { used, bought } = triesOf(player, tries());
  return { xsrq: { use: used, buy: bought, ...player.view.xsrq } };
}

const refuseIfClosed = (player: Player) =>
  gxls.getter.isXsrqOpen(player.realm.now()) && isScreenOpen(player, 'lyXSRQMain')
    ? undefined
    : refuse(EStatusCode.NOT_OPEN);

/** Counts the damage of a fight or a sweep, and returns what it earns. */
function strike(player: Player, harm: number): Goods[] {
  player.data.xsrq = { maxHarm: Math.max(player.view.xsrq.maxHarm, harm), lastHarm: harm };
  setScore(player, BOARD, (before) => before + harm);
  player.notify({ fuBen: recordOf(player) });
  return (gxls.getter.getXsrqFightReward(harm) ?? []).map(({ id, num }): Goods => [id, num]);
}

/** The stand-ins fight when a player comes by. */
function seatStandIns(player: Player): void {
  if (standingsOf(player, BOARD).length) return;
  const { round } = spanOf(player, xsrq);
  for (const each of standInsFrom(player, STAND_IN_LEVEL)) setScore(each, BOARD, 3 * standInHarm(each, round, HARM));
}

function payOut(on: Occasion): void {
  payByRank(on, BOARD, ELogId.MAIL_XSRQ_RANKING);
  const fighters = standingsOf(on, BOARD).map(({ id }) => on.realm.character(id)!);
  const harm = totalOf(on, BOARD);
  for (const each of fighters) sendMail(each, ELogId.MAIL_XSRQ_HARM, [harm], tierRewardOf(harm));

  const prize = goodsOf(gxls.getter.getByIdAndName(EXlsName.TXT_LOG, ELogId.MAIL_XSRQ_LUCKY)?.reward);
  const lucky = shuffled(fighters).slice(0, params().xsrqLuckyPrizeAmount ?? 0);
  for (const each of lucky) sendMail(each, ELogId.MAIL_XSRQ_LUCKY, [], prize);
}

/** The schedule is daily, but the boss appears only on its weekdays. */
const onItsDays = (run: (on: Occasion) => void) => (on: Occasion) => {
  if (gxls.getter.isXsrqOpen(on.span.startTs)) run(on);
};

const xsrq = calendarEvent({
  spanAt(now, openTs) {
    const [open, closed] = params().xsrqOpenTime ?? [[0], [23]];
    return daily({ open, closed })(now, openTs);
  },
  begin: { open: onItsDays((on) => clearRanking(on, BOARD)) },
  end: { open: onItsDays(payOut) },
});

export default system({
  start: () => ({ xsrq: { maxHarm: 0, lastHarm: 0 } }),
  created(player) {
    if (!player.standIn && isScreenOpen(player, 'lyXSRQMain')) seatMainTeam(player, EFormationType.XSRQ);
  },
  events: { xsrq },
  hourlyVisit(player) {
    if (!refuseIfClosed(player)) seatStandIns(player);
  },
  login: (player) => ({ fuBen: recordOf(player) }),
  newDay(player) {
    player.data.xsrq = { maxHarm: 0, lastHarm: 0 };
    return { refreshFuBen: recordOf(player) };
  },

  battles: {
    [EFightType.XSRQ]: {
      isOneStep: true,
      meet: (player) => refuseIfClosed(player) ?? { enemy: xsrqTeam(), price: { tries: tries() } },
      settle: (player, battle) => ({ reward: strike(player, harmOf(battle)) }),
    },
  },

  rankings: {
    [BOARD]: {},
  },

  routes: {
    // The formation has one team and the god stands alone, so the chain is a single battle.
    [FightProto.CHAIN_FIGHT](player, { type }) {
      if (type !== EFightType.XSRQ) return refuse(EStatusCode.INVALID_PARAM);
      const fought = fightAtOnce(player, { type, monsterTeam: xsrqTeam() });
      if (fought instanceof Refusal) return fought;
      const { seeds = 0, ce = 0, round, duel, reward } = fought;
      return { seeds: [seeds], selfCes: [ce], round, duel, reward };
    },

    [XieShenRuQinProto.SAO_DANG](player) {
      if (!triesOf(player, tries()).used) return refuse(EStatusCode.CONDITION_NOT_MET);
      const refusal = refuseIfClosed(player) ?? useTries(player, tries());
      return refusal ?? { reward: give(player, strike(player, player.view.xsrq.lastHarm)).items };
    },

    [XieShenRuQinProto.BUY_NUM](player, { num = 0 }) {
      const refusal = refuseIfClosed(player) ?? buyTries(player, tries(), num);
      if (!refusal) player.notify({ fuBen: recordOf(player) });
      return refusal;
    },

    [XieShenRuQinProto.GET_SERVERHARM]: (player) => ({ harm: totalOf(player, BOARD) }),
  },
});

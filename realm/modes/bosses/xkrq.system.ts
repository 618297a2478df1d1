import { ActivityProto } from '@/activities/activityProto';
import type { Turn } from '@/activities/tables/activityTurns';
import { EFightSubType, EFightType } from '@/battle/sim/kinds/fightTypes';
import { EFormationType } from '@/cards/formation/formationTypes';
import { ELogId } from '@/core/constants/logIds';
import { ERankingType } from '@/core/constants/rankings';
import { ERoute } from '@/core/constants/serverRoutes';
import { EStatusCode } from '@/core/constants/statusCode';
import { isCrossServerAt } from '@/modes/bosses/bossRules';
import {
  bandsOf,
  challengesOf,
  dueChallenges,
  EChallengeKind,
  harmOf as challengeHarm,
  rankingsOf,
  ROB_STAGE,
  stageAt,
  XKRQ_RANKINGS,
  xkrqParams,
} from '@/modes/bosses/xkrq/xkrqRules';
import { EPointKey } from '@/shell/points/pointKeys';
import { activity, notifyActivity, turnOf } from '../../activities/activities';
import { type Battle, type Encounter, opponentIn } from '../../battle/fight.system';
import { sideOf } from '../../cards/formation.system';
import type { Occasion } from '../../server/calendar';
import { briefOf } from '../../player/brief';
import { groupOf } from '../../server/gameServers';
import { claimedIds, claimReply, type Tries, triesOf } from '../../server/limits';
import { groupLogOf, writeGroupLog, writeLog } from '../../server/logs';
import type { Player } from '../../server/player';
import { count } from '../../server/points';
import { Refusal, refuse, system } from '../../server/system';
import { claimPrizes, type Prizes } from '../../social/prizes';
import { clearRanking, payByRank, placeOf, setScore, standingsOf } from '../../social/rankings';
import { sectIdOf } from '../../sect/sectRecords';
import { sectOf } from '../../sect/sects';
import { sectTeams } from '../../sect/sectTeams';
import { goodsOf, isScreenOpen } from '../trials/trials';
import { harmOf, rangesOf, rankedTurnOf, standInHarm, standInsFrom, totalOf } from './bosses';

declare module '../../server/system' {
  interface PlayerRecord {
    xkrq: { round: number; maxHarm: number };
  }
  interface SharedRecords {
    /** How often each character has been plundered in the latest turn, by server and uid. */
    xkrqRobbed: Record<number, Record<string, number>>;
  }
}

const KEY = 'xkrq';
const { XKRQ, XKRQ_JM, XKRQ_JM_KF, XKRQ_KF } = ERankingType;
const STAND_IN_LEVEL = 20;
/** The kind under which the player's log keeps all entries of this event. */
const LOG = ELogId.LOG_XKRQ_FIGHT;
/** In the order of `XKRQ_RANKINGS`. */
const MAILS = [ELogId.MAIL_XKRQ, ELogId.MAIL_XKRQ_JM, ELogId.MAIL_XKRQ_KF, ELogId.MAIL_XKRQ_JM_KF];

const fights = ({ round }: Turn): Tries => ({ key: 'xkrq.fights', per: { round }, free: xkrqParams().bossLimit ?? 0 });
const robs = ({ round }: Turn): Tries => ({ key: 'xkrq.robs', per: { round }, free: xkrqParams().robLimit ?? 0 });
const claims = ({ round }: Turn) => ({ key: 'xkrq.claims', per: { round } });

const timesRobbed = ({ realm, sid, uid }: Player) => realm.view('xkrqRobbed')[sid]?.[uid] ?? 0;
const dataOf = (player: Player) => ({ beRobNum: timesRobbed(player) });

const boardsOf = ({ realm, sid }: Player, { startTs }: Turn) =>
  rankingsOf(isCrossServerAt(startTs, realm.openTs(sid), xkrqParams().crossServerDay));

function addPoints(player: Player, turn: Turn, points: number): void {
  for (const type of boardsOf(player, turn)) setScore(player, type, (before) => Math.max(0, before + points));
}

function bossOf({ round }: Turn): number {
  const { bosses = [] } = xkrqParams();
  return bosses[round % bosses.length] ?? 0;
}

/** Outside the turn everything is 0, as on the client. */
function detailOf(player: Player, turn: Turn) {
  const idle = {
    monsterTeam: [bossOf(turn)],
    fightCdTs: 0,
    receivedIds: [],
    maxHarm: 0,
    serverHarm: 0,
    fightNum: 0,
    robNum: 0,
  };
  if (!turn.isActive) return idle;
  const { round, maxHarm } = player.view.xkrq;
  return {
    ...idle,
    receivedIds: claimedIds(player, claims(turn)),
    maxHarm: round === turn.round ? maxHarm : 0,
    serverHarm: totalOf(player, XKRQ),
    fightNum: triesOf(player, fights(turn)).used,
    robNum: triesOf(player, robs(turn)).used,
  };
}

/** Calls `run` once for each list of the server group. */
function forEachList(
  { realm, sid, sids }: Occasion,
  run: (on: { realm: typeof realm; sid: number }, type: ERankingType) => void,
) {
  for (const type of XKRQ_RANKINGS)
    for (const server of realm.lists.rankings[type]!.crossServer ? [sid] : sids) run({ realm, sid: server }, type);
}

const challenges: Prizes = {
  layer: 'lyActivityXKRQ',
  until: { activity: KEY },
  tally: (player) => claims(turnOf(player, KEY)!),
  all(player) {
    const info = detailOf(player, turnOf(player, KEY)!);
    const prizesOf = (kind: EChallengeKind) =>
      challengesOf(kind).map((row) => ({
        id: row.id,
        isEarned: challengeHarm(kind, info) >= row.para,
        goods: goodsOf(row.reward),
      }));
    return [...prizesOf(EChallengeKind.SINGLE), ...prizesOf(EChallengeKind.SERVER)];
  },
  unclaimed: 'mailed',
};

const xkrq = activity(KEY, {
  crossServer: true,
  detail: detailOf,
  begin(on) {
    forEachList(on, clearRanking);
    for (const sid of on.sids) delete on.realm.record('xkrqRobbed')[sid];
  },
  end: (on) =>
    forEachList(on, (server, type) =>
      payByRank(server, type, MAILS[XKRQ_RANKINGS.indexOf(type)]!, rangesOf(bandsOf(type))),
    ),
});

/** The stand-ins fight when a player comes by. On a day on which nobody does, nobody is paid for his sect. */
function seatStandIns({ realm, sid: ownSid }: Player, turn: Turn): void {
  for (const on of groupOf(ownSid).map((sid) => ({ realm, sid })))
    if (!standingsOf(on, XKRQ).length)
      for (const each of standInsFrom(on, STAND_IN_LEVEL)) addPoints(each, turn, 3 * standInHarm(each, turn.round));
}

function runningTurn(player: Player): Turn | Refusal {
  const turn = turnOf(player, KEY);
  return turn?.isActive && isScreenOpen(player, 'lyActivityXKRQ') ? turn : refuse(EStatusCode.NOT_OPEN);
}

function meetPlayer(player: Player, turn: Turn, other: Player | undefined): Encounter | Refusal {
  if (stageAt(player.realm.now() - turn.startTs) < ROB_STAGE) return refuse(EStatusCode.NOT_OPEN);
  const board = boardsOf(player, turn).includes(XKRQ_KF) ? XKRQ_KF : XKRQ;
  if (!other || other.uid === player.uid || !standingsOf(player, board).some(({ id }) => id === other.uid))
    return refuse(EStatusCode.INVALID_PARAM);
  if (timesRobbed(other) >= (xkrqParams().beRobLimit ?? Infinity)) return refuse(EStatusCode.XKRQ_PROTECTED);
  const enemy = sideOf(other, other.view.formations[EFormationType.DEFAULT] ?? []);
  if (!enemy.cards.length) return refuse(EStatusCode.FORMATION_EMPTY);
  return { enemy, isPvp: true, price: { tries: robs(turn) } };
}

const sectLogOf = (sect: number) => `xkrq-${sect}`;

function writeForSect(player: Player, id: ELogId, ...params: (string | number)[]): void {
  const sect = sectIdOf(player);
  if (sect) writeGroupLog(player.realm, sectLogOf(sect), { id, params: [player.view.name, ...params] });
}

/** What the members of the player's sect have done in this turn, the latest first. Stand-ins fight in the first hour. */
function sectLogsFor(player: Player, { round, startTs }: Turn) {
  const { realm } = player;
  const sect = sectOf(player);
  if (!sect) return [];
  const ofStandIns = standInsFrom(player, STAND_IN_LEVEL)
    .filter(({ uid }) => sect.members[uid])
    .map((each) => ({
      id: ELogId.LOG_XKRQ_SECT_FIGHT,
      params: [briefOf(each).name, standInHarm(each, round)],
      ts: startTs + (each.standIn!.seed % 60) * 60_000,
    }));
  return [...groupLogOf(realm, sectLogOf(sect.id)), ...ofStandIns]
    .filter(({ ts }) => ts >= startTs && ts <= realm.now())
    .sort((a, b) => b.ts - a.ts);
}

function settleBoss(player: Player, turn: Turn, battle: Battle) {
  const harm = harmOf(battle);
  player.data.xkrq = { round: turn.round, maxHarm: Math.max(detailOf(player, turn).maxHarm, harm) };
  addPoints(player, turn, harm);
  count(player, EPointKey.XKRQ_HURT, harm);
  writeLog(player, LOG, ELogId.LOG_XKRQ_FIGHT, [harm]);
  writeForSect(player, ELogId.LOG_XKRQ_SECT_FIGHT, harm);
  return { reward: goodsOf(xkrqParams().fightReward), ext: JSON.stringify({ jf: harm }) };
}

function settlePlunder(player: Player, turn: Turn, other: Player, isWin: boolean) {
  const jf = isWin ? Math.floor((placeOf(other, XKRQ).score * (xkrqParams().robPercent ?? 0)) / 100) : 0;
  if (isWin) {
    addPoints(other, turn, -jf);
    addPoints(player, turn, jf);
    (player.realm.record('xkrqRobbed')[other.sid] ??= {})[other.uid] = timesRobbed(other) + 1;
    writeForSect(player, ELogId.LOG_XKRQ_SECT_ROB, other.view.name, jf);
  }
  writeLog(player, LOG, isWin ? ELogId.LOG_XKRQ_ROB : ELogId.LOG_XKRQ_ROB_FAILED, [other.view.name, jf]);
  if (!other.standIn) {
    writeLog(other, LOG, isWin ? ELogId.LOG_XKRQ_ROBBED : ELogId.LOG_XKRQ_DEFENDED, [player.view.name, jf]);
    other.push(ERoute.NOTIFY_LOG, { xkrq: true });
  }
  return { ext: JSON.stringify({ jf }) };
}

export default system({
  start: () => ({ xkrq: { round: 0, maxHarm: 0 } }),
  records: () => ({ xkrqRobbed: {} }),
  prizes: [challenges],
  events: { xkrq },
  hourlyVisit(player) {
    const turn = rankedTurnOf(player, KEY);
    if (!turn || !isScreenOpen(player, 'lyActivityXKRQ')) return;
    seatStandIns(player, turn);
    // The details refresh the red dot: the whole server's damage may have earned a reward.
    if (turn.isActive) notifyActivity(player, KEY);
  },

  battles: {
    [EFightType.XKRQ]: {
      isOneStep: true,
      subTypeOf: ({ ext }) => (ext ? EFightSubType.XKRQ_PVP : EFightSubType.XKRQ_BOSS),
      meet(player, request) {
        const turn = runningTurn(player);
        if (turn instanceof Refusal) return turn;
        if (request.ext) return meetPlayer(player, turn, opponentIn(player, request));
        return { enemy: bossOf(turn), price: { tries: fights(turn) } };
      },
      settle(player, battle) {
        const turn = turnOf(player, KEY)!;
        const outcome = battle.request.ext
          ? settlePlunder(player, turn, opponentIn(player, battle.request)!, battle.result.win)
          : settleBoss(player, turn, battle);
        notifyActivity(player, KEY);
        return outcome;
      },
    },
  },

  rankings: {
    [XKRQ]: { dataOf },
    [XKRQ_KF]: { dataOf, crossServer: true },
    [XKRQ_JM]: { teams: sectTeams },
    [XKRQ_JM_KF]: { teams: sectTeams, crossServer: true },
  },

  routes: {
    // The server's damage grows with other players' fights, which push nothing.
    [ActivityProto.GET_WORLDBOSS_INFO]: (player) => notifyActivity(player, KEY),

    [ActivityProto.GET_XKRQ_FIGHTLOG](player) {
      const turn = turnOf(player, KEY);
      if (!turn) return {};
      const selfLogs = (player.view.logs[LOG] ?? []).filter(({ ts }) => ts >= turn.startTs);
      return { selfLogs, jmLogs: sectLogsFor(player, turn) };
    },

    /** Other modes ask for their rankings here, too. */
    [ActivityProto.GET_WORLDBOSS_GETMYRANK](player, { types = [] }) {
      if (!types.every((type) => ERankingType[type])) return refuse(EStatusCode.INVALID_PARAM);
      const blockOf = (type: ERankingType) => ({
        type,
        ...(player.realm.lists.rankings[type] && { myRankData: placeOf(player, type) }),
      });
      return { data: [...new Set(types)].map(blockOf) };
    },

    [ActivityProto.REVEIVE_TASK_REWARD](player, { type = 0 }) {
      if (!EChallengeKind[type]) return refuse(EStatusCode.INVALID_PARAM);
      const turn = runningTurn(player);
      if (turn instanceof Refusal) return turn;
      const due = dueChallenges(type, detailOf(player, turn)).map(({ id }) => id);
      if (!due.length) return refuse(EStatusCode.CONDITION_NOT_MET);
      return claimReply(claimPrizes(player, challenges, due), () => notifyActivity(player, KEY));
    },
  },
});

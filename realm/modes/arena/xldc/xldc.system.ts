import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { EFormationAssistType } from '@/cards/cardTypes';
import { ELogId } from '@/core/constants/logIds';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { EStatusCode } from '@/core/constants/statusCode';
import type { XldcRecord } from '@/modes/arena/arenaTypes';
import { XldcProto } from '@/modes/arena/xldc/xldcProto';
import { FORMATION, goalsOf } from '@/modes/arena/xldc/xldcRules';
import { opponentIn } from '../../../battle/fight.system';
import { endFight } from '../../../battle/fought';
import type { FoughtBattle } from '../../../battle/simulate';
import { formationOf, type Side } from '../../../cards/formation.system';
import { profileOf } from '../../../player/profile';
import type { Occasion } from '../../../server/calendar';
import { addCount, claimedIds, countsOf } from '../../../server/limits';
import type { Player } from '../../../server/player';
import { Refusal, refuse, system } from '../../../server/system';
import { claimPrizes, type Prizes, settlePrizes } from '../../../social/prizes';
import { payByRank, standingsOf } from '../../../social/rankings';
import { goodsOf, isScreenOpen } from '../../trials/trials';
import { paramOf } from '../duels';
import { drawAround } from '../rivals';
import { buyTickets, matchCounts, payForMatch } from '../tickets';
import { climbersDeeds, ladderWindow } from './climbers';
import {
  FOUGHT,
  LADDER,
  ladderSpan,
  matchTally,
  ofWindow,
  scoreMatch,
  type ScoreChange,
  windowOf,
  WON,
} from './ladder';
import { fightMatch, isWon, matchesOf, noteMatch } from './match';
import { ladderSides, rivalOf } from './teams';

declare module '../../../server/system' {
  interface PlayerRecord {
    ladder: {
      /** The opponents of the latest offers, newest first. */
      rivals: string[];
    };
  }
}

/** The opponents stand well above the player, next to him and a little below. */
const REACHES = [[-8, -3], [-2, -1], [1, 5]] as const; // prettier-ignore
/** A client asks for others whenever a battle closes, also while the player prepares to meet one of the earlier ones. */
const OFFERS_KEPT = 3;

/** What the matches of a window bring, by how many the player has fought or won. */
const prizesOf = (what: 'chests' | 'tasks', table: Parameters<typeof goalsOf>[0], counted: number): Prizes => ({
  layer: 'lyXLDCMain',
  until: 'round',
  tally: (player) => ofWindow(player, `ladder.${what}`),
  all: (player) =>
    goalsOf(table, countsOf(player, matchTally(player))[counted]).map(({ idx, reward, status }) => ({
      id: idx,
      isEarned: status !== EReceiveStatus.UNFINISHED,
      goods: goodsOf(reward),
    })),
  unclaimed: 'mailed',
});
const chests = prizesOf('chests', 'xldcSessionRewards', FOUGHT);
const tasks = prizesOf('tasks', 'xldcWinTimeRewards', WON);

function recordOf(player: Player) {
  const { [FOUGHT]: totalFightNum = 0, [WON]: totalFightWinNum = 0 } = countsOf(player, matchTally(player));
  return {
    ...matchCounts(player, 'xldc'),
    totalFightNum,
    totalFightWinNum,
    receivedIds: claimedIds(player, chests.tally(player)),
    task: { receivedIds: claimedIds(player, tasks.tally(player)) },
  } satisfies XldcRecord;
}

const notifyRecord = (player: Player) => player.notify({ arena: { xldc: recordOf(player) } });

const isOpen = (player: Player) => ladderSpan(player).phase === 'open' && isScreenOpen(player, 'lyXLDCMain');

const claim = (player: Player, prizes: Prizes, idx = -1) => {
  if (!isOpen(player)) return refuse(EStatusCode.NOT_OPEN);
  const claimed = claimPrizes(player, prizes, [idx]);
  if (claimed instanceof Refusal) return claimed;
  notifyRecord(player);
  return { rewards: claimed.reward.items };
};

/** What the result shows of one side. */
const shownOf = (player: Player, { score, modScore }: ScoreChange) => {
  const { name, icon, headIconFrame } = profileOf(player);
  return { name, icon, headIconFrame, score, modScore };
};

/** The battles as the client plays them. Only the last one has the rewards, which count once. */
function replyOf(
  player: Player,
  sides: { own: readonly Side[]; enemy: readonly Side[] },
  battles: readonly FoughtBattle[],
  outcome: object,
) {
  return battles.map(({ seed, replay: { isPvp, duel } }, team) => ({
    seeds: seed,
    isPvp,
    duel,
    ce: sides.own[team]!.role.ce,
    target: JSON.stringify(sides.enemy[team]),
    ...(team === battles.length - 1 && outcome),
  }));
}

function tellAll({ realm, sids, span: { startTs, endTs } }: Occasion): void {
  for (const player of sids.flatMap((sid) => realm.playersOf(sid)))
    if (realm.isOnline(player.uid))
      player.notify({ arena: { xldc: { ...recordOf(player), infos: { startTs, endTs } } } });
}

function endWindow(on: Occasion): void {
  settlePrizes(on, chests, tasks);
  payByRank(on, LADDER, ELogId.MAIL_XLDC);
}

export default system({
  start: () => ({ ladder: { rivals: [] } }),
  prizes: [chests, tasks],
  records: () => ({ ladders: {} }),
  events: {
    ladder: ladderWindow.event({ deeds: climbersDeeds, begin: { open: tellAll }, end: { open: endWindow } }),
  },
  login: (player) => ({ arena: { xldc: recordOf(player) } }),
  hourlyVisit(player) {
    if (isOpen(player)) ladderWindow.read(player);
  },
  newDay: notifyRecord,

  rankings: {
    [LADDER]: { crossServer: true, onRead: (player) => void ladderWindow.read(player) },
  },

  routes: {
    [XldcProto.GET_XLDC_OPEN]: windowOf,

    [XldcProto.GET_XLDC_PK_LIST](player) {
      if (!isOpen(player)) return refuse(EStatusCode.NOT_OPEN);
      ladderWindow.read(player);
      const { realm, uid } = player;
      const hasTeams = (id: string) => id === uid || !realm.players.has(id) || !!ladderSides(realm.character(id)!);
      const climbers = standingsOf(player, LADDER).filter(({ id }) => hasTeams(id));
      const own = climbers.findIndex(({ id }) => id === uid);
      // A newcomer stands where the first score would put him.
      const ahead = climbers.filter(({ score }) => score > paramOf('xldcScore')).length;
      const ids = climbers.map(({ id }) => id);
      const rivals = drawAround(ids, own < 0 ? ahead : own, REACHES);
      const { ladder } = player.data;
      ladder.rivals = [...rivals, ...ladder.rivals].slice(0, OFFERS_KEPT * REACHES.length);
      return { list: rivals.map((id) => rivalOf(realm.character(id)!)) };
    },

    [XldcProto.FIGHT](player, { type, ext }) {
      if (type !== EFightType.XLDC) return refuse(EStatusCode.INVALID_PARAM);
      if (!isOpen(player)) return refuse(EStatusCode.NOT_OPEN);
      ladderWindow.read(player);
      const rival = opponentIn(player, { ext });
      if (!rival || !player.view.ladder.rivals.includes(rival.uid)) return refuse(EStatusCode.DATA_CHANGE);
      const [own, enemy] = [ladderSides(player), ladderSides(rival)];
      if (!own || !enemy) return refuse(EStatusCode.FORMATION_EMPTY);
      const refusal = payForMatch(player, 'xldc');
      if (refusal) return refusal;

      const battles = fightMatch(own, enemy);
      const wins = battles.map(({ result }) => result.win);
      const isWin = isWon(battles);
      const [change, theirs] = scoreMatch(player, rival, isWin);
      noteMatch(player, rival, { wins, change });
      if (!rival.standIn) noteMatch(rival, player, { wins: wins.map((win) => !win), change: theirs });
      addCount(player, matchTally(player), FOUGHT, 1);
      if (isWin) addCount(player, matchTally(player), WON, 1);
      for (const each of [player, rival]) if (!each.standIn) notifyRecord(each);

      const shown = { self: shownOf(player, change), target: shownOf(rival, theirs) };
      const reward = endFight(player, type, isWin, paramOf(isWin ? 'xldcWinReward' : 'xldcLoseReward'));
      const outcome = { reward, ext: JSON.stringify(shown) };
      return { fightData: replyOf(player, { own, enemy }, battles, outcome) };
    },

    [XldcProto.OPEN_XLDC_BOX]: (player, { idx }) => claim(player, chests, idx),

    [XldcProto.RECEIVE_TASK]: (player, { idx }) => claim(player, tasks, idx),

    [XldcProto.BUY_XLDC_ITEM](player, { num = 0 }) {
      const refusal = isOpen(player) ? buyTickets(player, 'xldc', num) : refuse(EStatusCode.NOT_OPEN);
      if (refusal) return refusal;
      notifyRecord(player);
    },

    [XldcProto.GET_FIGHT_RECORD](player) {
      ladderWindow.read(player);
      return { xldcFightRecords: JSON.stringify(matchesOf(player)) };
    },

    [XldcProto.GET_FORMATION]: (player) => ({
      team: formationOf(player, FORMATION).map(({ type = EFormationAssistType.SELF, ...entry }) => ({
        ...entry,
        type,
      })),
    }),

    [XldcProto.GET_USER_DETAIL](player, { uid = '' }) {
      const other = player.realm.character(uid);
      return other ? { userInfo: rivalOf(other) } : refuse(EStatusCode.INVALID_PARAM);
    },
  },
});

import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { EFormationType } from '@/cards/formation/formationTypes';
import { gxls } from '@/config/gxls';
import { ELogId } from '@/core/constants/logIds';
import { ERankingType } from '@/core/constants/rankings';
import { EStatusCode } from '@/core/constants/statusCode';
import { shuffled } from '@/core/math/random';
import { daily } from '@/core/time/rounds';
import { JzjxProto } from '@/modes/arena/jzjx/jzjxProto';
import { ladderSchedule } from '@/modes/arena/jzjx/jzjxRules';
import { NOT_RANKED } from '@/social/ranking/rankData';
import { opponentIn } from '../../battle/fight.system';
import { keepBattle } from '../../battle/fightRecords.system';
import { simulate } from '../../battle/simulate';
import { formationOf, sideOf } from '../../cards/formation.system';
import { briefOf } from '../../player/brief';
import { calendarEvent, type Occasion, timesOf } from '../../server/calendar';
import { groupOf } from '../../server/gameServers';
import { give } from '../../server/goods';
import type { Deed } from '../../server/life';
import { buyTries, type Tries, triesOf, useTries } from '../../server/limits';
import type { Player } from '../../server/player';
import { SharedRound } from '../../server/sharedRounds';
import { refuse, system } from '../../server/system';
import { clearRanking, payByRank, placeOf, setScore, standingsOf } from '../../social/rankings';
import { isScreenOpen } from '../trials/trials';
import { type SeasonGroup, winsByPower } from './rivalry';

declare module '../../server/system' {
  interface PlayerRecord {
    /** The opponents on offer in the ladder of places, with the places on which they were shown. */
    ladderRivals: Record<string, number>;
  }
  interface SharedRecords {
    /** By the first server of a group. */
    jzjxGroups: Record<number, SeasonGroup>;
  }
}

const BOARD = ERankingType.JZJX;
const PVP = EFormationType.PVP;
const RIVALS = 5;
/** How many places above the player the highest opponent stands, as a share of the player's place. */
const REACH = 0.5;
const STAND_IN_LEVEL = 30;
/** A stand-in challenges somebody in one of so many hours. */
const HOURS_PER_CLIMB = 8;

const params = () => gxls.getter.getYyzcBaseConfig();
const tries = (): Tries => ({
  key: 'jzjx',
  per: 'day',
  free: params().jzjxFreeTime ?? 0,
  purchase: { limit: params().jzjxPayTime ?? 0, prices: () => params().jzjxPaySpend ?? [] },
});

const ladder = new SharedRound<SeasonGroup, 'ladder' | 'rest'>({
  savedAt: (id) => ['jzjxGroups', id],
  spanAt: ladderSchedule,
  crossServer: true,
  /** The strongest stand-in begins on the highest step. */
  begin(on, { round }) {
    clearRanking(on, BOARD);
    const climbers = groupOf(on.sid)
      .flatMap((sid) => on.realm.standInsOf(sid))
      .filter(({ standIn }) => standIn!.lv >= STAND_IN_LEVEL)
      .sort((a, b) => b.standIn!.lv - a.standIn!.lv);
    climbers.forEach((each, index) => setScore(each, BOARD, index + 1));
    return { round };
  },
});

const dailyReward = calendarEvent({
  spanAt: daily({ morning: [0], paid: [21, 30] }),
  crossServer: true,
  begin: { paid: ladder.ifSeen((on) => payByRank(on, BOARD, ELogId.MAIL_JZJX_DAY)) },
});

const isOpen = (player: Player) => ladder.spanOf(player).phase === 'ladder' && isScreenOpen(player, 'lyJZJXMain');
const windowOf = (player: Player) => timesOf(player, { spanAt: ladderSchedule, crossServer: true }, 'ladder');

function recordOf(player: Player) {
  const { used, bought } = triesOf(player, tries());
  return { arena: { jzjx: { ...windowOf(player), free: Math.min(used, tries().free), use: used, buy: bought } } };
}

/** Whether an opponent was offered, and hasn't fallen below the player since, where a victory gains no place. */
function isOnOffer(player: Player, rival: Player): boolean {
  const shown = player.view.ladderRivals[rival.uid];
  if (!shown) return false;
  const own = placeOf(player, BOARD).score;
  return shown > own || placeOf(rival, BOARD).score < own;
}

/** The winner of a duel takes the loser's place if that is better, and the loser the winner's. */
function swapPlaces(winner: Player, loser: Player): void {
  const [own, other] = [placeOf(winner, BOARD).score, placeOf(loser, BOARD).score];
  if (!own || !other || own < other) return;
  setScore(winner, BOARD, other);
  setScore(loser, BOARD, own);
}

const climb: Deed<SeasonGroup> = (realm, { id }, { draw }) => {
  if (ladder.spanOf({ realm, sid: id }).phase !== 'ladder') return;
  const climbers = standingsOf({ realm, sid: id }, BOARD).map(({ id: uid }) => realm.character(uid)!);
  climbers.forEach((one, index) => {
    if (!one.standIn || !index || draw() * HOURS_PER_CLIMB > 1) return;
    const rival = climbers[Math.max(0, index - 1 - Math.floor(draw() * 4))]!;
    if (winsAgainst(one, rival, draw())) swapPlaces(one, rival);
  });
};

/** Power and luck decide between stand-ins. A player's defence is really fought for, and he can watch it. */
function winsAgainst(one: Player, rival: Player, luck: number): boolean {
  if (rival.standIn) return winsByPower(one, rival, luck);
  const [attack, defence] = [sideOf(one, formationOf(one, PVP)), sideOf(rival, formationOf(rival, PVP))];
  if (!attack.cards.length || !defence.cards.length) return false;
  const battle = simulate(EFightType.JZJX, attack, defence, { seeds: 1 + Math.floor(luck * 0x7ffffffe), isPvp: true });
  keepBattle(rival.realm, rival.uid, battle);
  return battle.result.win;
}

function enterLadder(player: Player): void {
  ladder.read(player);
  if (!isOpen(player) || placeOf(player, BOARD).rank !== NOT_RANKED) return;
  // Somebody further up may have deleted his account, and then there are fewer players than places.
  setScore(player, BOARD, (standingsOf(player, BOARD).at(-1)?.score ?? 0) + 1);
}

const tellAll = ({ realm, sids }: Occasion): void => {
  for (const player of sids.flatMap((sid) => realm.playersOf(sid)))
    if (realm.isOnline(player.uid)) player.notify(recordOf(player));
};

/** Opponents above the player, from far to near, or below one who stands at the top. */
function drawRivals(player: Player): Player[] {
  const ids = standingsOf(player, BOARD).map(({ id }) => id);
  const own = ids.indexOf(player.uid);
  const highest = Math.max(0, Math.min(own - RIVALS, Math.floor(own * REACH)));
  const above = shuffled(ids.slice(highest, own)).slice(0, RIVALS);
  const below = ids.slice(own + 1, own + 1 + RIVALS - above.length);
  const chosen = new Set([...above, ...below]);
  return ids.filter((id) => chosen.has(id)).flatMap((id) => player.realm.character(id) ?? []);
}

export default system({
  start: () => ({ ladderRivals: {} }),
  records: () => ({ jzjxGroups: {} }),
  events: {
    jzjx: ladder.event({
      deeds: [climb],
      begin: { ladder: tellAll },
      end: { ladder: (on) => payByRank(on, BOARD, ELogId.MAIL_JZJX) },
      after: dailyReward,
    }),
    jzjxDay: dailyReward,
  },
  login: recordOf,
  hourlyVisit(player) {
    if (isOpen(player)) ladder.read(player);
  },
  newDay: (player) => player.notify(recordOf(player)),

  battles: {
    [EFightType.JZJX]: {
      isOneStep: true,
      isKept: true,
      meet(player, request) {
        if (!isOpen(player)) return refuse(EStatusCode.NOT_OPEN);
        enterLadder(player);
        const rival = opponentIn(player, request);
        if (!rival || !isOnOffer(player, rival)) return refuse(EStatusCode.DATA_CHANGE);
        const enemy = sideOf(rival, formationOf(rival, PVP));
        if (!enemy.cards.length) return refuse(EStatusCode.FORMATION_EMPTY);
        return { enemy, isPvp: true, price: { tries: tries() } };
      },
      settle(player, { request, result }) {
        const rival = opponentIn(player, request)!;
        if (result.win) swapPlaces(player, rival);
        for (const each of [player, rival]) if (!each.standIn) each.notify(recordOf(each));
        return { reward: params()[result.win ? 'jzjxWinReward' : 'jzjxLoseReward'] };
      },
    },
  },

  rankings: {
    /** A score is a place on the ladder, so the list has no gaps and no draws. */
    [BOARD]: { crossServer: true, lowestFirst: true, onRead: enterLadder },
  },

  routes: {
    [JzjxProto.GETINFO]: windowOf,

    [JzjxProto.GETPKLIST](player) {
      if (!isOpen(player)) return refuse(EStatusCode.NOT_OPEN);
      enterLadder(player);
      const rivals = drawRivals(player);
      player.data.ladderRivals = Object.fromEntries(rivals.map((rival) => [rival.uid, placeOf(rival, BOARD).score]));
      return {
        list: rivals.map((rival) => {
          const userInfo = briefOf(rival);
          return { rank: placeOf(rival, BOARD).rank, userInfo, ce: userInfo.ce };
        }),
      };
    },

    [JzjxProto.BUYCHALLENGETIME](player, { num = 0 }) {
      const refusal = isOpen(player) ? buyTries(player, tries(), num) : refuse(EStatusCode.NOT_OPEN);
      if (refusal) return refusal;
      player.notify(recordOf(player));
    },

    /** Settles all challenges that are left as victories, without moving anybody. */
    [JzjxProto.SWEEP](player) {
      if (!isOpen(player)) return refuse(EStatusCode.NOT_OPEN);
      if (!sideOf(player, formationOf(player, PVP)).cards.length) return refuse(EStatusCode.FORMATION_EMPTY);
      const { left } = triesOf(player, tries());
      const refusal = left ? useTries(player, tries(), left) : refuse(EStatusCode.NO_TIMES_LEFT);
      if (refusal) return refusal;
      player.notify(recordOf(player));
      const goods = gxls.getter.arrayMultiplyByTimes(params().jzjxWinReward ?? [], left);
      return { rewards: give(player, goods).items };
    },
  },
});

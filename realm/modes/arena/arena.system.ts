import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { EFormationType } from '@/cards/formation/formationTypes';
import { ELogId } from '@/core/constants/logIds';
import { ERankingType } from '@/core/constants/rankings';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { EStatusCode } from '@/core/constants/statusCode';
import { mixins } from '@/core/data/objects';
import { daily } from '@/core/time/rounds';
import { LLArenaProto } from '@/modes/arena/arenaProto';
import { arenaChests } from '@/modes/arena/arenaRules';
import type { ArenaSeason } from '@/modes/arena/arenaTypes';
import { type Battle, opponentIn } from '../../battle/fight.system';
import { formationOf, sideOf } from '../../cards/formation.system';
import { profileOf } from '../../player/profile';
import { calendarEvent, type Occasion } from '../../server/calendar';
import { addTo, claimedIds, claimReply, totalOf } from '../../server/limits';
import { mergeRules } from '../../server/outbox';
import type { Player } from '../../server/player';
import { refuse, system } from '../../server/system';
import { claimPrizes, type Prizes, settlePrizes } from '../../social/prizes';
import { payByRank, placeOf } from '../../social/rankings';
import { arenaSeason, duellistsDeeds, enterArena } from './duellists';
import {
  boardOf,
  type DuelChange,
  isCrossServer,
  isDuellist,
  paramOf,
  scoreDuel,
  scoreOf,
  seasonFights,
  seasonSpan,
  seasonTimes,
} from './duels';
import { drawRivals, placedCards } from './rivals';
import { buyTickets, matchCounts, payForMatch } from './tickets';

declare module '../../server/system' {
  interface PlayerRecord {
    /** The player's duels of all seasons. */
    duels: DuelRecord;
  }
}

interface DuelRecord {
  fights: number;
  wins: number;
  /** Victories in a row, now and at best. */
  streak: number;
  bestStreak: number;
  bestRank: number;
  bestScore: number;
  /** How often each card has won. */
  cardWins: Record<number, number>;
  /** The opponents on offer. */
  rivals: string[];
}

const { LL, LL_KUA_FU } = ERankingType;

const chests: Prizes = {
  layer: 'lyLLArenaNormalMain',
  until: 'round',
  tally: (player) => ({ key: 'arena.chests', per: { round: seasonSpan(player).round } }),
  all: (player) =>
    arenaChests(seasonOf(player).liLian).map(({ id, status, reward }) => ({
      id,
      isEarned: status !== EReceiveStatus.UNFINISHED,
      goods: reward,
    })),
  unclaimed: 'mailed',
};

function seasonOf(player: Player): { liLian: ArenaSeason } {
  return {
    liLian: {
      ...seasonTimes(player),
      ...matchCounts(player, 'liLian'),
      totalFightNum: totalOf(player, seasonFights(player)),
      receivedIds: claimedIds(player, chests.tally(player)),
    },
  };
}

const notifySeason = (player: Player) => player.notify({ arena: seasonOf(player) });

const isOpen = (player: Player) => seasonSpan(player).phase === 'season' && isDuellist(player);

/** What the result panel shows of a duellist. */
function shownOf(player: Player, { rank, score, modScore }: DuelChange) {
  const { name, icon, headIconFrame } = profileOf(player);
  return { name, icon, headIconFrame, rank, score, modScore };
}

/** A won defence raises the player as well, so this is also called when the bests are shown. */
function noteBests(player: Player): void {
  const { duels } = player.data;
  const { rank, score } = placeOf(player, boardOf(player));
  duels.bestScore = Math.max(duels.bestScore, score);
  if (rank > 0) duels.bestRank = Math.min(duels.bestRank || rank, rank);
}

function noteDuel(player: Player, battle: Battle): void {
  const { duels } = player.data;
  const isWin = battle.result.win;
  duels.fights++;
  duels.streak = isWin ? duels.streak + 1 : 0;
  duels.bestStreak = Math.max(duels.bestStreak, duels.streak);
  noteBests(player);
  if (isWin) {
    duels.wins++;
    for (const { id } of placedCards(player)) duels.cardWins[id] = (duels.cardWins[id] ?? 0) + 1;
  }
  addTo(player, seasonFights(player), 1);
}

const tellAll = ({ realm, sids }: Occasion): void =>
  sids
    .flatMap((sid) => realm.playersOf(sid))
    .filter(({ uid }) => realm.isOnline(uid))
    .forEach(notifySeason);

function endSeason(on: Occasion): void {
  settlePrizes(on, chests);
  for (const sid of on.sids) payByRank({ ...on, sid }, LL, ELogId.MAIL_LL_SEASON_REWARD);
  if (isCrossServer(on)) payByRank(on, LL_KUA_FU, ELogId.MAIL_LL_KUA_FU_SEASON_REWARD);
}

function payDay(on: Occasion): void {
  for (const sid of on.sids) payByRank({ ...on, sid }, LL, ELogId.MAIL_LL_DAILY_REWARD);
}

const dailyReward = calendarEvent({
  spanAt: (now, openTs) => daily({ paid: [paramOf('liLianRewardTime')], morning: [0] })(now, openTs),
  crossServer: true,
  begin: { paid: arenaSeason.ifSeen(payDay) },
});

mergeRules.arena = mixins;

export default system({
  start: () => ({
    duels: { fights: 0, wins: 0, streak: 0, bestStreak: 0, bestRank: 0, bestScore: 0, cardWins: {}, rivals: [] },
  }),
  prizes: [chests],
  records: () => ({ arenaGroups: {} }),
  events: {
    arenaSeason: arenaSeason.event({
      deeds: duellistsDeeds,
      begin: { season: tellAll, rest: tellAll },
      end: { season: endSeason },
      after: dailyReward,
    }),
    arenaDay: dailyReward,
  },
  rankings: {
    [ERankingType.LL]: { onRead: enterArena },
    [ERankingType.LL_KUA_FU]: { crossServer: true, onRead: enterArena },
  },
  login: (player) => ({ arena: seasonOf(player) }),
  /** Else midnight would wait for the battles of a whole day. */
  hourlyVisit(player) {
    if (arenaSeason.savedOf(player)) arenaSeason.read(player);
  },
  newDay: (player) => notifySeason(player),

  battles: {
    [EFightType.LI_LIAN]: {
      isOneStep: true,
      isKept: 'statistics',
      meet(player, request) {
        if (!isOpen(player)) return refuse(EStatusCode.NOT_OPEN);
        enterArena(player);
        const rival = opponentIn(player, request);
        if (!rival || !player.view.duels.rivals.includes(rival.uid)) return refuse(EStatusCode.DATA_CHANGE);
        const enemy = sideOf(rival, formationOf(rival, EFormationType.PVP));
        if (!enemy.cards.length) return refuse(EStatusCode.FORMATION_EMPTY);
        return payForMatch(player, 'liLian') ?? { enemy, isPvp: true };
      },
      settle(player, battle) {
        const rival = opponentIn(player, battle.request)!;
        const { win } = battle.result;
        const sides = scoreDuel(player, rival, win);
        noteDuel(player, battle);
        for (const each of [player, rival]) if (!each.standIn) notifySeason(each);
        const ext = { self: shownOf(player, sides[0]), target: shownOf(rival, sides[1]), modRank: sides[0].modRank };
        return {
          reward: paramOf(win ? 'liLianWinReward' : 'liLianLoseReward'),
          ext: JSON.stringify(ext),
          notes: { sides },
        };
      },
    },
  },

  routes: {
    [LLArenaProto.GETLLOPEN]: seasonTimes,

    [LLArenaProto.GETLLPKLIST](player) {
      if (!isOpen(player)) return refuse(EStatusCode.NOT_OPEN);
      enterArena(player);
      const rivals = drawRivals(player);
      player.data.duels.rivals = rivals.map(({ uid }) => uid);
      const list = rivals.map((rival) => {
        const userInfo = profileOf(rival);
        return { userInfo, score: scoreOf(rival), ce: userInfo.ce, formation: placedCards(rival) };
      });
      return { list };
    },

    [LLArenaProto.OPENLLBOX](player) {
      const due = arenaChests(seasonOf(player).liLian).filter(({ status }) => status === EReceiveStatus.FINISHED);
      const ids = due.map(({ id }) => id);
      if (!ids.length) return refuse(EStatusCode.CONDITION_NOT_MET);
      return claimReply(claimPrizes(player, chests, ids), () => notifySeason(player));
    },

    [LLArenaProto.BUYLLITEM](player, { num = 0 }) {
      const refusal = isDuellist(player) ? buyTickets(player, 'liLian', num) : refuse(EStatusCode.NOT_OPEN);
      if (refusal) return refusal;
      notifySeason(player);
    },

    [LLArenaProto.GETLLINFO](player) {
      enterArena(player);
      noteBests(player);
      const { fights: fought, wins, bestStreak, bestRank, bestScore, cardWins } = player.view.duels;
      const [cardId] = Object.entries(cardWins).sort(([, a], [, b]) => b - a)[0] ?? [0];
      const winRate = fought ? wins / fought : 0;
      return { bestRank, bestScore, winRate, winNum: wins, bestSeriesWin: bestStreak, cardId: Number(cardId) };
    },
  },
});

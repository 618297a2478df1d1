import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { gxls } from '@/config/gxls';
import { rowsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { ERankingType } from '@/core/constants/rankings';
import { EStatusCode } from '@/core/constants/statusCode';
import { assign } from '@/core/data/objects';
import { HOUR_MS, MINUTE_MS } from '@/core/time/days';
import { LLArenaProto } from '@/modes/arena/arenaProto';
import { seasonSchedule } from '@/modes/arena/arenaRules';
import type { SeatRow } from '@/modes/arena/arenaRows';
import { guardianTeam } from '@/modes/arena/seats/seatRules';
import type { Battle, FightRequest } from '../../battle/fight.system';
import { giveTitle, takeTitle } from '../../growth/looks.system';
import { profileOf } from '../../player/profile';
import type { Occasion } from '../../server/calendar';
import { parseRecord } from '../../server/json';
import type { Deed, LivingGroup } from '../../server/life';
import type { Player } from '../../server/player';
import { SharedRound } from '../../server/sharedRounds';
import { refuse, system } from '../../server/system';
import { placeOf, standingsOf } from '../../social/rankings';
import { isScreenOpen } from '../trials/trials';
import { arenaSeason, enterArena } from './duellists';
import { paramOf } from './duels';
import { placedCards } from './rivals';

interface Seat {
  lv: number;
  uid: string;
  /** Since when the holder has it. */
  ts: number;
}

interface Challenge {
  uid: string;
  num: number;
  ts: number;
  ce: number;
  formation: ReturnType<typeof placedCards>;
}

/** The seats of one server. */
interface Mountain extends LivingGroup {
  round: number;
  seats: Record<number, Seat>;
  /** The latest challenges of each seat that succeeded, newest first. */
  records: Record<number, Challenge[]>;
  /** When a stand-in last took a player's seat. */
  robbedTs: number;
}

declare module '../../server/system' {
  interface PlayerRecord {
    seats: {
      /** Until when the player may not challenge a seat. */
      ts: number;
      /** A seat that was taken from the player, until he has heard of it. */
      isRobbed: number;
      /** All such seats. */
      lost: number[];
    };
  }
  interface SharedRecords {
    mountains: Record<number, Mountain>;
  }
}

const REST = 10 * MINUTE_MS;
const RECORDS = 20;
/** A player keeps a seat for at least so long, and loses one a day at most. */
const [SAFE, BETWEEN] = [8 * HOUR_MS, 24 * HOUR_MS];
const ROBBED_IN_AN_HOUR = 0.12;

const seatRow = (id: number | undefined): SeatRow | undefined => gxls.getter.getByIdAndName(EXlsName.MEI_SHAN_BASE, id);
const rankOf = (player: Player) => placeOf(player, ERankingType.LL).rank;

/** The seats of a server's season. */
const mountains = new SharedRound<Mountain, 'season' | 'rest'>({
  savedAt: (id) => ['mountains', id],
  spanAt: seasonSchedule,
  begin: (_, { round }) => ({ round, seats: {}, records: {}, robbedTs: 0 }),
});

/** Gives a seat to whoever beat its guardian. The holder before him loses its title, and is told so. */
function takeSeat(mountain: Mountain, player: Player, { id, name }: SeatRow, step: number): void {
  const { realm, uid } = player;
  const ts = realm.now();
  const before = mountain.seats[id];
  const loser = realm.players.get(before?.uid ?? '');
  if (loser) {
    takeTitle(loser, name);
    const lost = [...loser.view.seats.lost.filter((seat) => seat !== id), id];
    assign(loser.data.seats, { isRobbed: id, lost });
    loser.notify({ arena: { meiShan: { isRobbed: id, lost } } });
  }
  mountain.seats[id] = { lv: (before?.lv ?? 0) + step, uid, ts };
  const challenge = { uid, num: step, ts, ce: player.view.userInfo.ce, formation: placedCards(player) };
  mountain.records[id] = [challenge, ...(mountain.records[id] ?? [])].slice(0, RECORDS);
}

/** Stand-ins take free seats until one is left, and now and then that of a player. */
const climb: Deed<Mountain> = (realm, mountain, { ts, draw }) => {
  const rows = rowsOf(EXlsName.MEI_SHAN_BASE);
  const free = rows.filter(({ id }) => !mountain.seats[id]);
  const held = rows.filter(({ id }) => {
    const seat = mountain.seats[id];
    return seat && realm.players.has(seat.uid) && ts - seat.ts > SAFE;
  });
  const isRobbery = held.length > 0 && ts - mountain.robbedTs > BETWEEN && draw() < ROBBED_IN_AN_HOUR;
  const row = isRobbery ? held[Math.floor(draw() * held.length)] : free.length > 1 ? free[0] : undefined;
  if (!row) return;
  arenaSeason.read({ realm, sid: mountain.id });
  const seated = new Set(Object.values(mountain.seats).map(({ uid }) => uid));
  const climbers = standingsOf({ realm, sid: mountain.id }, ERankingType.LL)
    .slice(0, row.condition)
    .flatMap(({ id }) => realm.character(id) ?? [])
    .filter(({ uid, standIn }) => standIn && !seated.has(uid));
  const climber = climbers[Math.floor(draw() * climbers.length)];
  if (!climber) return;
  if (isRobbery) mountain.robbedTs = ts;
  takeSeat(mountain, climber, row, 1);
};

/** With the season, its holders lose their titles. */
function takeTitles({ realm, sid }: Occasion): void {
  for (const [id, { uid }] of Object.entries(realm.view('mountains')[sid]?.seats ?? {})) {
    const holder = realm.players.get(uid);
    if (holder) takeTitle(holder, seatRow(Number(id))!.name);
  }
}

const stepOf = ({ ext }: FightRequest) => Number(parseRecord(ext).num);
const stateOf = ({ view }: Player) => ({ arena: { meiShan: { ...view.seats } } });

export default system({
  start: () => ({ seats: { ts: 0, isRobbed: 0, lost: [] } }),
  records: () => ({ mountains: {} }),
  events: { seats: mountains.event({ deeds: [climb], begin: { season: takeTitles } }) },
  login: stateOf,
  /** Only who holds a seat can lose one, and hears of it at once. */
  hourlyVisit(player) {
    const { seats = {} } = mountains.savedOf(player) ?? {};
    if (Object.values(seats).some(({ uid }) => uid === player.uid)) mountains.read(player);
  },

  battles: {
    [EFightType.MEI_SHAN]: {
      isOneStep: true,
      meet(player, request) {
        const row = seatRow(request.id);
        const step = stepOf(request);
        if (!row || !paramOf('meiShanAdd').includes(step)) return refuse(EStatusCode.INVALID_PARAM);
        enterArena(player);
        const seat = mountains.read(player).seats[row.id];
        const rank = rankOf(player);
        const isAllowed = isScreenOpen(player, 'lyMeiShanOfBattle') && rank > 0 && rank <= row.condition;
        if (!isAllowed || seat?.uid === player.uid) return refuse(EStatusCode.CONDITION_NOT_MET);
        if (player.view.seats.ts > player.realm.now()) return refuse(EStatusCode.NO_TIMES_LEFT);
        return { enemy: guardianTeam(row, seat?.lv ?? 0, step) };
      },
      settle(player: Player, { request, result }: Battle) {
        const now = player.realm.now();
        player.data.seats.ts = now + REST;
        player.notify(stateOf(player));
        if (!result.win) return {};
        const row = seatRow(request.id)!;
        takeSeat(mountains.change(player), player, row, stepOf(request));
        giveTitle(player, row.name);
        return { reward: paramOf('meiShanWinReward') };
      },
    },
  },

  routes: {
    [LLArenaProto.GETMEISHAN](player) {
      enterArena(player);
      const infos = Object.entries(mountains.read(player).seats).flatMap(([id, { lv, uid }]) => {
        const holder = player.realm.character(uid);
        return holder ? { id: Number(id), lv, userInfo: profileOf(holder) } : [];
      });
      return { rank: Math.max(0, rankOf(player)), infos };
    },

    [LLArenaProto.GETMEISHANRECORDS](player, { id = 0 }) {
      if (!seatRow(id)) return refuse(EStatusCode.INVALID_PARAM);
      const records = (mountains.read(player).records[id] ?? []).flatMap(({ uid, ...record }) => {
        const other = player.realm.character(uid);
        return other ? { ...record, userInfo: profileOf(other) } : [];
      });
      return { records };
    },

    /** The client asks a moment after the login, since it takes the login data without a notice. */
    [LLArenaProto.GETMEISHANNOTICE](player) {
      if (player.view.seats.isRobbed) player.notify(stateOf(player));
    },

    [LLArenaProto.CLEARMEISHANNOTICE](player) {
      assign(player.data.seats, { isRobbed: 0, lost: [] });
    },
  },
});

import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { gxls } from '@/config/gxls';
import { rowsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { ERankingType } from '@/core/constants/rankings';
import { ELogId } from '@/core/constants/logIds';
import { EStatusCode } from '@/core/constants/statusCode';
import { assign } from '@/core/data/objects';
import { HOUR_MS, MINUTE_MS } from '@/core/time/days';
import { LLArenaProto } from '@/modes/arena/arenaProto';
import { seasonSchedule } from '@/modes/arena/arenaRules';
import type { SeatRow } from '@/modes/arena/arenaRows';
import { guardianTeam } from '@/modes/arena/seats/seatRules';
import type { Battle, FightRequest } from '../../battle/fight.system';
import { giveTitle, takeTitle } from '../../growth/looks.system';
import { briefPowerOf } from '../../player/brief';
import { profileOf } from '../../player/profile';
import type { Occasion } from '../../server/calendar';
import { parseRecord } from '../../server/json';
import type { Deed, LivingGroup } from '../../server/life';
import type { Player } from '../../server/player';
import type { Realm } from '../../server/realm';
import { SharedRound } from '../../server/sharedRounds';
import { refuse, system } from '../../server/system';
import { sendMail } from '../../social/mail.system';
import { placeOf, standingsOf } from '../../social/rankings';
import { powerOfMonsters } from '../trials/heldUp';
import { isScreenOpen } from '../trials/trials';
import { arenaSeason, enterArena } from './duellists';
import { paramOf } from './duels';
import { placedCards } from './rivals';

interface Seat {
  lv: number;
  /** Empty until somebody has beaten the guardian. */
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
const CLIMBS_AN_HOUR = 0.3;
const TOUGHNESS = 1.5;

const seatRow = (id: number | undefined): SeatRow | undefined => gxls.getter.getByIdAndName(EXlsName.MEI_SHAN_BASE, id);
const rankOf = (player: Player) => placeOf(player, ERankingType.LL).rank;

/** The power that a challenger needs. A guardian fights alone among its servants, so its own power is higher. */
const powerOfGuardian = (row: SeatRow, lv: number): number => powerOfMonsters(guardianTeam(row, lv, 0)) / TOUGHNESS;

/**
 * The seats of a server's season. At its start the guardian of the summit is as strong as the server's second stand-in,
 * that of the next seat as the fourth, and so on.
 */
const mountains = new SharedRound<Mountain, 'season' | 'rest'>({
  savedAt: (id) => ['mountains', id],
  spanAt: seasonSchedule,
  begin({ realm, sid }, { round }) {
    const powers = realm
      .standInsOf(sid)
      .map(briefPowerOf)
      .sort((a, b) => b - a);
    const seats = rowsOf(EXlsName.MEI_SHAN_BASE).map((row, index) => {
      const [weakest, next] = [powerOfGuardian(row, 0), powerOfGuardian(row, 1)];
      const lv = Math.floor((powers[2 * index + 1]! - weakest) / (next - weakest));
      return [row.id, { lv: Math.max(0, lv), uid: '', ts: 0 }];
    });
    return { round, seats: Object.fromEntries(seats), records: {}, robbedTs: 0 };
  },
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

/** Whether a stand-in may take a seat now. A player keeps one for a while, and loses one a day at most. */
const isOnOffer = ({ players }: Realm, { seats, robbedTs }: Mountain, id: number, ts: number): boolean =>
  !players.has(seats[id]?.uid ?? '') || (ts - seats[id]!.ts > SAFE && ts - robbedTs > BETWEEN);

/** Now and then a stand-in goes for the highest seat that it can win, and makes it as hard as it can for the next one. */
const climb: Deed<Mountain> = (realm, mountain, { ts, draw }) => {
  if (draw() > CLIMBS_AN_HOUR) return;
  const on = { realm, sid: mountain.id };
  arenaSeason.read(on);
  const seated = new Set(Object.values(mountain.seats).map(({ uid }) => uid));
  const ranked = standingsOf(on, ERankingType.LL).map(({ id }) => realm.character(id)!);
  const rows = rowsOf(EXlsName.MEI_SHAN_BASE);
  const rank = 1 + Math.floor(draw() * Math.max(...rows.map(({ condition }) => condition)));
  const climber = ranked[rank - 1];
  if (!climber?.standIn || seated.has(climber.uid)) return;
  for (const row of rows) {
    if (rank > row.condition || !isOnOffer(realm, mountain, row.id, ts)) continue;
    const { lv = 0, uid = '' } = mountain.seats[row.id] ?? {};
    const step = paramOf('meiShanAdd').findLast((each) => powerOfGuardian(row, lv + each) <= briefPowerOf(climber));
    if (!step) continue;
    if (realm.players.has(uid)) mountain.robbedTs = ts;
    return takeSeat(mountain, climber, row, step);
  }
};

/** With the season, its holders lose their titles. One letter tells each of them why his power has fallen overnight. */
function takeTitles({ realm, sid }: Occasion): void {
  const holders = new Set<Player>();
  for (const [id, { uid }] of Object.entries(realm.view('mountains')[sid]?.seats ?? {})) {
    const holder = realm.players.get(uid);
    if (!holder) continue;
    takeTitle(holder, seatRow(Number(id))!.name);
    holders.add(holder);
  }
  for (const holder of holders) sendMail(holder, ELogId.MAIL_SEAT_ENDED);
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
  /** His guardians stay until somebody beats them. */
  onDeleted(player) {
    if (!mountains.savedOf(player)) return;
    for (const seat of Object.values(mountains.change(player).seats)) if (seat.uid === player.uid) seat.uid = '';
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
      const infos = Object.entries(mountains.read(player).seats).map(([id, { lv, uid }]) => {
        const holder = player.realm.character(uid);
        return { id: Number(id), lv, userInfo: holder && profileOf(holder) };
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

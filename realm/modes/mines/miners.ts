/** The stand-ins in the mines: they take slots from monsters, from each other and now and then from a player. */
import { ERankingType } from '@/core/constants/rankings';
import { oneOf } from '@/core/math/random';
import { HOUR_MS } from '@/core/time/days';
import type { MineKindRow } from '@/modes/mines/mineRows';
import { isRelaxTime, mineKind, mineKinds, minesSchedule } from '@/modes/mines/mineRules';
import { briefPowerOf } from '../../player/brief';
import { sectIdOf } from '../../sect/sectRecords';
import { groupOf } from '../../server/gameServers';
import type { Deed } from '../../server/life';
import type { Player } from '../../server/player';
import type { Realm } from '../../server/realm';
import { SharedRound } from '../../server/sharedRounds';
import { clearRanking, type OnServer } from '../../social/rankings';
import { winsByPower } from '../arena/rivalry';
import { fightForSlot, minersTeams } from './guards';
import {
  countGathered,
  emptySlot,
  favouredSect,
  holdingOf,
  type Mines,
  MONSTER,
  NONE,
  PLAY,
  scoreHour,
  settleAttack,
  takeSlot,
} from './mines';

/** From this level on, stand-ins go into the mines. Five more levels lead them one kind further. */
const [MINER_LEVEL, LEVELS_A_KIND] = [18, 5];
/** A stand-in looks for a better slot in one of so many hours. */
const HOURS_PER_MOVE = 9;
/** This makes one or two attacks a day on a player's slot, which is left alone for two hours after it was taken. */
const [ATTACKED, SAFE] = [0.1, 2 * HOUR_MS];
/** How many of those who are as strong as the player may attack him. */
const RIVALS = 8;

const minersOf = (realm: Realm, { id }: Mines): Player[] =>
  groupOf(id)
    .flatMap((sid) => realm.standInsOf(sid))
    .filter(({ standIn }) => standIn!.lv >= MINER_LEVEL);

const reachOf = ({ standIn }: Player): number =>
  Math.min(mineKinds().length, 1 + Math.floor((standIn!.lv - MINER_LEVEL) / LEVELS_A_KIND));

const placesOf = ({ slots }: Mines, ksId: number, status: number): number[] =>
  slots[ksId]!.flatMap((slot, index) => (slot.status === status ? index + 1 : []));

/** On Monday the stand-ins stand where their level leads them, monsters hold the rest, and one slot of each kind is free. */
function seat(realm: Realm, mines: Mines): void {
  for (const { id, num } of mineKinds())
    mines.slots[id] = Array.from({ length: num }, (_, index) =>
      emptySlot(index === (id * 3) % num ? NONE : MONSTER, realm.now()),
    );
  for (const miner of minersOf(realm, mines)) {
    const ksId = reachOf(miner);
    const places = placesOf(mines, ksId, MONSTER);
    const kcId = places[miner.standIn!.seed % places.length];
    if (kcId) takeSlot(mines, miner, { ksId, kcId });
  }
}

const strikeHour: Deed<Mines> = (realm, mines) => {
  for (const { id } of mineKinds()) countGathered(realm, mines, id);
  scoreHour(realm, mines);
};

/** Monsters creep back into slots that were left. One stays free. */
const creepBack: Deed<Mines> = (_realm, { slots }, { ts, draw }) => {
  for (const list of Object.values(slots)) {
    const free = list.flatMap(({ status }, index) => (status === NONE ? index : []));
    if (free.length > 1) list[oneOf(free, draw)!] = emptySlot(MONSTER, ts);
  }
};

/** Where a miner would like to be: as deep as he can, or where his sect is favoured. */
function goalOf(realm: Realm, mines: Mines, miner: Player): MineKindRow {
  const reach = reachOf(miner);
  const sect = sectIdOf(miner);
  const favoured = mineKinds().find(
    (kind) => kind.id <= reach && favouredSect(realm, mines, kind, realm.now())?.id === sect,
  );
  return (sect && favoured) || mineKind(reach)!;
}

const roam: Deed<Mines> = (realm, mines, { ts, draw }) => {
  for (const miner of minersOf(realm, mines)) {
    if (draw() * HOURS_PER_MOVE > 1) continue;
    const { id: ksId } = goalOf(realm, mines, miner);
    const rivals = placesOf(mines, ksId, PLAY).filter((kcId) => {
      const holder = realm.character(mines.slots[ksId]![kcId - 1]!.uid!);
      return holder?.standIn && holder !== miner;
    });
    const isIn = holdingOf(mines, miner.uid)?.ksId === ksId;
    const free = isIn ? [] : placesOf(mines, ksId, MONSTER);
    const kcId = oneOf(draw() < 0.6 && free.length ? free : isRelaxTime(ts) ? [] : rivals, draw);
    if (!kcId) continue;
    const rival = realm.character(mines.slots[ksId]![kcId - 1]!.uid ?? '');
    settleAttack(mines, miner, { ksId, kcId }, rival ? winsByPower(miner, rival, draw()) : draw() < 0.8);
  }
};

const attackPlayers: Deed<Mines> = (realm, mines, { ts, draw }) => {
  if (isRelaxTime(ts)) return;
  for (const { id: ksId } of mineKinds())
    mines.slots[ksId]!.forEach((slot, index) => {
      const holder = realm.players.get(slot.uid ?? '');
      if (!holder || ts - slot.takenTs < SAFE || draw() > ATTACKED) return;
      const gap = (miner: Player) => Math.abs(briefPowerOf(miner) - holder.view.userInfo.ce);
      const strangers = minersOf(realm, mines).filter((miner) => sectIdOf(miner) !== (sectIdOf(holder) || -1));
      const attacker = oneOf(strangers.sort((a, b) => gap(a) - gap(b)).slice(0, RIVALS), draw);
      if (!attacker) return;
      const kind = mineKind(ksId)!;
      const { isWon } = fightForSlot(minersTeams(attacker, kind), kind, slot, holder, draw);
      settleAttack(mines, attacker, { ksId, kcId: index + 1 }, isWon);
    });
};

const inTheWeek =
  (deed: Deed<Mines>): Deed<Mines> =>
  (realm, mines, hour) => {
    if (minesSchedule(hour.ts, realm.openTs(mines.id)).phase === 'open') deed(realm, mines, hour);
  };

export const minersDeeds = [strikeHour, creepBack, roam, attackPlayers].map(inTheWeek);

/** The week in the mines of a server's group. */
export const minesWeek = new SharedRound<Mines, 'open' | 'count'>({
  savedAt: (id) => ['mines', id],
  spanAt: minesSchedule,
  crossServer: true,
  begin(on, { round }) {
    for (const board of [ERankingType.YFYK, ERankingType.YFYK_JM]) clearRanking(on, board);
    const mines: Mines = { id: on.sid, livedHour: 0, round, slots: {}, scores: {} };
    seat(on.realm, mines);
    return mines;
  },
});

const NONE_YET: Mines = { id: 0, livedHour: 0, round: 0, slots: {}, scores: {} };

/** The mines as they were last left. */
export const savedMines = (on: OnServer): Readonly<Mines> => minesWeek.savedOf(on) ?? NONE_YET;

/** The mines of this server's group, with everything that their stand-ins have done. */
export const livingMines = (on: OnServer): Readonly<Mines> => minesWeek.read(on);
export const changingMines = (on: OnServer): Mines => minesWeek.change(on);

/** The stand-ins on the mountains: they gather on their own, and come to rob others. */
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { oneOf } from '@/core/math/random';
import { getDayStartTime } from '@/core/time/days';
import { treeRow } from '@/modes/veins/veinRules';
import { VEINS_LINK } from '@/modes/veins/veinTypes';
import { briefOf } from '../../player/brief';
import { groupOf } from '../../server/gameServers';
import { type Deed, type Hour, isBehind, liveOn } from '../../server/life';
import { isLinkOpen } from '../../server/links';
import type { Player } from '../../server/player';
import type { Realm } from '../../server/realm';
import { changePull, newMountain, pullAt, type SavedMountain, settle, type Tree } from './mountains';

/** The chance of a raid on a player's mountain in an hour, and the first and last such hour: two or three a day. */
const [RAIDED, FIRST_HOUR, LAST_HOUR] = [0.2, 8, 21];
/** A robber comes from afar, so that two fresh squirrels turn him round. */
const TIRED_SPEEDS = [5000, 7000];
/** One raid in this many goes to a tree at which the owner pulls already. */
const BOLD = 4;
/** The number of stand-ins who live near a player. They are about as strong as he is. */
const NEAR = 12;
/** How many squirrels a stand-in has, how fast they are, and how eager. */
const [OWN, OWN_SPEED, EAGERNESS] = [2, 8500, 0.8];
/** The same chance for a stand-in's mountain. */
const ROBBED = 0.4;

const levelOf = (tree: Tree) => treeRow(tree.id)?.level ?? 0;

/** Whether somebody has come far enough to have a mountain. */
export function hasMountain(owner: Player): boolean {
  if (!owner.standIn) return isLinkOpen(owner, VEINS_LINK);
  // A stand-in's level is known without building its record.
  return owner.standIn.lv >= (gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, VEINS_LINK)?.para ?? 0);
}

/** The stand-ins with a mountain who are the nearest in level. */
export function neighboursOf(player: Player): Player[] {
  const { realm, sid, uid } = player;
  const lv = player.standIn?.lv ?? player.view.userInfo.lv;
  const gap = ({ standIn }: Player) => Math.abs(standIn!.lv - lv);
  const others = groupOf(sid).flatMap((each) => realm.standInsOf(each));
  return others
    .filter((other) => other.uid !== uid && hasMountain(other))
    .sort((a, b) => gap(a) - gap(b))
    .slice(0, NEAR);
}

/** Sends somebody's squirrel to a tree of this mountain. */
export function raid(realm: Realm, mountain: SavedMountain, { ts, draw }: Pick<Hour, 'ts' | 'draw'>): boolean {
  const owner = realm.character(mountain.uid)!;
  const isBold = draw() * BOLD < 1;
  const open = mountain.trees.filter((tree) => {
    const pull = pullAt(mountain, tree.idx);
    return tree.id && !tree.expireTs && !pull?.target && (isBold || !pull);
  });
  const [tree] = open.sort((a, b) => levelOf(b) - levelOf(a));
  const robber = oneOf(neighboursOf(owner), draw);
  if (!tree || !robber) return false;
  const { uid } = robber;
  changePull(mountain, tree.idx, ts, { target: { uid, count: 1, speed: oneOf(TIRED_SPEEDS, draw)! } });
  if (!owner.standIn) mountain.robbers = [{ uid, ts }, ...mountain.robbers.filter((each) => each.uid !== uid)];
  return true;
}

const comeToRob: Deed<SavedMountain> = (realm, mountain, hour) => {
  const isDay = hour.hour >= FIRST_HOUR && hour.hour <= LAST_HOUR;
  const luck = hour.draw();
  const isRaided = mountain.pulls.some(({ target }) => target && !realm.players.has(target.uid));
  const owner = realm.players.get(mountain.uid);
  if (!isDay || isRaided || luck > (owner ? RAIDED : ROBBED)) return;
  if (raid(realm, mountain, hour) && owner && hour.isNow) tellOwner(owner);
};

/** A stand-in looks after the trees that others pull at, and gathers the rest. */
const gather: Deed<SavedMountain> = (realm, mountain, { ts, draw, isNow }) => {
  const { uid, pulls, trees } = mountain;
  if (realm.players.has(uid) || draw() > EAGERNESS) return;
  if (pulls.reduce((sum, { self }) => sum + (self?.count ?? 0), 0) >= OWN) return;
  const free = trees.filter(({ id, idx }) => id && !pullAt(mountain, idx)?.self);
  const robbed = free.filter(({ idx }) => pullAt(mountain, idx));
  const tree = oneOf(robbed.length && draw() < 0.5 ? robbed : free, draw);
  if (!tree) return;
  changePull(mountain, tree.idx, ts, { self: { uid, count: 1, speed: OWN_SPEED } });
  const robber = realm.players.get(pullAt(mountain, tree.idx)?.target?.uid ?? '');
  if (robber && isNow) tellOwner(robber);
};

const settleFirst: Deed<SavedMountain> = (realm, mountain, { ts }) => settle(realm, mountain, ts);
const deeds = [settleFirst, comeToRob, gather];

function liveUntilNow(realm: Realm, mountain: SavedMountain): void {
  liveOn(realm, mountain, deeds);
  settle(realm, mountain, realm.now());
}

/** Lets a client ask for its mountain and its pulls again. */
export function tellOwner(player: Player): void {
  player.notify({ mountain: { tired: player.view.mountain.tired } });
}

/** A mountain as it is now, for changing. From here on it is stored. */
export function changingMountain(owner: Player): SavedMountain {
  const { realm, uid } = owner;
  const name = `mountain-${uid}` as const;
  const mountain = realm.record(name, realm.view(name) ? undefined : firstMountain(owner));
  liveUntilNow(realm, mountain);
  return mountain;
}

/** Everybody's first day begins at midnight; a player finds a neighbour's squirrel at his best tree. */
function firstMountain({ realm, uid, standIn }: Player): SavedMountain {
  const now = realm.now();
  if (standIn) return newMountain(uid, getDayStartTime(now), 1 + (Math.floor(getDayStartTime(now) / 1000) % 100_003));
  const mountain = newMountain(uid, now);
  raid(realm, mountain, { ts: now, draw: () => 0.5 });
  return mountain;
}

/**
 * A mountain as it is now. One of a stand-in's that nobody has sent squirrels to follows from its owner and the day, and
 * isn't stored.
 */
export function mountainOf(owner: Player): Readonly<SavedMountain> {
  const { realm, uid, standIn } = owner;
  const saved = realm.view(`mountain-${uid}`);
  if (saved && !isBehind(realm, saved) && !isDue(saved, realm.now())) return saved;
  if (saved || !standIn) return realm.transact(() => changingMountain(owner));
  const mountain = firstMountain(owner);
  liveUntilNow(realm, mountain);
  return mountain;
}

const isDue = ({ pulls, trees }: Readonly<SavedMountain>, now: number) =>
  pulls.some(({ endAt }) => endAt <= now) ||
  trees.some(({ id, refreshTs, expireTs }) => (id ? expireTs && expireTs <= now : refreshTs <= now));

/** The trees that nobody pulls at, and the level of the best of them. */
export function guardOf(owner: Player) {
  const mountain = mountainOf(owner);
  const free = mountain.trees.filter(({ id, idx, expireTs }) => id && !expireTs && !pullAt(mountain, idx));
  return { userInfo: briefOf(owner), free: free.length, level: Math.max(0, ...free.map(levelOf)) };
}

// The players' mountains: what grows on them, and who pulls at it.
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { ELogId } from '@/core/constants/logIds';
import { MINUTE_MS } from '@/core/time/days';
import { storeTier, treeRow, treeRows, walkingTrees } from '@/modes/veins/veinRules';
import { SLOTS } from '@/modes/veins/veinTypes';
import { notifyRecharge } from '../../recharge/rechargeData';
import { drawFor, hourOf, type LivingGroup } from '../../server/life';
import { writeGroupLog } from '../../server/logs';
import type { Player } from '../../server/player';
import type { Realm } from '../../server/realm';

/** A slot and, while it has an id, its tree. The fields are those of the message. */
export interface Tree {
  id?: number;
  idx: number;
  value: number;
  refreshTs: number;
  expireTs: number;
}

export interface Side {
  uid: string;
  count: number;
  speed: number;
}

export interface Pull {
  idx: number;
  value: number;
  startAt: number;
  endAt: number;
  /** Whether the owner is ahead. */
  selfWin?: boolean;
  /** The owner's squirrels, and those of a robber. */
  self?: Side;
  target?: Side;
}

export interface SavedMountain extends LivingGroup {
  uid: string;
  trees: Tree[];
  pulls: Pull[];
  /** How many trees have grown here. Each has luck of its own. */
  grown: number;
  /** Who has come to rob a player, the latest first. */
  robbers: { uid: string; ts: number }[];
}

declare module '../../server/system' {
  interface SharedRecords {
    [name: `mountain-${string}`]: SavedMountain;
  }
  interface PlayerRecord {
    mountain: {
      squirrels: number;
      tired: number;
      /** The owners of the other mountains where the player's squirrels pull. */
      away: string[];
      /** What they have won since the player last looked. */
      harvest: Goods[];
      /** The part of the storehouse that is being filled, and its points. */
      tier: number;
      points: number;
      /** How often the player has asked for other neighbours. */
      searches: number;
    };
  }
}

const params = () => gxls.getter.getMountainParam();
const bare = (idx: number, refreshTs: number): Tree => ({ idx, value: 0, refreshTs, expireTs: 0 });

function drawLevel(luck: number): number {
  const pool = params().resourcePool ?? [];
  let left = luck * pool.reduce((sum, [, weight]) => sum + weight, 0);
  return (pool.find(([, weight]) => (left -= weight) < 0) ?? pool[0])?.[0] ?? 1;
}

/** Grows a tree of the given level, or of any, in a slot. */
export function plant(mountain: SavedMountain, idx: number, ts: number, level?: number): void {
  const draw = drawFor(mountain.id * 7919 + ++mountain.grown * 613);
  const wanted = level ?? drawLevel(draw());
  const kinds = treeRows().filter((row) => row.level === wanted);
  const { id, time } = kinds[Math.floor(draw() * kinds.length)]!;
  const [oneIn, minutes] = walkingTrees();
  const expireTs = !level && draw() * oneIn < 1 ? ts + minutes * MINUTE_MS : 0;
  mountain.trees[idx] = { id, idx, value: time, refreshTs: expireTs, expireTs };
}

/** A first mountain has something for everybody: short work, long work, and one tree that is worth a fight. */
const FIRST_LEVELS = [2, 1, 4, 1, 3, 2];

const numberOf = (uid: string) => [...uid].reduce((sum, char) => (sum * 31 + char.charCodeAt(0)) % 1_000_003, 7);

export function newMountain(uid: string, ts: number, salt = 0): SavedMountain {
  const mountain: SavedMountain = {
    id: numberOf(uid) + salt,
    uid,
    livedHour: hourOf(ts),
    grown: 0,
    trees: [],
    pulls: [],
    robbers: [],
  };
  for (let idx = 0; idx < SLOTS; idx++) plant(mountain, idx, ts, salt ? undefined : FIRST_LEVELS[idx]);
  return mountain;
}

export const pullAt = ({ pulls }: Readonly<SavedMountain>, idx: number): Pull | undefined =>
  pulls.find((pull) => pull.idx === idx);

const clear = (mountain: SavedMountain, idx: number, ts: number) => {
  mountain.trees[idx] = bare(idx, ts + (params().refreshTime ?? 0) * MINUTE_MS);
};

// --- Pulling

/**
 * Moves the pull at a tree on to `ts` and then changes who takes part. Whatever ended before must be settled first. A
 * pull that nobody is left at ends, and the tree slides back.
 */
export function changePull(
  mountain: SavedMountain,
  idx: number,
  ts: number,
  change: { self?: Side | null; target?: Side | null },
): void {
  const tree = mountain.trees[idx]!;
  const old = pullAt(mountain, idx);
  const pull = old ?? { idx, value: 0, startAt: ts, endAt: 0 };
  if (old) {
    gxls.getter.calcPullValue(pull, tree, ts);
    // Rounding can bring the tree home a moment early, but a value of 0 would begin anew.
    pull.value = Math.max(1, pull.value);
  } else mountain.pulls.push(pull);
  for (const key of ['self', 'target'] as const) {
    if (change[key]) pull[key] = change[key];
    else if (change[key] === null) delete pull[key];
  }
  if (pull.self || pull.target) return void gxls.getter.calcPullValue(pull, tree, ts);
  mountain.pulls = mountain.pulls.filter((each) => each !== pull);
  if (tree.expireTs && tree.expireTs <= ts) clear(mountain, idx, ts);
}

const logOf = (uid: string) => `veins-${uid}`;
export { logOf };

/** What a player's log says of a tree; `uid` names the other player. */
const writeNews = (realm: Realm, uid: string, id: ELogId, ts: number, row: number, other?: string) =>
  writeGroupLog(realm, logOf(uid), { id, params: [ts, row], ts, ...(other && { ext: { uid: other } }) });

function bringHome(realm: Realm, winner: Player, tree: Tree, isOwn: boolean, ts: number): void {
  const row = treeRow(tree.id)!;
  const { mountain } = winner.data;
  mountain.harvest.push(row.resources[0]!);
  const tier = storeTier(mountain.tier);
  if (tier) {
    mountain.points += row.level * tier.progress;
    notifyRecharge(winner, 'mountainRecharge');
  }
  const id = isOwn ? ELogId.LOG_SHANG_GU_LING_MAI_PULL : ELogId.LOG_SHANG_GU_LING_MAI;
  writeNews(realm, winner.uid, id, ts, row.id);
}

/** Gives the tree to whoever is ahead. */
function finish(realm: Realm, mountain: SavedMountain, pull: Pull): void {
  const { idx, endAt, selfWin, target } = pull;
  const tree = mountain.trees[idx]!;
  mountain.pulls = mountain.pulls.filter((each) => each !== pull);
  clear(mountain, idx, endAt);
  const winner = realm.players.get((selfWin ? pull.self : target)?.uid ?? '');
  if (winner) bringHome(realm, winner, tree, !!selfWin, endAt);
  if (!selfWin && realm.players.has(mountain.uid))
    writeNews(realm, mountain.uid, ELogId.LOG_SHANG_GU_LING_MAI_PLUNDER, endAt, tree.id!, target!.uid);
}

/** Brings a mountain up to the time `until`. Everything ends and grows at its own time, also while nobody looked. */
export function settle(realm: Realm, mountain: SavedMountain, until: number): void {
  for (;;) {
    const due = [
      ...mountain.pulls.map((pull) => ({ ts: pull.endAt, act: () => finish(realm, mountain, pull) })),
      ...mountain.trees.flatMap(({ id, idx, refreshTs, expireTs }) => {
        if (!id) return { ts: refreshTs, act: () => plant(mountain, idx, refreshTs) };
        return expireTs && !pullAt(mountain, idx) ? { ts: expireTs, act: () => clear(mountain, idx, expireTs) } : [];
      }),
    ].sort((a, b) => a.ts - b.ts)[0];
    if (!due || due.ts > until) return;
    due.act();
  }
}

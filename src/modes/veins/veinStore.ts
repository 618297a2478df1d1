import { EXlsName, gd, getTxt, type Goods, gxls, IManager } from '@/game';
import type { ResponseOf } from '@/core/events/reply';
import type {
  MountainLog,
  MountainPlunder,
  MountainPull,
  MountainTree,
  Profile,
  RewardItem,
} from '@/net/proto/messages';
import { userMgr } from '@/player/userMgr';
import type { PullState } from './mountainAccessor';
import type { TreeRow } from './veinRows';
import { mostSquirrels, mostTired, speedAt, squirrelPrice, type TiredStage, tiredStages, treeRow } from './veinRules';
import { type DongTianProto, EDongTianState, ETreeStatus, type MountainData } from './veinTypes';

/** Milliseconds after a due time by which the server has settled it. */
export const AFTER_DUE = 1500;

export type Pull = MountainPull & PullState;
/** One of the player's pulls, wherever it is. */
export type Engagement = { pull: Pull; tree?: MountainTree };
export type Neighbour = NonNullable<ResponseOf<typeof DongTianProto.GET_LISTS>['friend']>[number];

/** What belongs to the player's character. Another one begins with a fresh state. */
const fresh = () => ({
  squirrelNum: 1,
  /** How tired the squirrels are; see `tiredMax`. */
  tired: 0,
  trees: [] as MountainTree[],
  pulls: [] as Pull[],
  plunders: [] as MountainPlunder[],
  logs: [] as MountainLog[],
  /** What has been won while the mountain was closed, until its screen has shown it. */
  rewards: [] as RewardItem[],
  summary: EDongTianState.None,

  visited: { uid: '', owner: null as Profile | null, trees: [] as MountainTree[], pulls: [] as Pull[] },
  /** The player's squirrels on the visited mountain that `plunders` doesn't list yet. */
  strays: [] as { endAt: number; count: number; owner: string }[],

  friends: null as Neighbour[] | null,
  enemies: null as Neighbour[] | null,
  /** When other neighbours can be searched again. */
  searchRefreshTs: 0,
  ad: undefined as MountainData['ad'],
});

const sum = (counts: (number | undefined)[]) => counts.reduce<number>((total, count) => total + (count ?? 0), 0);

/** The player's mountain, the one that he visits, and the queries on both: the base of `DtManager`. */
export abstract class VeinStore extends IManager {
  protected state = fresh();
  /** Whose mountain the player looks at. */
  status = ETreeStatus.SELF;

  protected reset(): void {
    this.state = fresh();
  }

  get squirrelNum(): number {
    return this.state.squirrelNum;
  }
  get tired(): number {
    return this.state.tired;
  }
  get mountainTree(): MountainTree[] {
    return this.state.trees;
  }
  get pullInfo(): Pull[] {
    return this.state.pulls;
  }
  get plunderInfo(): MountainPlunder[] {
    return this.state.plunders;
  }
  get logs(): MountainLog[] {
    return this.state.logs;
  }
  get rewards(): RewardItem[] {
    return this.state.rewards;
  }
  get dongTianState(): EDongTianState {
    return this.state.summary;
  }
  get otherUserInfo(): Profile | null {
    return this.state.visited.owner;
  }
  get mountainOtherTree(): MountainTree[] {
    return this.state.visited.trees;
  }
  get pullOtherInfo(): Pull[] {
    return this.state.visited.pulls;
  }
  get friendList(): Neighbour[] | null {
    return this.state.friends;
  }
  get enemyList(): Neighbour[] | null {
    return this.state.enemies;
  }

  // --- Squirrels

  get tiredMax(): number {
    return mostTired();
  }
  get tiredLeft(): number {
    return Math.max(0, this.tiredMax - this.tired);
  }

  get squirrelUnusedNum(): number {
    const now = gd.sysTs;
    const busy =
      sum(this.pullInfo.map(({ self, endAt = 0 }) => (endAt > now ? self?.count : 0))) +
      sum(this.plunderInfo.map(({ pull }) => pull?.target?.count)) +
      sum(this.state.strays.map(({ endAt, count }) => (endAt > now ? count : 0)));
    return Math.max(0, this.squirrelNum - busy);
  }

  getSquirrelMax(): number {
    return mostSquirrels();
  }
  /** The price of the next squirrel. */
  buyUser(): Goods | undefined {
    return squirrelPrice(this.squirrelNum);
  }
  getTiredInfoFromStage(stage: number): TiredStage | undefined {
    return tiredStages()[stage - 1];
  }
  getTxtTired(txtDesc: number | undefined): { name: string } {
    return { name: getTxt(EXlsName.TXT_DESC, txtDesc) };
  }
  getCollectFromTired(tired: number): number {
    return speedAt(tired);
  }

  // --- Trees and pulls

  getTrees(side: ETreeStatus): MountainTree[] {
    return side === ETreeStatus.SELF ? this.mountainTree : this.mountainOtherTree;
  }
  getTreeFromIdx(side: ETreeStatus, slot: number | undefined): MountainTree | undefined {
    return this.getTrees(side).find(({ idx }) => idx === slot);
  }
  getResources(id: number | undefined): TreeRow | undefined {
    return treeRow(id);
  }
  getSelfPullInfo(side: ETreeStatus): Pull[] {
    return side === ETreeStatus.SELF ? this.pullInfo : this.pullOtherInfo;
  }
  getMountainPull(slot: number, side: ETreeStatus): Pull | undefined {
    return this.getSelfPullInfo(side).find(({ idx }) => idx === slot);
  }

  /** Where the player's squirrels are at work, at home first. */
  getSelfPull(): Engagement[] {
    const own = this.pullInfo.filter(({ self }) => self);
    return [
      ...own.map((pull) => ({ pull, tree: this.getTreeFromIdx(ETreeStatus.SELF, pull.idx) })),
      ...this.plunderInfo.flatMap(({ pull, tree }) => (pull ? { pull, tree } : [])),
    ];
  }

  /** How many of the player's squirrels pull at a tree. */
  getSquirrelCount(slot: number, side: ETreeStatus): number {
    const pull = this.getMountainPull(slot, side);
    const own = side === ETreeStatus.SELF ? pull?.self : pull?.target;
    return own?.uid === userMgr.uid ? (own.count ?? 0) : 0;
  }

  /** Whether somebody else robs that tree of the visited mountain already. */
  isTorobOther(slot: number): boolean {
    const { target } = this.getMountainPull(slot, ETreeStatus.PLUNDER) ?? {};
    return !!target && target.uid !== userMgr.uid;
  }

  /** Moves the pull on to the present, and returns its pace: positive while the owner is ahead. */
  calcPullValue(pull: PullState, tree: MountainTree): number {
    return gxls.getter.calcPullValue(pull, tree, gd.sysTs);
  }

  /** What the pull at a tree would be with so many of the player's squirrels. The stored one stays as it is. */
  getTimeMountainPull({ idx, count }: { idx: number; count: number }, tree: MountainTree, side: ETreeStatus): Pull {
    const stored = this.getMountainPull(idx, side);
    const pull: Pull = stored ? structuredClone(stored) : { idx, value: 0, startAt: gd.sysTs };
    if (stored) this.calcPullValue(pull, tree);
    const [key, info] = side === ETreeStatus.SELF ? (['self', 'selfUserInfo'] as const) : (['target', 'targetUserInfo'] as const); // prettier-ignore
    const own = pull[key];
    if (own) own.count = count;
    else {
      const { uid, name, gender, icon, clothes } = userMgr.getUserData() ?? {};
      pull[key] = { uid: userMgr.uid, count, speed: this.getCollectFromTired(this.tired) };
      pull[info] = { uid, name, gender, icon, clothes };
    }
    this.calcPullValue(pull, tree);
    return pull;
  }

  /** Whole seconds until a server time. */
  getLastTime(time: number): number {
    return Math.max(0, Math.ceil((time - gd.sysTs) / 1000));
  }

  /** When something changes on that side by itself, and it is worth asking the server again; 0 for never. */
  getLastTimeByStatus(side: ETreeStatus): number {
    const isSelf = side === ETreeStatus.SELF;
    const next = Math.min(
      ...[
        ...this.getSelfPullInfo(side).map(({ self, endAt = 0 }) => (self || !isSelf ? endAt : 0)),
        ...(isSelf ? this.plunderInfo.map(({ pull }) => (pull?.target && pull.endAt) || 0) : []),
        ...this.getTrees(side).map(({ refreshTs = 0 }) => refreshTs),
      ].filter((ts) => ts > gd.sysTs),
    );
    return Number.isFinite(next) ? next + AFTER_DUE : 0;
  }

  /** Seconds until other neighbours can be searched. */
  get searchWait(): number {
    return this.getLastTime(this.state.searchRefreshTs);
  }
}

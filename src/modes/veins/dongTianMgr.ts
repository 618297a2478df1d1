import { EMgr, EXlsName, gd, getTxt, gnet, type Goods, goodsOf, gui, gxls, IManager, rowsOf } from '@/game';
import { LOCALSTORAGE_KEYS } from '@/core/constants/storageKeys';
import { ELogId } from '@/core/constants/logIds';
import { MINUTE_MS } from '@/core/time/days';
import { Timer } from '@/core/time/timer';
import type {
  MountainLog,
  MountainPlunder,
  MountainPull,
  MountainTree,
  Profile,
  RewardItem,
} from '@/net/proto/messages';
import type { ResponseOf } from '@/core/events/reply';
import { userMgr } from '@/player/userMgr';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { ChongZhiEvent } from '@/recharge/rechargeProto';
import { rechargeRow } from '@/recharge/rechargeRules';
import { uiLink } from '@/shell/links/uiLink';
import { watchLinks } from '@/shell/openings/linkTableTriggerMgr';
import { LinkTableEvent } from '@/shell/openings/openingEvents';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import type { PullState } from './mountainAccessor';
import type { TreeRow } from './veinRows';
import {
  mostSquirrels,
  mostTired,
  speedAt,
  squirrelPrice,
  storeTier,
  type TiredStage,
  tiredStages,
  treeRow,
} from './veinRules';
import {
  DongTianEvent as Events,
  DongTianProto as Proto,
  EDongTianState,
  ETreeStatus,
  type MountainData,
  VEINS_LINK,
} from './veinTypes';

declare module '@/core/registry' {
  interface Managers {
    dongtian: DtManager;
  }
}

const MOUNTAIN = 'lyXLMain_lyDTMainFD';
export const VeinDot = {
  ALL: MOUNTAIN,
  /** A squirrel could set out. */
  COUNT: `${MOUNTAIN}_count`,
  FREE: `${MOUNTAIN}_free`,
  LOG: `${MOUNTAIN}_log`,
  STOREHOUSE: `${MOUNTAIN}_storehouse`,
} as const;

/** Requests wait so long after something is due, so that the server has it settled. */
const AFTER_DUE = 1500;
/** Every answer closes the dialog of a tree, so nothing is asked while the player uses it. */
const LOOK_AGAIN = 5000;

export type Pull = MountainPull & PullState;
/** One of the player's pulls, wherever it is. */
export type Engagement = { pull: Pull; tree?: MountainTree };
export type Neighbour = NonNullable<ResponseOf<typeof Proto.GET_LISTS>['friend']>[number];

export interface GiftItem {
  id: number;
  payID: number;
  title: string;
  titleBgIdx: number;
  items: Goods[];
  money: number;
  openDay: number;
  sort: number;
}

/** The player's mountain with its trees, his squirrels wherever they are, and the mountain that he visits. */
export class DtManager extends IManager {
  squirrelNum = 1;
  /** How tired the squirrels are; see `tiredMax`. */
  tired = 0;
  mountainTree: MountainTree[] = [];
  pullInfo: Pull[] = [];
  plunderInfo: MountainPlunder[] = [];
  logs: MountainLog[] = [];
  /** What has been won while the mountain was closed, until its screen has shown it. */
  rewards: RewardItem[] = [];
  otherUserInfo: Profile | null = null;
  mountainOtherTree: MountainTree[] = [];
  pullOtherInfo: Pull[] = [];
  status = ETreeStatus.SELF;
  friendList: Neighbour[] | null = null;
  enemyList: Neighbour[] | null = null;
  dongTianState = EDongTianState.None;

  private data: Partial<MountainData> = {};
  /** Squirrels on the visited mountain that `plunderInfo` doesn't list yet: until when, how many, and whose mountain. */
  private otherSquirrelTsArr: [endAt: number, count: number, uid: string][] = [];
  private visitedUid = '';
  private gifts: GiftItem[] | undefined;
  private timer: Timer | undefined;

  constructor() {
    super(EMgr.DONGTIAN);
    this.onSuccess(Proto.GETINFO, ({ data, body }) => {
      const { rewards = [], logs = [], ...state } = data;
      this.logs = logs;
      this.otherSquirrelTsArr = [];
      this.take(state);
      const isShown = !!gui.getLayer('lyDTMainFD');
      if (!isShown) this.rewards = gxls.getter.accGoodsItem([...this.rewards, ...rewards].map(({ id = 0, num = 0 }) => ({ id, num })), 'id', 'num'); // prettier-ignore
      this.emit(Events.GETINFO, { reward: rewards });
      if (isShown) this.rewards = [];
      redPointMgr.refresh(VeinDot.LOG);
      if (body.forRefresh) this.sendRefresh(false);
    });
    this.onSuccess(Proto.BUY, () => {
      gui.tidTip('DONGTIAN_5');
      this.squirrelNum++;
      this.updateState();
      this.emit(Events.REFRESH_HS_NUM);
    });
    this.onSuccess(Proto.GET_LISTS, ({ data: { friend, enemy }, body }) => {
      const { interval = 0 } = gxls.getter.getMountainParam();
      if (body.isForced) this.data.searchRefreshTs = gd.sysTs + interval * MINUTE_MS;
      if (friend?.length) this.friendList = friend;
      if (enemy?.length) this.enemyList = enemy;
      this.emit(Events.REFRESH_DT_SEARCH);
    });
    this.onSuccess(Proto.PULL, ({ body }) => {
      redPointMgr.refresh(VeinDot.COUNT);
      this.emit(Events.PULL, { targetUid: body.targetUid ?? [] });
    });
    this.onSuccess(Proto.CALLBACK, ({ body }) => {
      if (body.targetUid === userMgr.uid) this.emit(Events.CALLBACK);
      else {
        this.getOneInfo();
        this.emit(Events.OTHERCALLBACK, body);
      }
      this.getInfoReq();
    });
    this.onSuccess(Proto.GET_ONE_INFO, ({ data: { info = {} }, body }) => {
      // The player has moved on meanwhile.
      if (body.uid !== this.visitedUid) return;
      const { userInfo = null, trees = [], pull = [] } = info;
      this.otherUserInfo = userInfo;
      this.mountainOtherTree = trees;
      this.pullOtherInfo = pull;
      this.noteOwnSquirrels(body.uid ?? '');
      this.emit(Events.OTHER);
    });
    this.onSuccess(Proto.REFRESH, ({ data: { trees = [] }, body }) => {
      if (body.ad && this.data.ad?.count !== undefined) this.data.ad.count++;
      this.mountainTree = trees;
      this.updateState();
      this.emit(Events.GETINFO);
    });
    // The squirrels are fresh again after midnight.
    this.on([ChongZhiEvent.REFRESH_H24], () => this.askIfOpen());
    watchLinks(VEINS_LINK);
    this.on(LinkTableEvent.TRIGGER, (links) => void (links.includes(VEINS_LINK) && this.getInfoReq()));
    this.on(ChongZhiEvent.REFRESH_RECORDINFO, () => redPointMgr.refresh(VeinDot.FREE));
    this.on(ChongZhiEvent.STORE_HOUSE_NOTIFY, () => redPointMgr.refresh(VeinDot.STOREHOUSE));
  }

  /**
   * Runs at each login; `record` is absent while the mountain is closed to the player. After a lost connection, what has
   * been won still waits to be shown.
   */
  setData(record: Partial<MountainData> | undefined, isNew: boolean): void {
    this.timer?.stop();
    this.data = { ...record };
    if (isNew) this.rewards = [];
    this.dongTianState = EDongTianState.None;
    this.otherSquirrelTsArr = [];
    this.logs = [];
    this.friendList = null;
    this.enemyList = null;
    this.mountainTree = [];
    this.pullInfo = [];
    this.plunderInfo = [];
    if (!record) return;
    this.take(record);
    // After a reconnection the open screen shows what was missed. The log also comes with that reply.
    this.askAgain();
  }

  /** Somebody has come to the player's mountain, or has changed a pull in which he takes part. */
  notify(_change: Partial<MountainData>): void {
    if (gui.checkLayer('lyDTResources')) this.askLater(gd.sysTs + LOOK_AGAIN);
    else this.askIfOpen();
  }

  // --- Requests

  /** Asks for the own mountain. With `forRefresh` the trees are then replaced, which costs something. */
  getInfoReq(forRefresh = false): void {
    gnet.send(Proto.GETINFO, { forRefresh });
  }

  /** Asks for all that the player sees, after news or when a request has failed because something had changed. */
  askAgain(): void {
    this.getInfoReq();
    const isAway = this.status === ETreeStatus.PLUNDER && !!gui.getLayer('lyDTMainFD');
    // News of a visited mountain close the list of the player's pulls.
    if (isAway && !gui.checkLayer('lyDTDetails')) this.getOneInfo();
  }

  buyReq() {
    return gnet.request(Proto.BUY, {});
  }

  /** Looks for neighbours and robbers; with `isForced` for other neighbours than the last time. */
  getListsReq(isForced = false): void {
    gnet.send(Proto.GET_LISTS, { isForced });
  }

  /** Three parallel lists: the slot, how many squirrels shall pull there in all, and whose mountain it is. */
  pullReq(request: { idx: number[]; count: number[]; targetUid: string[] }) {
    return gnet.request(Proto.PULL, request);
  }

  callbackReq(request: { idx: number; targetUid: string }) {
    return gnet.request(Proto.CALLBACK, request);
  }

  /** Asks for the visited mountain. */
  getOneInfo(): void {
    if (this.visitedUid) gnet.send(Proto.GET_ONE_INFO, { uid: this.visitedUid });
  }

  sendRefresh(ad: boolean): void {
    gnet.send(Proto.REFRESH, { ad });
  }

  goToOther(uid: string): void {
    this.status = ETreeStatus.PLUNDER;
    if (uid !== this.visitedUid) {
      this.otherUserInfo = null;
      this.mountainOtherTree = [];
      this.pullOtherInfo = [];
    }
    this.visitedUid = uid;
    gnet.requestInTurn(Proto.GET_ONE_INFO, { uid }).onEnd(
      () => {},
      (rc) => this.turnBack(uid, rc),
    );
    this.emit(Events.GO);
  }

  /** The mountain hasn't shown itself, so the player returns to his own. The reason for a refusal is on the screen. */
  private turnBack(uid: string, rc: number | undefined): void {
    if (uid !== this.visitedUid || this.status !== ETreeStatus.PLUNDER || this.otherUserInfo) return;
    if (!rc) gui.tidTip('NET_UNSTABLE');
    this.goToMine();
  }

  goToMine(): void {
    this.status = ETreeStatus.SELF;
    this.emit(Events.HOME);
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
    const sum = (counts: (number | undefined)[]) => counts.reduce<number>((total, count) => total + (count ?? 0), 0);
    const busy =
      sum(this.pullInfo.map(({ self, endAt = 0 }) => (endAt > now ? self?.count : 0))) +
      sum(this.plunderInfo.map(({ pull }) => pull?.target?.count)) +
      sum(this.otherSquirrelTsArr.map(([endAt, count]) => (endAt > now ? count : 0)));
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

  // --- Search, log and purchases

  /** Seconds until other neighbours can be searched. */
  get searchWait(): number {
    return this.getLastTime(this.data.searchRefreshTs ?? 0);
  }

  /** The player has read his log. */
  markLogRead(): void {
    gd.user.set(LOCALSTORAGE_KEYS.VEINS_LOG_READ, gd.sysTs);
    redPointMgr.refresh(VeinDot.LOG);
  }
  get hasNewLog(): boolean {
    const seen = gd.user.get<number>(LOCALSTORAGE_KEYS.VEINS_LOG_READ, 0);
    return this.logs.some(({ id, params }) => id === ELogId.LOG_SHANG_GU_LING_MAI_PLUNDER && timeOf(params) > seen);
  }

  get giftItems(): readonly GiftItem[] {
    return (this.gifts ??= rowsOf(EXlsName.SHANG_GU_LING_MAI_GIFT)
      .map(({ id, pay, txtDesc, colour, openDay, sort }) => ({
        id,
        payID: pay,
        openDay: Number(openDay),
        sort,
        title: getTxt(EXlsName.TXT_DESC, txtDesc),
        titleBgIdx: colour - 1,
        items: goodsOf(rechargeRow(pay)?.reward),
        money: rechargeRow(pay)?.money ?? 0,
      }))
      .sort((a, b) => (a.sort && b.sort ? a.sort - b.sort : a.id - b.id)));
  }
  get freeGifts(): GiftItem[] {
    return this.giftItems.filter(({ money }) => !money);
  }

  /** How often a pack can still be bought. */
  giftsLeft(payID: number): number {
    return Math.max(0, (rechargeRow(payID)?.limit ?? 0) - chongZhiMgr.getRecordInfoByPayId(payID).num);
  }

  /** Whether the free part of the storehouse is full. */
  get refreshRedPoint3(): boolean {
    const { id, jf = 0 } = chongZhiMgr.rechargeData.mountainRecharge ?? {};
    const tier = storeTier(id);
    return !!tier && !rechargeRow(tier.pay)?.money && jf >= tier.endPace;
  }

  /** Whether there is an unguarded tree, and a squirrel that is fresh enough for it. */
  get canSend(): boolean {
    const isFree = ({ id, idx = 0 }: MountainTree) =>
      !this.getSquirrelCount(idx, ETreeStatus.SELF) && (treeRow(id)?.tired ?? Infinity) <= this.tiredLeft;
    return this.squirrelUnusedNum > 0 && this.mountainTree.some(isFree);
  }

  // --- State

  private take({ squirrelNum, tired = 0, trees = [], pull = [], plunder = [] }: Partial<MountainData>): void {
    if (squirrelNum) this.squirrelNum = squirrelNum;
    this.tired = tired;
    this.mountainTree = trees;
    this.pullInfo = pull;
    this.plunderInfo = plunder;
    this.updateState();
  }

  private askIfOpen(): void {
    if (uiLink.checkLink(VEINS_LINK)) this.askAgain();
  }

  private noteOwnSquirrels(owner: string): void {
    if (this.plunderInfo.some(({ pull }) => pull?.selfUserInfo?.uid === owner)) return;
    for (const { endAt = 0, target } of this.pullOtherInfo) {
      if (target?.uid !== userMgr.uid) continue;
      const others = this.otherSquirrelTsArr.filter(([, , uid]) => uid !== owner);
      this.otherSquirrelTsArr = [...others, [endAt, target.count ?? 0, owner]];
    }
  }

  private updateState(): void {
    const { dongTianState: before, squirrelUnusedNum: free } = this;
    if (free && this.tiredLeft) this.dongTianState = EDongTianState.Available;
    else this.dongTianState = free ? EDongTianState.Tired : EDongTianState.Doing;
    this.askLater(this.nextNewsTs());
    redPointMgr.refresh(VeinDot.COUNT);
    if (this.dongTianState !== before) this.emit(Events.STATE_CHANGE);
  }

  /** When one of the player's pulls ends, a tree grows, or robbers bring one away from him; 0 for never. */
  private nextNewsTs(): number {
    const losses = this.pullInfo.filter(({ self, endAt = 0 }) => !self && endAt > gd.sysTs);
    const times = [this.getLastTimeByStatus(ETreeStatus.SELF), ...losses.map(({ endAt = 0 }) => endAt + AFTER_DUE)];
    return Math.min(...times.filter(Boolean), Infinity);
  }

  /** Asks when something has ended, so that the state is right even if the player never opens the mountain. */
  private askLater(ts: number): void {
    this.timer?.stop();
    if (!Number.isFinite(ts)) return;
    this.timer = Timer.to(ts)
      .then(() => {
        if (gui.checkLayer('lyDTResources')) this.askLater(gd.sysTs + LOOK_AGAIN);
        else this.getInfoReq();
      })
      .start();
  }
}

/** When the event of a log entry happened. */
export const timeOf = (params: unknown): number => Number(Array.isArray(params) ? params[0] : NaN) || 0;

export const dtMgr = new DtManager();

const hasFreeGift = () =>
  uiLink.checkLink(VEINS_LINK) && dtMgr.freeGifts.some(({ payID }) => dtMgr.giftsLeft(payID) > 0);

addRedPointRules({
  [VeinDot.COUNT]: () => dtMgr.canSend,
  [VeinDot.FREE]: hasFreeGift,
  [VeinDot.LOG]: () => dtMgr.hasNewLog,
  [VeinDot.STOREHOUSE]: () => dtMgr.refreshRedPoint3,
});

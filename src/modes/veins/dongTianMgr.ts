import { EMgr, gd, gnet, gui, gxls } from '@/game';
import { assign } from '@/core/data/objects';
import { MINUTE_MS } from '@/core/time/days';
import { Timer } from '@/core/time/timer';
import { userMgr } from '@/player/userMgr';
import { ChongZhiEvent } from '@/recharge/rechargeProto';
import { uiLink } from '@/shell/links/uiLink';
import { watchLinks } from '@/shell/openings/linkTableTriggerMgr';
import { LinkTableEvent } from '@/shell/openings/openingEvents';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { type GiftItem, giftPacks, giftsLeft } from './store/giftPacks';
import { canSend, hasNewLog, isStorehouseFull, VeinDot } from './veinRedPoints';
import { AFTER_DUE, VeinStore } from './veinStore';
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

/** Every answer closes the dialog of a tree, so nothing is requested while the player uses it. */
const LOOK_AGAIN = 5000;

/** Asks for both mountains that the player can see whenever they change, and sends the requests of their screens. */
export class DtManager extends VeinStore {
  private timer: Timer | undefined;

  constructor() {
    super(EMgr.DONGTIAN);
    this.onLoginData((isNew, { mountain }) => this.setData(mountain, isNew));
    this.onPush('mountain', (_route, change) => this.notify(change));
    this.followReplies();
    // The squirrels are fresh again after midnight.
    this.on([ChongZhiEvent.REFRESH_H24], () => this.askIfOpen());
    watchLinks(VEINS_LINK);
    this.on(LinkTableEvent.TRIGGER, (links) => void (links.includes(VEINS_LINK) && this.getInfoReq()));
    this.on(ChongZhiEvent.REFRESH_RECORDINFO, () => redPointMgr.refresh(VeinDot.FREE));
    this.on(ChongZhiEvent.STORE_HOUSE_NOTIFY, () => redPointMgr.refresh(VeinDot.STOREHOUSE));
  }

  // --- The login and pushes

  /**
   * Runs at each login; `record` is absent while the mountain is closed to the player. After a lost connection, what has
   * been won still waits to be shown.
   */
  setData(record: Partial<MountainData> | undefined, isNew: boolean): void {
    this.timer?.stop();
    if (isNew) this.reset();
    if (!record) return;
    this.state.ad = record.ad;
    this.take(record);
    // After a reconnection the open screen shows what was missed. The log also comes with that reply.
    this.askWhenFree();
  }

  /** The player has another squirrel, or somebody has changed a pull in which he takes part. */
  notify({ squirrelNum }: Partial<MountainData>): void {
    if (squirrelNum) {
      this.state.squirrelNum = squirrelNum;
      this.updateState();
    } else if (uiLink.checkLink(VEINS_LINK)) this.askWhenFree();
  }

  private take({
    squirrelNum = this.squirrelNum,
    tired = 0,
    trees = [],
    pull = [],
    plunder = [],
  }: Partial<MountainData>): void {
    assign(this.state, { squirrelNum, tired, trees, pulls: pull, plunders: plunder, strays: [] });
    this.updateState();
  }

  // --- Replies

  private followReplies(): void {
    this.onSuccess(Proto.GETINFO, ({ data, body }) => {
      const { rewards = [], logs = [], ...mountain } = data;
      this.state.logs = logs;
      this.take(mountain);
      const isShown = !!gui.getLayer('lyDTMainFD');
      if (!isShown) this.state.rewards = [...this.rewards, ...rewards];
      this.emit(Events.GETINFO, { reward: rewards });
      if (isShown) this.state.rewards = [];
      if (body.forRefresh) this.sendRefresh(false);
    });
    this.onSuccess(Proto.BUY, () => {
      gui.tidTip('DONGTIAN_5');
      this.emit(Events.REFRESH_HS_NUM);
    });
    this.onSuccess(Proto.GET_LISTS, ({ data: { friend, enemy }, body }) => {
      const { interval = 0 } = gxls.getter.getMountainParam();
      if (body.isForced) this.state.searchRefreshTs = gd.sysTs + interval * MINUTE_MS;
      const { state } = this;
      state.friends = friend?.length ? friend : (state.friends ?? []);
      state.enemies = enemy?.length ? enemy : (state.enemies ?? []);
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
      const { uid } = this.state.visited;
      if (body.uid !== uid) return;
      const { userInfo: owner = null, trees = [], pull: pulls = [] } = info;
      this.state.visited = { uid, owner, trees, pulls };
      this.noteStrays();
      this.emit(Events.OTHER);
    });
    this.onSuccess(Proto.REFRESH, ({ data: { trees = [] }, body }) => {
      if (body.ad && this.state.ad?.count !== undefined) this.state.ad.count++;
      this.state.trees = trees;
      this.updateState();
      this.emit(Events.GETINFO);
    });
  }

  private noteStrays(): void {
    const { visited, plunders, strays } = this.state;
    const pull = visited.pulls.findLast(({ target }) => target?.uid === userMgr.uid);
    if (!pull || plunders.some((known) => known.pull?.selfUserInfo?.uid === visited.uid)) return;
    const stray = { endAt: pull.endAt ?? 0, count: pull.target?.count ?? 0, owner: visited.uid };
    this.state.strays = [...strays.filter(({ owner }) => owner !== visited.uid), stray];
  }

  // --- When to ask again

  /** Asks as soon as the dialog of a tree is closed. */
  private askWhenFree(): void {
    if (gui.checkLayer('lyDTResources')) this.askLater(gd.sysTs + LOOK_AGAIN);
    else this.askAgain();
  }

  private askIfOpen(): void {
    if (uiLink.checkLink(VEINS_LINK)) this.askAgain();
  }

  private updateState(): void {
    const { dongTianState: before, squirrelUnusedNum: free } = this;
    if (free && this.tiredLeft) this.state.summary = EDongTianState.Available;
    else this.state.summary = free ? EDongTianState.Tired : EDongTianState.Doing;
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
      .then(() => this.askWhenFree())
      .start();
  }

  // --- Requests

  /**
   * Asks for the own mountain. With `forRefresh` the trees are then replaced, which costs something. It is no query,
   * because the first answer after a won pull also brings the goods.
   */
  getInfoReq(forRefresh = false): void {
    gnet.requestInTurn(Proto.GETINFO, { forRefresh });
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

  /** Looks for neighbours and robbers; with `isForced` for other neighbours. The server counts the latter. */
  getListsReq(isForced = false): void {
    if (isForced) gnet.send(Proto.GET_LISTS, { isForced });
    else gnet.query(Proto.GET_LISTS, { isForced });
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
    const { uid } = this.state.visited;
    if (uid) gnet.query(Proto.GET_ONE_INFO, { uid });
  }

  sendRefresh(ad: boolean): void {
    gnet.send(Proto.REFRESH, { ad });
  }

  goToOther(uid: string): void {
    this.status = ETreeStatus.PLUNDER;
    if (uid !== this.state.visited.uid) this.state.visited = { uid, owner: null, trees: [], pulls: [] };
    gnet.requestInTurn(Proto.GET_ONE_INFO, { uid }).onEnd(
      () => {},
      (rc) => this.turnBack(uid, rc),
    );
    this.emit(Events.GO);
  }

  /** The mountain hasn't shown itself, so the player returns to his own. The reason for a refusal is on the screen. */
  private turnBack(uid: string, rc: number | undefined): void {
    if (uid !== this.state.visited.uid || this.status !== ETreeStatus.PLUNDER || this.otherUserInfo) return;
    if (!rc) gui.tidTip('NET_UNSTABLE');
    this.goToMine();
  }

  goToMine(): void {
    this.status = ETreeStatus.SELF;
    this.emit(Events.HOME);
  }

  // --- Packs

  get giftItems(): GiftItem[] {
    return giftPacks();
  }
  get freeGifts(): GiftItem[] {
    return this.giftItems.filter(({ money }) => !money);
  }

  get refreshRedPoint3(): boolean {
    return isStorehouseFull();
  }
}

export const dtMgr = new DtManager();

addRedPointRules({
  [VeinDot.COUNT]: () => canSend(dtMgr),
  [VeinDot.FREE]: () => uiLink.checkLink(VEINS_LINK) && dtMgr.freeGifts.some(({ payID }) => giftsLeft(payID) > 0),
  [VeinDot.LOG]: () => hasNewLog(dtMgr),
  [VeinDot.STOREHOUSE]: () => dtMgr.refreshRedPoint3,
});

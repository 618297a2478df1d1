import {
  EMgr,
  EXlsName,
  gd,
  gmgr,
  gnet,
  gxls,
  hasEnoughSpends,
  IManager,
  rowsOf,
  showRewardsByLY,
  showRewardsByTips,
} from '@/game';
import { activityCards } from '@/activities/hub/activityCards';
import { nextTurnDay } from '@/activities/tables/activityTurns';
import { EShopId } from '@/core/constants/shops';
import { LOCALSTORAGE_KEYS } from '@/core/constants/storageKeys';
import { mixins } from '@/core/data/objects';
import { moreUnitsTs } from '@/core/time/regeneration';
import { Timer } from '@/core/time/timer';
import type { Span } from '@/core/time/timeSpans';
import { ShangHuiEvent } from '@/items/shop/shopTypes';
import { ChongZhiEvent } from '@/recharge/rechargeProto';
import { openDayRules } from '@/shell/links/openDays';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { serverOpenTs } from '@/shell/time/serverOpening';
import { ETaskType } from '@/social/tasks/taskTypes';
import { HUNT, HuntDot } from './huntDots';
import { HUNT_TURNS, huntParam, huntShopLinks, keyGrowth } from './huntRules';
import { CangBaoProto } from './huntProto';
import type { HuntBox, HuntRecord } from './huntTypes';

declare module '@/core/registry' {
  interface Managers {
    danXueXunBao: DanXueXunBaoManager;
  }
}

const HUB_CARD = 109;

/** Keeps the player's record of the hunt for boxes, which the server alone changes. */
export class DanXueXunBaoManager extends IManager {
  private record: HuntRecord = {};
  private readonly boxMap = new Map<number, HuntBox>();
  /** The reset status before the latest push. */
  private oldIsReset = false;
  private timer: Timer | undefined;

  constructor() {
    super(EMgr.DAN_XUE_XUN_BAO);
    this.follow(CangBaoProto, {
      OPEN_BOX({ data: { reward } }) {
        redPointMgr.refresh([HuntDot.KEY, HuntDot.EXCHANGE]);
        // The great box closes a map, so its goods get a window of their own.
        if (this.isReset && !this.oldIsReset) showRewardsByLY(reward);
        else if (reward?.length) showRewardsByTips(reward);
        if (this.markPeriod(LOCALSTORAGE_KEYS.DAN_XUE_XUN_BAO_BOX_KEY)) redPointMgr.refresh(HuntDot.KEY);
      },
    });
    this.on(ShangHuiEvent.BUY, ({ body }) => {
      const isOwn = body.shopId === this.shopId;
      if (isOwn && this.markPeriod(LOCALSTORAGE_KEYS.DAN_XUE_XUN_BAO_EXCHANGE)) redPointMgr.refresh(HuntDot.EXCHANGE);
    });
    this.on(ChongZhiEvent.REFRESH_RECORDINFO, () => redPointMgr.refresh(HuntDot.FREE));
  }

  // --- Server data

  setData(record: HuntRecord): void {
    this.record = record;
    this.oldIsReset = this.isReset;
    if (record.boxes) this.setBoxes(record.boxes);
    this.awaitLastKey();
  }

  notify(_route: string, change: HuntRecord): void {
    if (change.boxes) this.setBoxes(change.boxes);
    this.oldIsReset = this.isReset;
    mixins(change, this.record);
    this.awaitLastKey();
  }

  /** Asks for the keys once no more grow back, so that the dot reminds the player of them. */
  private awaitLastKey(): void {
    this.timer?.stop();
    if (!this.keyRefreshTs) return;
    const growth = keyGrowth();
    this.timer = Timer.to(moreUnitsTs(growth.limit - this.keyNum, this.keyRefreshTs, growth) + 1000)
      .then(() => void (this.isRunning && this.sendRefreshKeys()))
      .start();
  }

  private setBoxes(boxes: readonly HuntBox[]): void {
    this.boxMap.clear();
    for (const box of boxes) if (box.id) this.boxMap.set(box.id, box);
  }

  // --- Queries

  get boxes(): ReadonlyMap<number, HuntBox> {
    return this.boxMap;
  }
  getBoxById(id: number): HuntBox | undefined {
    return this.boxMap.get(id);
  }
  /** The boxes that are still closed. */
  get curBoxs(): HuntBox[] {
    return (this.record.boxes ?? []).filter(({ id }) => id && !this.boxReceivedIds.includes(id));
  }
  get boxReceivedIds(): readonly number[] {
    return this.record.receivedIds ?? [];
  }
  get keyNum(): number {
    return this.record.keys ?? 0;
  }
  get keyRefreshTs(): number {
    return this.record.keysRefreshTs ?? 0;
  }
  get locationId(): number {
    return this.record.location ?? 1;
  }
  get mapId(): number {
    return this.record.mapId ?? 0;
  }
  get openBoxCount(): number {
    return this.record.openBoxCount ?? 0;
  }
  get isReset(): boolean {
    return !!this.record.resetStatus;
  }
  get periods(): number {
    return this.record.periods ?? 1;
  }
  get time(): Partial<Span> {
    return { startTs: this.record.startTs, endTs: this.record.endTs };
  }
  get endTs(): number {
    return this.record.endTs ?? 0;
  }
  get isRunning(): boolean {
    return (this.record.startTs ?? Infinity) <= gd.sysTs && gd.sysTs < this.endTs;
  }
  /** The shop that is open in this hunt. */
  get shopId(): EShopId {
    return this.periods % 2 ? EShopId.DXXB1 : EShopId.DXXB2;
  }

  /** Remembers that the player has done something in this hunt. Returns whether it is news. */
  private markPeriod(key: LOCALSTORAGE_KEYS): boolean {
    if (gd.user.get(key, 0) === this.endTs) return false;
    gd.user.set(key, this.endTs);
    return true;
  }
  private isMarked(key: LOCALSTORAGE_KEYS): boolean {
    return !!this.endTs && gd.user.get(key, 0) === this.endTs;
  }

  /** Whether to remind the player of his keys: until he has opened a box in this hunt, and whenever no more grow back. */
  get hasIdleKeys(): boolean {
    if (!this.isRunning || !this.keyNum || !this.curBoxs.length) return false;
    return !this.isMarked(LOCALSTORAGE_KEYS.DAN_XUE_XUN_BAO_BOX_KEY) || this.keyNum >= huntParam('dxxbBoxKeyLimit');
  }

  /** Until the player has bought something from the trader in this hunt. */
  get isNewToTrade(): boolean {
    return this.isRunning && !this.isMarked(LOCALSTORAGE_KEYS.DAN_XUE_XUN_BAO_EXCHANGE);
  }

  get canExchange(): boolean {
    if (!this.isNewToTrade) return false;
    const { items = [] } = gmgr.get(EMgr.SHANG_HUI).getShop(this.shopId);
    return items.some((id) => {
      const good = gxls.getter.getByIdAndName(EXlsName.SHOP_ITEMS, id);
      return !!good && hasEnoughSpends(good.price ?? [], false);
    });
  }

  /** Whether a free pack waits at the cave's mouth. */
  get hasFreeKeys(): boolean {
    const packs = huntParam('dxxbGiftRecharge').map(([pay]) => gxls.getter.getByIdAndName(EXlsName.RECHARGE, pay));
    return this.isRunning && packs.some((row) => !!row && !row.money && !row.xianYu && this.canBuy(row.id));
  }
  private canBuy(pay: number): boolean {
    return gmgr.get(EMgr.CHONG_ZHI).checkLimit(pay);
  }

  // --- Requests

  sendOpenBox(id: number, isUseKey: boolean) {
    return gnet.request(CangBaoProto.OPEN_BOX, { id, isUseKey });
  }
  sendRefreshKeys() {
    return gnet.request(CangBaoProto.REFRESH_KEYS, {});
  }
  sendResetBox() {
    return gnet.request(CangBaoProto.RESET_BOX, {});
  }
  sendSaveLocation(id: number) {
    return gnet.request(CangBaoProto.SAVE_LOCATION, { id });
  }
}

export const DanXueXunBaoMgr = new DanXueXunBaoManager();

addRedPointRules({
  [HuntDot.KEY]: () => DanXueXunBaoMgr.hasIdleKeys,
  [HuntDot.EXCHANGE]: () => DanXueXunBaoMgr.canExchange,
  [HuntDot.FREE]: () => DanXueXunBaoMgr.hasFreeKeys,
  [HuntDot.TASK]: () => DanXueXunBaoMgr.isRunning && gmgr.get(EMgr.REN_WU).getRWItemsNum(ETaskType.DXXB) > 0,
});

// The trader comes with other goods each time.
openDayRules.push(({ id }) => {
  const row = huntShopLinks.includes(id) && rowsOf('activityTurns').find((turn) => turn.id === HUNT_TURNS);
  return row ? nextTurnDay(row, gd.sysTs, serverOpenTs(), huntShopLinks.indexOf(id) + 1) : 0;
});

activityCards[HUB_CARD] = {
  isShown: () => DanXueXunBaoMgr.isRunning,
  endTs: () => DanXueXunBaoMgr.endTs,
  hasDot: () => redPointMgr.getIsShow(HUNT),
};

import { EMgr, EXlsName, gmgr, gxls } from '@/game';
import type { GoodsItem } from '@/config/accessors/goodsAccessor';
import type { ResponseOf } from '@/core/events/reply';
import { ETaskType } from '@/social/tasks/taskTypes';
import { IActivityOperator } from '../activityOperator';
import type { ActivityProto } from '../activityProto';
import {
  type Blessing,
  type Claims,
  type ConditionGift,
  type EBlessingType,
  type ElementDraw,
  ESXSLTaskType,
  KFCB_PARTS,
  type KfcbParts,
  type NormalActivityData,
  type SyxsData,
  type TaskLine,
  type Tracks,
  withIds,
} from './normalData';
import { EXCHANGE_LINES } from './taskLines';

const SXSL_CYCLES: Record<number, 'daily' | 'weekly' | 'monthly'> = {
  [ESXSLTaskType.DAILY]: 'daily',
  [ESXSLTaskType.WEEKLY]: 'weekly',
  [ESXSLTaskType.MONTHLY]: 'monthly',
};

/** The state of the small offers, which only their queries bring. A number is -1 until then. */
class Offers {
  discountShopInfo: ResponseOf<typeof ActivityProto.GET_DISCOUNTSHOP_INFO> = {};
  mianFeiCostNum = -1;
  dailyDealStatus = -1;
}

const drawOf = (kept?: Partial<ElementDraw>): ElementDraw => ({
  round: 0,
  wind: [],
  fire: [],
  water: [],
  soil: [],
  ...kept,
});

function addClaim(record: Claims | undefined, id: number): void {
  if (record) record.receivedIds = withIds(record.receivedIds, [id]);
}

/** The kept records of the normal activities and the queries on them. `ActivityNormal` keeps them up to date. */
export class NormalRecords extends IActivityOperator {
  /** The recharge id of the daily discount pack. */
  readonly disPayId = 4402;
  offers = new Offers();

  protected _data: NormalActivityData | undefined;

  clear(): void {
    this._data = undefined;
    this.offers = new Offers();
  }

  /** The live record; it is empty until the login data has arrived. */
  get data(): Readonly<NormalActivityData> {
    return this._data ?? {};
  }

  get battle() {
    return this.data.guildBattle;
  }
  sevenLogin(): { day: number; receivedIds: number[] } {
    return { day: 0, receivedIds: [], ...this.data.sevenLogin };
  }
  onlineReward(): { receivedIds: number[] } {
    return { receivedIds: [], ...this.data.onlineReward };
  }
  crazyDraw(): ElementDraw {
    return drawOf(this.data.crazyDraw);
  }
  limitDraw(): ElementDraw {
    return drawOf(this.data.limitDraw);
  }
  getQMSYData(): Required<Tracks> & { endTs: number } {
    return { endTs: 0, payed: false, freeIds: [], payedIds: [], ...this.data.qmsy };
  }
  getLunHuiDian() {
    return this.data.lunHuiDian;
  }
  getYunShi() {
    return this.data.yunShi;
  }
  getDrawXiRang() {
    return this.data.drawXiRang;
  }
  getServerGift() {
    return this.data.serverGift;
  }
  getBlessingDataByType(type: EBlessingType): Blessing | undefined {
    return this.data.starPray?.[type];
  }
  getConditionGift(): ConditionGift[] {
    return this.data.conditionGift?.conditionGiftInfos ?? [];
  }
  /** When the first of the offers expires; 0 without any. */
  getConditionGiftNextTs(): { nextTs: number } {
    const times = this.getConditionGift().map(({ refreshTs = 0 }) => refreshTs);
    return { nextTs: times.length ? Math.min(...times) : 0 };
  }
  /** 0 while today's discount on the pack `disPayId` is unused. */
  getDailyDealStatus(): number {
    return this.offers.dailyDealStatus;
  }
  getMianFeiCostNum(): number {
    return this.offers.mianFeiCostNum;
  }

  // --- The monthly trial

  getSXSLData() {
    return this.data.sxsl;
  }
  getSXSLTaskByType(cycle: ESXSLTaskType): TaskLine {
    return this.data.sxsl?.[SXSL_CYCLES[cycle]] ?? {};
  }

  setSXSLReceiveIds(ids: readonly number[]): void {
    const { sxsl } = this.data;
    for (const id of ids) {
      const row = gxls.getter.getByIdAndName(EXlsName.SXSL_TASK, id);
      if (row) addClaim(sxsl?.[SXSL_CYCLES[row.taskType]], id);
    }
    if (sxsl && ids.length) gmgr.get(EMgr.REN_WU)?.updateReceiveIds(ETaskType.SXSL, sxsl);
  }

  // --- The boss event and its turntable

  getSYXSData(): SyxsData {
    const none = { endTs: 0, fightTs: 0, maxHarm: 0, dailyMaxHarm: 0, isClaim: false };
    return { ...none, receivedIds: [], claimReceivedIds: [], gift: [], ...this.data.syxs };
  }
  getTurnTableData() {
    return { endTs: 0, num: 0, receivedIds: [], ...this.data.turntable };
  }
  /** The cost of the turntable's next draw after `num` draws; an amount of 0 means free. */
  getSpendDataByNum(num: number): GoodsItem {
    return gxls.getter.getTurntableSpend(num)[0] ?? { id: 0, num: 0 };
  }

  // --- The limited exchange

  setXSDHReceiveIds(id: number, taskType: unknown = gxls.getter.getByIdAndName(EXlsName.TASK_TABLE, id)?.type): void {
    const found = EXCHANGE_LINES.find((each) => each.taskType === taskType);
    const record = found && this.data.xshd?.[found.line];
    if (!record) return;
    addClaim(record, id);
    gmgr.get(EMgr.REN_WU)?.updateReceiveIds(found.taskType, record);
  }

  // --- The new-server ranking

  /** The kind that runs, its times, and how many of each limited gift the server has given out. */
  getkfcbInfo() {
    return { ...gmgr.get(EMgr.ACTIVITY).getKFCBRotateInfo(), records: this.data.kfcb?.records ?? [] };
  }
  getXFCBRankData(): KfcbParts {
    return Object.fromEntries(KFCB_PARTS.map((part) => [part, this.data.kfcb?.[part] ?? {}])) as KfcbParts;
  }
  getCurKFCBActivity(): { num: number; receivedIds: number[] } {
    return { num: 0, receivedIds: [], ...this.currentKfcbPart };
  }
  setXFCBReceives(id: number): void {
    addClaim(this.currentKfcbPart, id);
  }
  private get currentKfcbPart() {
    const part = KFCB_PARTS[this.getkfcbInfo().id - 1];
    return part && this.data.kfcb?.[part];
  }
  getXFCBStarData(): { cardId: number; star: number } {
    return { cardId: 0, star: 0, ...this.data.kfcb?.star };
  }
}

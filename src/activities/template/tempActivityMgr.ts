import { EMgr, gd, gnet, type Goods, goodsOf, gui, IManager, type PendingRequest, showReward } from '@/game';
import type { PointCell } from '@/config/lookups/pointText';
import type { ETemplateActivity } from '@/core/constants/activities';
import type { EDrawSpendType } from '@/core/constants/goods';
import { clone, mixins } from '@/core/data/objects';
import type { RequestOf } from '@/core/events/reply';
import { Timer } from '@/core/time/timer';
import { sequenceLayerMgr, SequenceLayerType } from '@/shell/popUps/sequenceLayerMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { rechargeRow } from '@/recharge/rechargeRules';
import type { ActivityData } from '../activityTypes';
import type { TemplatePointTaskRow } from '../tables/activityRows';
import './artifacts/artifactDots';
import './packs/packDots';
import './ceremony/ceremonyActivity';
import { TemplateActivityEvent } from './templateEvents';
import { TemplateActivityItem } from './templateItem';
import { type TemplateJoin, templateJoins } from './templateJoins';
import { ShenKaActivityProto, ShenQiActivityProto, TemplateActivityProto } from './templateProto';
import { activityTypeOfRow, contentsOf, getTemplateSub, partRow, pointTasksIn, pointValueIn } from './templateRules';
import type { TemplateActivityInfo, TemplateData, TemplateParts } from './templateTypes';

declare module '@/core/registry' {
  interface Managers {
    templateActivity: TemplateActivityManager;
  }
}

/** A pack of an activity, with what is left of its limit. */
export interface TemplatePack {
  id: number;
  limitType: number;
  limit: number;
  count: number;
  num: number;
  money: number;
  reward: readonly Goods[];
  xianYu?: Goods[];
}

type Proto = typeof TemplateActivityProto;

const typeOf = ({ activityType, activityId }: TemplateActivityInfo) => activityType ?? activityTypeOfRow(activityId);

/** What belongs to the player's character. Another one begins with a fresh state. */
const fresh = () => ({
  hasInit: false,
  infos: [] as TemplateActivityInfo[],
  items: new Map<number, TemplateActivityItem>(),
  /** The ids of the running activities. */
  running: new Map<ETemplateActivity, number>(),
  /** The timers that close the screens of activities at their end. */
  closing: new Map<ETemplateActivity, Timer>(),
  /** The activities whose login window has been considered. */
  announced: new Set<ETemplateActivity>(),
});

/** The records of the running template activities. Each activity adds what concerns it alone with `joinTemplate`. */
export class TemplateActivityManager extends IManager {
  private state = fresh();

  constructor() {
    super(EMgr.TEMPLATEACTIVITY);
    this.onLoginData(this.open);
    this.onPush('activity', this.notify);
    this.onPush('refreshActivity', (route, { template }) => template && this.setData(route, template));
    const { XINYUAN_DRAW, ...others } = TemplateActivityProto;
    this.follow(others, {
      GETTEMPLATEACTIVITY: ({ route, data }) => {
        this.setData(route, data);
        if (this.state.hasInit) return;
        this.state.hasInit = true;
        this.emit(TemplateActivityEvent.BEREADY);
      },
      LOTTERY: showReward,
      RECEIVEDPOINTTASK: showReward,
      BUYSHOPITEM: showReward,
      RECEIVEFREEREWARD: showReward,
    });
    // The wish pages reveal their own prizes.
    this.onSuccess(XINYUAN_DRAW, ({ data }) => this.emit(TemplateActivityEvent.XINYUAN_DRAW, data.reward ?? []));
    this.follow(ShenKaActivityProto, { RECEIVE_CHAPTER_BOX: showReward });
    this.follow(ShenQiActivityProto, { SIGN: showReward, RECEIVE_POINT_TASK: showReward });
  }

  // --- Server data

  open(reset: boolean): void {
    if (reset) {
      for (const timer of this.state.closing.values()) timer.stop();
      this.state = fresh();
    }
    gnet.query(TemplateActivityProto.GETTEMPLATEACTIVITY, {});
  }

  /** Installs all running activities: at login and at midnight. */
  setData(_route: string, { infos: sent }: TemplateData): void {
    if (!sent) return;
    const isKept = (info: TemplateActivityInfo) =>
      !sent.some(({ activityId }) => activityId === info.activityId) && this.joinsOf(info).some((join) => join.isKept);
    const infos = [...sent, ...this.state.infos.filter(isKept)];
    const gone = [...this.state.running.values()].filter((id) => !infos.some(({ activityId }) => activityId === id));
    const known = new Set(this.state.infos.map(({ activityId }) => activityId));
    this.state.infos = infos;
    this.state.running.clear();
    for (const info of infos) this.register(info);
    for (const info of infos) {
      this.refreshDots(info);
      if (!known.has(info.activityId)) this.tell(info, 'onArrival');
    }
    const ids = [...infos.map(({ activityId }) => activityId), ...gone];
    this.emit(TemplateActivityEvent.CHANGE, ids);
    this.emit(TemplateActivityEvent.CHANGE_INFO, { ids });
    this.offerPopUps();
    this.planClosing();
  }

  /** Merges a push of changed parts. */
  notify(_route: string, { template }: ActivityData): void {
    if (!template?.infos) return;
    const retimed: number[] = [];
    for (const change of template.infos) {
      const { activityId, endTs } = change;
      const stored = this.state.infos.find((info) => info.activityId === activityId);
      if (endTs && endTs !== stored?.endTs) retimed.push(activityId);
      if (stored) {
        this.tell(change, 'beforeChange');
        mixins(clone(change), stored);
      } else this.state.infos.push(clone(change));
      this.register(stored ?? this.state.infos.at(-1)!);
      this.tell(change, stored ? 'onChange' : 'onArrival');
      this.refreshDots(change);
    }
    if (retimed.length) this.emit(TemplateActivityEvent.CHANGE, retimed);
    this.emit(TemplateActivityEvent.CHANGE_INFO, { ids: template.infos.map(({ activityId }) => activityId) });
    this.planClosing();
  }

  /** Called by the main scene once a second. */
  refresh1S(): void {
    const due = [...this.state.items].filter(([, { refreshTs }]) => refreshTs > 0 && refreshTs <= gd.sysTs);
    const changed = due.filter(([, item]) => item.refresh()).map(([id]) => id);
    if (changed.length) this.emit(TemplateActivityEvent.CHANGE, changed);
  }

  private register(info: TemplateActivityInfo): void {
    const type = typeOf(info);
    if (type) this.state.running.set(type, info.activityId);
    const item = this.state.items.get(info.activityId);
    if (!item) this.state.items.set(info.activityId, new TemplateActivityItem(info));
    else {
      item.data = info;
      item.refresh();
    }
  }

  private joinsOf = (info: TemplateActivityInfo): TemplateJoin[] =>
    templateJoins.filter(({ type }) => type === typeOf(info));

  private tell(change: TemplateActivityInfo, step: 'beforeChange' | 'onChange' | 'onArrival'): void {
    for (const join of this.joinsOf(change)) join[step]?.(change);
  }

  private refreshDots(change: TemplateParts & TemplateActivityInfo): void {
    for (const { dots = [] } of this.joinsOf(change))
      for (const [members, ...names] of dots) if (members.some((member) => change[member])) redPointMgr.refresh(names);
  }

  private offerPopUps(): void {
    if (!sequenceLayerMgr.loginCheckValid()) return;
    for (const { type, popUp } of templateJoins) {
      if (!popUp || this.state.announced.has(type) || !this.state.running.has(type)) continue;
      this.state.announced.add(type);
      const { layerName, priority } = popUp;
      if (popUp.isDue()) sequenceLayerMgr.add({ layerName, priority, popType: SequenceLayerType.Login });
    }
  }

  private planClosing(): void {
    for (const { type, layers } of templateJoins) {
      const { endTs = 0 } = this.getInfoByType(type);
      if (!layers || endTs <= gd.sysTs) continue;
      this.state.closing.get(type)?.stop();
      const close = () => {
        const open = layers.filter((layer) => gui.getLayer(layer));
        for (const layer of open) gui.closeLayer(layer);
        if (open.length) gui.tidTip('sameless_178');
      };
      this.state.closing.set(type, Timer.to(endTs).then(close).start());
    }
  }

  // --- Queries

  /** Whether the list of activities has arrived. */
  get hasInit(): boolean {
    return this.state.hasInit;
  }

  get(id: number): TemplateActivityItem | undefined {
    return this.state.items.get(id);
  }

  /** The id of the running activity of that type; 0 if none runs. */
  getActivityIdByType(type: ETemplateActivity): number {
    return this.state.running.get(type) ?? 0;
  }

  /** The activity's record itself; one without parts if it doesn't run. */
  getActivityInfoByActivityId(id: number): TemplateActivityInfo {
    return this.state.infos.find(({ activityId }) => activityId === id) ?? { activityId: 0 };
  }

  getInfoByType(type: ETemplateActivity): TemplateActivityInfo {
    return this.getActivityInfoByActivityId(this.getActivityIdByType(type));
  }

  /** The running activity of a type and its part that a screen shows; 0 for what there isn't. */
  getActivityIdsByName(type: ETemplateActivity, name: string): { activityId: number; subId: number } {
    const activityId = this.getActivityIdByType(type);
    return { activityId, subId: getTemplateSub(activityId)[name] ?? 0 };
  }

  /** Whether the activity runs now; at `endTs` it is over. */
  isRunning(type: ETemplateActivity): boolean {
    const { startTs = 0, endTs = 0 } = this.getInfoByType(type);
    return startTs <= gd.sysTs && gd.sysTs < endTs;
  }

  getReceivedIdsPointTask(id: number): number[] {
    return this.getActivityInfoByActivityId(id).pointTask?.receivedIds ?? [];
  }

  getReceivedIdsAutoPointTask(id: number): number[] {
    return this.getActivityInfoByActivityId(id).autoPointTask?.receivedIds ?? [];
  }

  getPointTaskProgress(id: number, point: PointCell): number {
    return pointValueIn(this.getActivityInfoByActivityId(id), point);
  }

  /** The tasks of a part, in the order of the table. */
  getPointTaskList(_id: number, subId: number): TemplatePointTaskRow[] {
    return pointTasksIn(partRow(subId));
  }

  /** The packs of a part with what the player has bought: those on sale by price, then the sold-out ones. */
  getShop(id: number, subId: number): TemplatePack[] {
    const packs = contentsOf(partRow(subId)).flatMap((pack) => {
      const row = rechargeRow(pack);
      if (!row) return [];
      const { num } = this.getRecordInfoByPayId(id, pack);
      const { limitType = 0, limit = 0, money = 0, xianYu } = row;
      return { id: pack, limitType, limit, count: limit - num, num, money, reward: goodsOf(row.reward), xianYu };
    });
    const byPrice = packs.sort((a, b) => a.money - b.money);
    const isSoldOut = ({ limitType, count }: TemplatePack) => limitType > 0 && count <= 0;
    return [...byPrice.filter((pack) => !isSoldOut(pack)), ...byPrice.filter(isSoldOut)];
  }

  /** How often a pack has been bought in this turn. */
  getRecordInfoByPayId(id: number, rechargeId: number): { num: number } {
    const { recharge, rechargeOption } = this.getActivityInfoByActivityId(id);
    return recharge?.record?.[rechargeId] ?? rechargeOption?.record?.[rechargeId] ?? { num: 0 };
  }

  // --- Requests

  getLottery(request: RequestOf<Proto['LOTTERY']>): PendingRequest<Proto['LOTTERY']> {
    return gnet.request(TemplateActivityProto.LOTTERY, request);
  }

  receivedPointTask(request: RequestOf<Proto['RECEIVEDPOINTTASK']>): PendingRequest<Proto['RECEIVEDPOINTTASK']> {
    return gnet.request(TemplateActivityProto.RECEIVEDPOINTTASK, request);
  }

  buyShopItem(request: RequestOf<Proto['BUYSHOPITEM']>): PendingRequest<Proto['BUYSHOPITEM']> {
    return gnet.request(TemplateActivityProto.BUYSHOPITEM, request);
  }

  receiveShopFreeReward(shopId: number): PendingRequest<Proto['RECEIVEFREEREWARD']> {
    return gnet.request(TemplateActivityProto.RECEIVEFREEREWARD, { shopId });
  }

  getLotteryLogs(request: RequestOf<Proto['GETLOTTERYLOGS']>): PendingRequest<Proto['GETLOTTERYLOGS']> {
    return gnet.query(TemplateActivityProto.GETLOTTERYLOGS, request);
  }

  setTemplateXinYuan(activityId: number, itemId: number): PendingRequest<Proto['SET_XINYUAN']> {
    return gnet.request(TemplateActivityProto.SET_XINYUAN, { activityId, itemId });
  }

  xinYuanTemplateDraw(
    activityId: number,
    num: number,
    spendType: EDrawSpendType,
  ): PendingRequest<Proto['XINYUAN_DRAW']> {
    return gnet.request(TemplateActivityProto.XINYUAN_DRAW, { activityId, num, spendType });
  }

  getChapterReward(id: number): PendingRequest<(typeof ShenKaActivityProto)['RECEIVE_CHAPTER_BOX']> {
    return gnet.request(ShenKaActivityProto.RECEIVE_CHAPTER_BOX, { id });
  }

  tryOutCard(uniqueId: string): PendingRequest<(typeof ShenKaActivityProto)['TRYOUT_CARD']> {
    return gnet.request(ShenKaActivityProto.TRYOUT_CARD, { uniqueId });
  }

  doDailyGift(idxArr: number[]): PendingRequest<(typeof ShenKaActivityProto)['DAILYGIFT']> {
    return gnet.request(ShenKaActivityProto.DAILYGIFT, { idxArr });
  }
}

export const tempActivityMgr = new TemplateActivityManager();

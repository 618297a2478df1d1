import {
  EMgr,
  EXlsName,
  gd,
  type Goods,
  gxls,
  IManager,
  isItemsEnough,
  type RewardItem,
  rowsOf,
  showReward,
  showRewardsByLY,
} from '@/game';
import { mixins } from '@/core/data/objects';
import { EUserDataType } from '@/player/userRecord';
import { UserEvent } from '@/player/userEvents';
import { userMgr } from '@/player/userMgr';
import { uiLink } from '@/shell/links/uiLink';
import { LayerUnlockEvent } from '@/shell/openings/openingEvents';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { TimeTriggerEvent } from '@/shell/time/timeTriggerMgr';
import { BagEvent } from '../bag/bagData';
import { afterAnimation } from '../rewards/afterAnimation';
import { recipeOf } from './makeRules';
import './smelting/smeltDetail';
import {
  type CompoundRow,
  ELianDanState,
  EMakeLink,
  EMakeType,
  HAMMER_SECONDS,
  type JadeRecord,
  type JobRecord,
  type MakeData,
  MakeEvent,
  makeKeys,
  MakeProto,
  type RecipeRow,
} from './makeTypes';

declare module '@/core/registry' {
  interface Managers {
    make: MakeManager;
  }
}

/** A recipe that is not unlocked yet. */
export interface LockEntry extends Pick<RecipeRow, 'id' | 'levelUnlock' | 'quality'> {
  item: Goods[];
  isEnough: boolean;
}

const { LIAN_DAN, LIAN_QI } = EMakeType;
const ALCHEMY_DOT = 'lyDFMain_lyMakeMain_lianDan';
const REFINING_DOT = 'lyDFMain_lyMakeMain_lianQi';
const JADE_DOT = 'lyDFMain_lyMakeMain_lianYu';

/** Whether the player holds the pieces and the coins for one compound. */
export const canCompound = ({ needEquip, num, spend = [] }: CompoundRow): boolean =>
  isItemsEnough([[needEquip, num], ...spend]);

type Gains = { data: { reward?: Partial<RewardItem>[]; returnRes?: Partial<RewardItem>[] } };

/** Shows what was made, and the materials that came back. */
const showGains = ({ data: { reward = [], returnRes = [] } }: Gains) => showRewardsByLY([...reward, ...returnRes]);

/** Holds the crafting jobs, recipes and jade points. The screens send the requests; it turns the replies into events. */
export class MakeManager extends IManager {
  /** The state of each kind of crafting; only alchemy has one. */
  readonly makeState = { [LIAN_DAN]: ELianDanState.None };
  private _data: MakeData = {};

  constructor() {
    super(EMgr.MAKE);
    this.onLoginData((_isNew, { make }) => this.setMakeData(make));
    this.onPush('make', this.notify);
    this.follow(MakeProto, {
      RECEIVEMAKE: showGains,
      STOPMAKE: showGains,
      MAKEJADE: showGains,
      MAKEEQUIPMENT: (reply) => afterAnimation(HAMMER_SECONDS, () => showReward(reply)),
      EXCHANGEJADEJIFEN: showReward,
    });
    this.on(BagEvent.BAG_CHANGE, this.onHoldingsChange);
    this.on(UserEvent.USERINFO_CHANGE, (keys) => {
      if (keys.some((key) => key === EUserDataType.LV || gxls.getter.getIdByAttr(key))) this.onHoldingsChange();
    });
    this.on([LayerUnlockEvent.OPEN, LayerUnlockEvent.CLOSE], ({ linkID }) => {
      if (linkID === EMakeLink.ALCHEMY) this.updateState();
    });
  }

  // --- What the server tells

  setMakeData(data: MakeData | null | undefined): void {
    if (!data || typeof data !== 'object') return;
    this._data = data;
    this.makeState[LIAN_DAN] = ELianDanState.None;
    this.armEndTrigger(LIAN_DAN);
    if (uiLink.check(EMakeLink.ALCHEMY)) this.updateState();
  }

  /** Triggers and red dots follow the push, not the reply, so they are right even if the reply is lost. */
  notify(_route: string, push: MakeData): void {
    mixins(push, this._data);
    for (const type of [LIAN_DAN, LIAN_QI]) {
      if (!push[makeKeys[type]]) continue;
      this.armEndTrigger(type);
      this.onJobChange(type);
    }
    if (!push.jade) return;
    redPointMgr.refresh(JADE_DOT);
    this.emit(MakeEvent.REFLASHJADEJIFEN, push.jade);
  }

  private armEndTrigger(type: EMakeType): void {
    const name = type === LIAN_DAN ? 'make-lianDan' : 'make-LianQi';
    const { curTuZhiId, endTs: ts = 0 } = this.getMakeData(type) ?? {};
    if (!curTuZhiId || ts <= gd.sysTs) this.emit(TimeTriggerEvent.TTDELSCHEDULE, name);
    else this.emit(TimeTriggerEvent.TTADDSCHEDULE, { name, ts, cb: () => this.onJobChange(type) });
  }

  private onJobChange(type: EMakeType): void {
    redPointMgr.refresh(type === LIAN_DAN ? ALCHEMY_DOT : REFINING_DOT);
    if (type === LIAN_DAN) this.updateState();
  }

  private onHoldingsChange(): void {
    redPointMgr.refresh([ALCHEMY_DOT, REFINING_DOT]);
    // The daily tips check again whether any pill can be made.
    if (this.makeState[LIAN_DAN] === ELianDanState.Makable) this.updateState();
  }

  private updateState(): void {
    if (!this._data.lianDan) return;
    const { curTuZhiId, endTs = 0 } = this._data.lianDan;
    const { Makable, Making, Finish } = ELianDanState;
    this.makeState[LIAN_DAN] = !curTuZhiId ? Makable : gd.sysTs < endTs ? Making : Finish;
    this.emit(MakeEvent.MAKE_LIAN_DAN_STATE_CHANGE, this.makeState[LIAN_DAN]);
  }

  // --- Queries

  getMakeData(type: EMakeType): JobRecord | undefined {
    return this._data[makeKeys[type]];
  }

  getMakeJadeData(): JadeRecord | undefined {
    return this._data.jade;
  }

  /** The locked recipes by id, for alchemy and for refining, which has none. */
  get lockList(): Record<number, LockEntry>[] {
    const known = this._data.lianDan?.tuZhiIds ?? [];
    const locked: Record<number, LockEntry> = {};
    for (const row of rowsOf(EXlsName.MEDICINE_MAKE)) {
      const { id, itemUnlock: item, levelUnlock, quality } = row;
      if (!known.includes(id)) locked[id] = { id, item, isEnough: isItemsEnough(item), levelUnlock, quality };
    }
    return [locked, {}];
  }

  /** Whether the recipe that an item unlocks has been learned. */
  istuzhiUnlock(type: EMakeType, item: number): boolean {
    return !!this.getMakeData(type)?.tuZhiIds?.some((id) => recipeOf(type, id)?.itemUnlock[0]?.[0] === item);
  }

  // --- Red dots

  /** Whether the recipe can be unlocked now. */
  isOneRP({ id, levelUnlock }: RecipeRow, lv: number, job: JobRecord | undefined, type: EMakeType): boolean {
    return !job?.curTuZhiId && lv >= levelUnlock && !!this.lockList[type - 1]?.[id]?.isEnough;
  }

  /** Whether the job is complete or a recipe can be unlocked. With a quality, only the recipes of that tab count. */
  isRedPoint(type: EMakeType, quality?: number): boolean {
    const { curTuZhiId, endTs = 0 } = this.getMakeData(type) ?? {};
    if (!quality && curTuZhiId) return gd.sysTs >= endTs;
    if (!quality && !uiLink.check('lyMakeMain', false, type - 1)) return false;
    return Object.values(this.lockList[type - 1] ?? {}).some(
      (entry) => entry.isEnough && userMgr.lv >= entry.levelUnlock && (!quality || entry.quality === quality),
    );
  }

  isLianQiRedPoint(): boolean {
    return rowsOf(EXlsName.EQUIP_MAKE_NEW).some(canCompound);
  }

  isLianYuRedPoint(): boolean {
    const need = gxls.getter.getGlobalParamById('makeJadeJiFen') ?? 0;
    return !!need && (this._data.jade?.jiFen ?? 0) >= need;
  }
}

export const makeMgr = new MakeManager();

addRedPointRules({
  [ALCHEMY_DOT]: () => makeMgr.isRedPoint(LIAN_DAN),
  [REFINING_DOT]: () => uiLink.check(EMakeLink.REFINING) && makeMgr.isLianQiRedPoint(),
  [JADE_DOT]: () => makeMgr.isLianYuRedPoint(),
});

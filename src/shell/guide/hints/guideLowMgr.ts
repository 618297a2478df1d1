/*
 * Keeps the hints that still apply to this player and opens one when a screen has been open for a
 * moment. Each load of the points rebuilds two indexes, by point for retiring hints and by layer
 * for finding them, and add and remove must keep both in step. An opened screen has its hints
 * tried in priority order; one with a delay of its own goes to the schedule first and is cancelled
 * if the screen closes. Completions are counted in the player's storage until the hint's limit
 * removes it.
 */
import { EBtnShow, EMgr, EXlsName, gd, gui, gxls, IManager, isShowActiv, rowsOf } from '@/game';
import { isMainTab } from '@/core/constants/layers';
import { tween } from '@/engine/tween';
import { LayerStackEvent } from '@/ui/frame/stacks/layerStack';
import { commonMgr } from '@/shell/common/commonMgr';
import { timeTriggerMgr } from '@/shell/time/timeTriggerMgr';
import { PointEvent, pointMgr } from '../../points/pointMgr';
import { GuideEvent, IS_GUIDING } from '../guideTypes';
import type { WeakGuideRow } from '../script/guideRows';
import { GuideLowStateContext } from './guideLowStateContext';
import { openGuideLow } from './openGuideLow';

declare module '@/core/registry' {
  interface Managers {
    guideLow: GuideLowManager;
  }
}

/** The key in the player's storage for each hint's completion count. */
const COUNTS = 'guideLow';
/** The delay in seconds before hints are looked up on a newly opened screen. */
const FIRST_LOOK = 1;

const rowOf = (id: number): WeakGuideRow | undefined => gxls.getter.getByIdAndName(EXlsName.WEAK_GUIDE_TRIGGER, id);
/**
 * Gives "lyMail_guide_3" for hint 3 on lyMail. delAllWaitLyName reads the layer back from the part
 * before the first underscore, so keep the layer in front.
 */
const waitName = (layer: string, id: number) => `${layer}_guide_${id}`;

/** Shows hints on the screens that the player opens, while the player's progress is within each hint's range. */
export class GuideLowManager extends IManager {
  private data: Record<number, number> = {};
  /**
   * The hints by the point that limits them, so that a change of points only has to look at the
   * hints of the changed ones.
   */
  private readonly activePoints = new Map<
    number,
    { id: number; maxPointNum: number; lyName: string; priority: number }[]
  >();
  /**
   * The same hints by layer, lowest priority number first. Here id is the row's triggerId, and
   * weakId is the id of the row itself.
   */
  private readonly activeLys = new Map<string, { id: number; weakId: number; priority: number; type: number }[]>();
  /** The hints whose initial delay is running. */
  private readonly waitTimeKeys = new Set<string>();
  private hasInit = false;
  private lowContext = new GuideLowStateContext();

  constructor() {
    super(EMgr.GUIDE_LOW);
    this.on(PointEvent.DATA, this.load);
    this.on(PointEvent.CHANGE, this.retire);
    this.on(GuideEvent.finishLow, ({ weakId }) => this.count(weakId));
    this.on(LayerStackEvent.UI_OPEN, ({ name }) => {
      if (this.hasInit)
        tween(this)
          .delay(FIRST_LOOK)
          .call(() => this.look(name))
          .start();
    });
    this.on(LayerStackEvent.UI_CLOSE, ({ name }) => {
      if (this.hasInit) this.delAllWaitLyName(name);
    });
  }

  // --- Which hints there are

  private load(): void {
    this.activePoints.clear();
    this.activeLys.clear();
    this.hasInit = isShowActiv(EBtnShow.GUIDELOW);
    if (!this.hasInit) return;
    this.data = gd.user.get<Record<number, number>>(COUNTS, {});
    for (const row of rowsOf(EXlsName.WEAK_GUIDE_TRIGGER)) {
      const { id, point, levelMax, num } = row;
      // levelMax is exclusive, and para is left for the lookup because the player may still reach
      // it. With para 5 and levelMax 10, a hint is registered from the start but can show only at
      // values 5 to 9.
      if (pointMgr.get(point) < levelMax && (this.data[id] ?? 0) < num) this.add(row);
    }
    this.lowContext = new GuideLowStateContext();
  }

  private add({ id, point, levelMax, lyName, priority, triggerId, type }: WeakGuideRow): void {
    if (!lyName) {
      console.error(`${EXlsName.LINK_TABLE}: hint ${id} names no layer`);
      return;
    }
    this.activePoints.set(point, [
      ...(this.activePoints.get(point) ?? []),
      { id, maxPointNum: levelMax, lyName, priority },
    ]);
    const hints = [...(this.activeLys.get(lyName) ?? []), { id: triggerId, weakId: id, priority, type }];
    this.activeLys.set(
      lyName,
      hints.sort((a, b) => a.priority - b.priority),
    );
  }

  /** Removes the hints that the player has outgrown. */
  private retire(): void {
    for (const [point, hints] of this.activePoints) {
      if (!pointMgr.isChanged(point)) continue;
      const value = pointMgr.get(point);
      for (const { id, maxPointNum } of hints) if (value >= maxPointNum) this.remove(id);
    }
  }

  private remove(weakId: number): void {
    // An unknown or already removed hint isn't found below, so removing one twice does nothing.
    const point = rowOf(weakId)?.point ?? 0;
    const hint = this.activePoints.get(point)?.find(({ id }) => id === weakId);
    if (!hint) return;
    // Filtering makes a new array instead of changing the old one, which retire may still be
    // looping over.
    this.activePoints.set(
      point,
      this.activePoints.get(point)!.filter((other) => other !== hint),
    );
    this.activeLys.set(
      hint.lyName,
      (this.activeLys.get(hint.lyName) ?? []).filter((other) => other.weakId !== weakId),
    );
  }

  private count(weakId?: number): void {
    if (!weakId) return;
    // The count is saved before the limit is checked, so a later load leaves out a finished hint
    // too. With num 3, the third completion removes the hint and cancels its pending delay.
    this.data[weakId] = (this.data[weakId] ?? 0) + 1;
    gd.user.set(COUNTS, this.data);
    const { lyName, num = 0 } = rowOf(weakId) ?? {};
    if (!lyName) {
      console.error(`there is no screen for hint ${weakId}`);
    } else if (this.data[weakId]! >= num) {
      this.remove(weakId);
      this.delWait(waitName(lyName, weakId));
    }
  }

  // --- When they show

  private look(layer: string): void {
    if (gd.val(IS_GUIDING) || gui.checkLayer('lyGuideLow') || !this.checkTopLy(layer)) return;
    // some stops at the first hint that opens. A delayed hint returns false, so the ones after it
    // still get their chance; if one of them opens, the delays just started for this screen are
    // cancelled again.
    const hasOpened = (this.activeLys.get(layer) ?? []).some((hint) => this.test(layer, hint));
    if (hasOpened) this.delAllWaitLyName(layer);
  }

  /** Tries to show a hint and returns whether it opened. */
  private test(layer: string, { id, weakId, type }: { id: number; weakId: number; type: number }): boolean {
    const { point = 0, para = 0, stop = 0 } = rowOf(weakId) ?? {};
    if (pointMgr.get(point) < para) return false;
    // Shared by the immediate and the delayed path, so the state and the topmost layer are checked
    // at the moment of opening, not when the delay began.
    const open = () => {
      if (!this.lowContext.isOpenState(type) || !this.checkTopLy(layer)) return false;
      openGuideLow(id, weakId);
      return true;
    };
    if (!stop) return open();
    const name = waitName(layer, weakId);
    this.waitTimeKeys.add(name);
    const cb = () => {
      // The key is the permission to fire: once it has been cancelled or used, the callback does
      // nothing.
      if (!this.waitTimeKeys.delete(name)) return;
      // A guide or another hint may have started in the meantime.
      if (!gd.val(IS_GUIDING) && !gui.checkLayer('lyGuideLow') && open()) this.delAllWaitLyName(layer);
    };
    // stop is in seconds and the schedule in milliseconds, so a stop of 3 is due 3000 after the
    // current gd.sysTs.
    timeTriggerMgr.addOneScmainSchedule({ name, ts: gd.sysTs + stop * 1000, cb });
    return false;
  }

  /** Whether the layer is the topmost one. */
  private checkTopLy(layer: string): boolean {
    if (gui.getLoadingCount() || gui.getAlertCount()) return false;
    if (!isMainTab(layer)) return gui.isTopLayer(layer);
    const tab = commonMgr.getScMainLayer(layer);
    // A main tab is on top when it is the last sibling, for example index 4 of 5, with no other
    // tab loading and no layer open over the tabs.
    return (
      !!tab?.active &&
      tab.siblingIndex === commonMgr.scMaincount - 1 &&
      !commonMgr.getScMainLoadingCount() &&
      !gui.getLayerCount()
    );
  }

  /** Cancels the pending hints of a screen that the player has left. */
  delAllWaitLyName(layer: string): void {
    // The name 'all' cancels the delays of every screen. Deleting entries during the loop is fine,
    // as a Set allows it while being iterated.
    for (const name of this.waitTimeKeys) if (layer === 'all' || name.split('_')[0] === layer) this.delWait(name);
  }

  private delWait(name: string): void {
    if (this.waitTimeKeys.delete(name)) timeTriggerMgr.delOneScmainSchedule(name);
  }
}

export const guideLowMgr = new GuideLowManager();

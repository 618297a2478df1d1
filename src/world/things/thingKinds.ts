import { gui } from '@/game';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { renWuMgr } from '@/social/tasks/renWuMgr';
import { wanJieMgr } from '../wanJieMgr';
import { placeScreens, worldHooks } from '../worldHooks';
import { npcText } from '../worldRules';
import { EWorldNpcType } from '../worldTypes';
import type { ThingRecord } from './iwThing';
import { WThing } from './wThing';

/** A person, monster or event. It leaves the map when it has nothing left to offer. */
export class WEventThing extends WThing {
  override active(): boolean {
    if (this.invalid) return false;
    if (!this._osTask() && !this._osEvent() && !wanJieMgr.checkTest(this.id, this.rawPos)) this.destroy();
    return true;
  }

  protected override _osHolding(): boolean {
    const isThere = super._osHolding();
    if (!isThere) this.destroy();
    return isThere;
  }
}

export class WBossThing extends WThing {
  override active(): boolean {
    if (this.invalid) return false;
    const { boss } = this;
    if (boss) worldHooks.bosses!.open(boss);
    else this.destroy();
    return true;
  }

  override refresh(): void {
    if (!this.boss) this.destroy();
  }

  private get boss() {
    return worldHooks.bosses?.getBossByNpcId(this.id, this.rawPos);
  }
}

/** Something that is part of the map, such as a transfer array. It never leaves. */
export class WSimpleThing extends WThing {
  override active(): boolean {
    if (this.invalid) return false;
    if (!this._osTask()) this._osEvent();
    return true;
  }

  override refresh(): void {
    const { view } = this;
    if (!view) return;
    view.isUnlock = wanJieMgr.isNpcUnlock(this.id);
    view.taskInfo = wanJieMgr.getNpcTaskInfo(this.id, this.rawPos);
    view.showTask();
  }
}

/** A place that can be entered once it is unlocked. */
export class WBuildingCityThing extends WSimpleThing {
  override active(): boolean {
    if (this.invalid) return false;
    if (this._osTask() || this._osEvent()) return true;
    if (!wanJieMgr.isNpcUnlock(this.id)) return this._osUnlock();
    this.enter();
    return true;
  }

  protected enter(): void {
    const screen = placeScreens[this.type];
    if (screen) screen(this.id);
    else if (wanJieMgr.hasUnlockReward(this.id)) this.activeReward();
    else gui.showTips(npcText(this.id, 'desc'));
  }
}

/** A resource building or spirit spring. It is entered like a city. */
export class WBuildingResThing extends WBuildingCityThing {}

/** A building with events inside. Its task is done in there, so only a finished one matters at the door. */
export class WBuildingThing extends WBuildingCityThing {
  protected override _osTask(): boolean {
    const task = renWuMgr.getNpcWorldTask(this.id, this.rawPos);
    if (task?.status !== EReceiveStatus.FINISHED) return false;
    renWuMgr.requestGlobalTaskReward(task.id, task.type);
    return true;
  }
}

/** The class for each type of NPC. Any other type makes a `WSimpleThing`. */
export const thingKinds: Partial<Record<EWorldNpcType, new (record: ThingRecord) => WThing>> = {
  [EWorldNpcType.CITY]: WBuildingCityThing,
  [EWorldNpcType.BUILDING_RES]: WBuildingResThing,
  [EWorldNpcType.NPC]: WEventThing,
  [EWorldNpcType.EVENT]: WEventThing,
  [EWorldNpcType.BOSS]: WBossThing,
  [EWorldNpcType.MAINLINE]: WBuildingThing,
  [EWorldNpcType.WU_TA]: WBuildingThing,
  [EWorldNpcType.DONG_TIAN]: WBuildingThing,
};

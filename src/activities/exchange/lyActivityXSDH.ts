import { EMgr, gd, gmgr } from '@/game';
import { fill, type Sprite, TapLayer } from '@/ui';
import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';
import { ActivityEvent } from '../activityEvents';
import { exchangeThemes } from './exchangeThemes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyActivityXSDH: TapParams | void;
  }
}

const EARLIER = 1;
const TASKS = 2;

/** The drifting market: what it trades, the tasks of this week, and for two days those of the last one. */
export class LyActivityXSDH extends TapLayer {
  scene!: Sprite;

  override init(params?: TapParams): void {
    this.tapInfos = this.tapInfos.map((info, index) => ({ ...info, active: index !== EARLIER || this.hasEarlier }));
    super.init(this.existing(params));
    const activities = gmgr.get(EMgr.ACTIVITY);
    if (!activities.hasInit) this.on(ActivityEvent.BEREADY, this.freshBtns);
    this.on(ActivityEvent.CHANGE_ROTATEINFO, this.freshBtns);
  }

  override reset(params?: TapParams): void {
    super.reset(this.existing(params));
  }

  override onTapChange(index: number): void {
    const activities = gmgr.get(EMgr.ACTIVITY);
    const { id } = index === EARLIER ? activities.getXSDHPreRotateInfo() : activities.getXSDHCurRotateInfo();
    const theme = exchangeThemes[id];
    const frame = this.tapGroup;
    if (index) frame.layerInfoJs.refreshByLinkID(theme?.tasks, theme?.tasksBar);
    else {
      frame.layerInfoJs.refreshByLinkID(theme?.page, theme?.pageBar);
      // The page itself lists the rules.
      fill(frame.panelTitle, { btnHelp: false });
    }
    if (theme) this.scene.frame = `sprite/landscape/exchange${id}`;
  }

  private get hasEarlier(): boolean {
    const { id, taskEndTs } = gmgr.get(EMgr.ACTIVITY).getXSDHPreRotateInfo();
    return !!id && taskEndTs > gd.sysTs;
  }

  /** Without last week's tasks, their tab is that of this week. */
  private existing(params: TapParams | undefined): TapParams | undefined {
    return params?.idx === EARLIER && !this.hasEarlier ? { ...params, idx: TASKS } : params;
  }

  private freshBtns(): void {
    this.tapGroup.setTapActive(EARLIER, this.hasEarlier);
    this.onTapChange(this.tapGroup.tapIdx);
  }
}

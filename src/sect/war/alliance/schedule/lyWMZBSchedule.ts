import { gd, gui, gutil_char } from '@/game';
import { createDialogTap, type Node, UIBase } from '@/ui';
import type { TapLayerInfo } from '@/ui/controls/tabs/tapLayerInfo';
import { roundAt } from '../warPhases';
import { wmzbMgr } from '../wmzbMgr';
import { WmzbEvent } from '../wmzbProto';
import { EWMZBState } from '../wmzbTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyWMZBSchedule: { tapType?: number } | void;
  }
}

const GROUPS = 1;
const { NotOpen, Review } = EWMZBState;

/** The names of the rounds. */
export const roundName = (round: number): string => gutil_char(`LYWMZB_3${2 + round}`);

/** The dates of the rounds with their points, and how the sects of a group stand. */
export class LyWMZBSchedule extends UIBase {
  content!: Node;
  tapInfos: TapLayerInfo[] = [];

  private frame: ReturnType<typeof createDialogTap> | undefined;
  private tapIndex = 0;

  override init(params?: { tapType?: number }): void {
    this.frame = createDialogTap({
      host: this,
      content: this.content,
      tapInfos: this.tapInfos,
      params: { idx: params?.tapType ?? 0 },
      tid: 'LYWMZB_68',
    });
    this.on(WmzbEvent.GET_CURRENT_INFO, this.showTitle);
    this.showTitle();
  }

  canTapBtnClick(index: number): boolean {
    const state = wmzbMgr.getCurrentState();
    if (index !== GROUPS || (state !== NotOpen && state !== Review)) return true;
    gui.tidTip('LYWMZB_62');
    return false;
  }

  onTapChange(index: number): void {
    this.tapIndex = index;
    this.showTitle();
  }

  private showTitle(): void {
    const round = roundAt(wmzbMgr.getStateTimeStamp(), gd.sysTs);
    this.frame?.setTitle(this.tapIndex === GROUPS ? roundName(round) : gutil_char('LYWMZB_68'));
  }
}

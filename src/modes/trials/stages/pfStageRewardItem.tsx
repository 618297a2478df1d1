import { colorStr, gui, gutil_char, sprintf_g } from '@/game';
import { fill, part, UIBase } from '@/ui';
import { Glow, ItemCell, Panel, type Place, Rich, size } from '@/ui/kit';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { showItemDetail } from '@/items/cells/showItemDetail';
import { PointEvent } from '@/shell/points/pointMgr';
import type { ListRecord } from '@/social/tasks/records/taskLists';
import { renWuMgr } from '@/social/tasks/renWuMgr';
import { RenWuEvent } from '@/social/tasks/taskEvents';
import { ETaskType } from '@/social/tasks/taskTypes';
import { liLianMgr } from '../liLianMgr';
import { LiLianEvent } from '../liLianProto';
import { FIRST_STAGES, MAIN_TOWER, nextStageOf, type StageGroup, stagesOf } from './stageTasks';

/** Shows the next stage reward of a group and how far away it is, and claims it when it is due. */
export class PfStageRewardItem extends UIBase {
  /** Whether a tap with nothing to claim opens the group's list. Otherwise it opens the item's details. */
  isClickLy = true;

  private _group = MAIN_TOWER;

  override onLoad(): void {
    super.onLoad?.();
    this.on([RenWuEvent.UPDATE_ALL, PointEvent.CHANGE, LiLianEvent.XIN_MO_CHANGE], this.updateReward);
  }

  override init(group: StageGroup): void {
    this._group = group;
    this.updateReward();
  }

  updateReward(): void {
    const stage = nextStageOf(this._group) ?? stagesOf(this._group).at(-1);
    this.node.active = !!stage;
    if (!stage) return;
    const [id = 0, num] = stage.rwd[0] ?? [];
    const isDue = stage.status === EReceiveStatus.FINISHED;
    setItemInfo({ item: part(this, 'pfItem'), id, num, cb: () => this.onTap(stage, id) });
    fill(this, {
      '.': { dot: isDue, click: () => this.onTap(stage, id) },
      anim: isDue,
      rewardTitle: this.captionOf(stage),
    });
  }

  private captionOf({ status, type, para, cur }: ListRecord): string {
    if (status !== EReceiveStatus.UNFINISHED)
      return gutil_char(status === EReceiveStatus.FINISHED ? 'sameless_108' : 'sameless_1');
    if (type !== ETaskType.XIN_MO) return sprintf_g('STAGE_FLOORS_LEFT', colorStr(String(para - cur), '#63e172'));
    const cleared = (liLianMgr.getXinMo()?.curFloor ?? 1) - 1;
    return sprintf_g('STAGE_BOUTS_LEFT', colorStr(String(para - cleared), '#63e172'));
  }

  private onTap({ id, status }: ListRecord, item: number): void {
    const data = this._group;
    const firstStages = stagesOf(MAIN_TOWER).slice(0, FIRST_STAGES);
    if (firstStages.some((stage) => stage.id === id)) gui.openLayer('lyTowerReward');
    else if (status === EReceiveStatus.FINISHED) this.claim(id);
    else if (!this.isClickLy) showItemDetail(item);
    else gui.openLayer(data.type === ETaskType.XIN_MO ? 'lyStageRewardsXInMo' : 'lyStageRewards', { idx: 0, data });
  }

  private claim(id: number): void {
    if (!this.isWaiting) this.waitFor(renWuMgr.claimTasks({ id }));
  }
}

export const StageReward = ({ isClickLy = true, ...place }: Place & { isClickLy?: boolean }) => (
  <Panel name="pfStageRewardItem" ground="soft" width={124} height={140} {...place}>
    <PfStageRewardItem isClickLy={isClickLy} />
    <Glow name="anim" y={16} width={220} />
    <ItemCell name="pfItem" y={16} scale={0.78} />
    <Rich name="rewardTitle" y={-48} size={size.note} />
  </Panel>
);

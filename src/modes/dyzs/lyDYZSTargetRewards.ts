import { gnet, receiveStatus, sprintf_g } from '@/game';
import { createDialog, type ETileListView, type Node, part, type TileNode, UIBase } from '@/ui';
import { TaskRowView } from '@/items/kit';
import type { ChestRow } from '@/social/tasks/taskRows';
import { chestRowsOf, rewardOf } from '@/social/tasks/taskRules';
import { liLianMgr } from '../trials/liLianMgr';
import { DaYuZhiShuiEvent, DaYuZhiShuiProto } from '../trials/liLianProto';
import { DYZS_TARGETS } from './dyzsTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyDYZSTargetRewards: void;
  }
}

const isClaimed = ({ id }: ChestRow) => !!liLianMgr.getDaYuZhiShui()?.rankIds?.includes(id);

/** The rewards for this cycle's kills. */
export class LyDYZSTargetRewards extends UIBase {
  content!: Node;
  tabSV!: ETileListView<ChestRow>;

  override onInit(): void {
    createDialog({ content: this.content, host: this, tid: 'LYDYZSTARGETREWARDS_0' });
    this.on(DaYuZhiShuiEvent.DYZS_REFRESH, this.refresh);
    this.refresh();
  }

  private refresh(): void {
    const rows = chestRowsOf(DYZS_TARGETS).toSorted(
      (a, b) => Number(isClaimed(a)) - Number(isClaimed(b)) || a.id - b.id,
    );
    this.tabSV.setRows(rows, this.drawTarget, { keepPos: true });
  }

  private drawTarget(cell: TileNode, target: ChestRow): void {
    const { id, activity } = target;
    const kills = liLianMgr.getDaYuZhiShui()?.killNum ?? 0;
    part(cell, '.', TaskRowView).show({
      text: sprintf_g('LYDYZSTARGETREWARDS_1', activity),
      rewards: rewardOf(target),
      cur: kills,
      total: activity,
      status: receiveStatus(kills, activity, isClaimed(target)),
      onClaim: () => this.isWaiting || this.waitFor(gnet.request(DaYuZhiShuiProto.DYZS_GET_SKILL_NUM_REWARD, { id })),
    });
  }
}

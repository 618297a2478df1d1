import { sprintf_g } from '@/game';
import { ClaimButtonView, type ETileListView, fill, part, type TileNode } from '@/ui';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { GoodsRowView } from '@/items/kit';
import type { PointTask } from '../../kit/pointTasks';
import { tasksOfPart } from '../templateLists';
import { CeremonyPage } from './ceremonyPage';

/** The long scroll: each length of silk that the player has woven has its reward. */
export class PfActivityCeremonyTask extends CeremonyPage {
  list!: ETileListView<PointTask>;

  /** The place of the next unclaimed length in the list. */
  private _next = NaN;

  protected override refresh(): void {
    const { activityId, subId } = this.ids;
    const stages = tasksOfPart(activityId, subId);
    fill(this, { woven: sprintf_g('CEREMONY_WOVEN', stages[0]?.cur ?? 0) });
    const next = stages.findIndex(({ status }) => status !== EReceiveStatus.RECEIVED);
    this.list.setRows(stages, (cell, stage) => this.drawStage(cell, stage), {
      keepPos: next === this._next || Math.max(0, next - 1),
    });
    this._next = next;
  }

  private drawStage(cell: TileNode, stage: PointTask): void {
    const { cur, total, rewards, status } = stage;
    const isWoven = cur >= total;
    fill(cell, {
      strip: { frame: `sprite/ceremony/strip-${isWoven ? 'on' : 'off'}` },
      lantern: { frame: `sprite/ceremony/lantern-${isWoven ? 'on' : 'off'}` },
      plate: { frame: status === EReceiveStatus.FINISHED ? 'ui:plate-lit' : 'ui:plate' },
      text: sprintf_g('LYKFQD_7', total),
    });
    part(cell, 'goods', GoodsRowView).show(rewards, { received: status === EReceiveStatus.RECEIVED });
    part(cell, 'claim', ClaimButtonView).show({ status, onClaim: () => this.claim(stage.id) });
  }
}

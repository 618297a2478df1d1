import { gui, sprintf_g } from '@/game';
import { createDialog, fill, type Node, part, UIBase } from '@/ui';
import { FigureView } from '@/cards/kit';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { GoodsRowView } from '@/items/kit';
import { renWuMgr } from '@/social/tasks/renWuMgr';
import { RenWuEvent } from '@/social/tasks/taskEvents';
import { FIRST_STAGES, MAIN_TOWER, stagesOf } from './stageTasks';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyTowerReward: void;
  }
}

const { FINISHED, RECEIVED } = EReceiveStatus;
/** The card that presents the rewards. */
const KEEPER = 7201;

const firstStages = () => stagesOf(MAIN_TOWER).slice(0, FIRST_STAGES);

/** The main tower's first stage rewards, which are claimed in order. */
export class LyTowerReward extends UIBase {
  content!: Node;

  override onInit(): void {
    createDialog({ content: this.content, host: this, tid: 'STAGE_REWARDS' });
    part(this, 'figure', FigureView).show(KEEPER);
    this.on(RenWuEvent.UPDATE_ALL, this.refresh);
    this.refresh();
  }

  private refresh(): void {
    const stages = firstStages();
    stages.forEach(({ para, rwd, status }, index) => {
      const cell = part(this, `stage${index}`);
      fill(cell, { name: sprintf_g('LYTOWERREWARD_0', para), anim: status === FINISHED });
      part(cell, 'goods', GoodsRowView).show(rwd.slice(0, 1), { received: status === RECEIVED });
    });
    const { cur, total, status } = stages.at(-1)!;
    fill(this, {
      bar: { progress: cur / total, text: `${Math.min(cur, total)}/${total}` },
      btnClaim: { grey: status === RECEIVED, click: () => this.claimNext() },
    });
  }

  private claimNext(): void {
    const next = firstStages().find(({ status }) => status !== RECEIVED);
    if (!next) gui.tidTip('sameless_1');
    else if (next.status !== FINISHED) gui.showTips(next.detail);
    else if (!this.isWaiting) this.waitFor(renWuMgr.claimTasks({ id: next.id }));
  }
}

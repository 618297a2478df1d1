import { gui } from '@/game';
import { AttrListView, createDialog, fill, type Layers, part, UIBase } from '@/ui';
import { CostButtonView } from '@/items/kit';
import { showStarStep } from '../../treasures/starStep';
import { attrLines } from '../../treasures/treasureLooks';
import type { Treasure } from '../../treasures/treasureRules';
import { ESqLbUpType } from '../../treasures/upgradeResult';
import { shenQiMgr } from '../shenQiMgr';
import { artifactAttributes, skillTextOf, starUpCosts } from '../shenQiRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lySQUpstar: { ext: { sqInfo: Treasure } };
  }
}

/** Shows the gains and the cost of an artifact's next star. */
export class LySQUpstar extends UIBase {
  override init({ ext: { sqInfo } }: Layers['lySQUpstar']): void {
    createDialog({ content: part(this, 'content'), host: this, tid: 'LYSQUPSTAR_1' });
    const costs = starUpCosts(sqInfo) ?? [];
    const next = costs.length ? { ...sqInfo, star: sqInfo.star + 1 } : sqInfo;
    const skill = skillTextOf(next);
    const icon = { frame: `skill:${skill?.icon}` };
    fill(this, { lSkill: icon, rSkill: icon, desc: skill?._desc ?? '' });
    showStarStep(part(this, 'starStep'), sqInfo.star, next.star);
    part(this, 'attrs', AttrListView).show(attrLines(artifactAttributes(sqInfo), artifactAttributes(next)));
    part(this, 'costButton', CostButtonView).show({ costs, onPay: () => this.starUp(sqInfo) });
  }

  private starUp(oldSQInfo: Treasure): void {
    const { id } = oldSQInfo;
    const [fragments] = starUpCosts(oldSQInfo) ?? [];
    if (!fragments) return gui.tidTip('sameless_11');
    if (this.isWaiting) return;
    this.waitFor(shenQiMgr.starUp({ id, num: 1, spends: [{ id: fragments[0], num: fragments[1] }] }), () => {
      gui.closeLayer(this);
      const ext = { oldSQInfo, curSQInfo: shenQiMgr.getData(id) };
      gui.openLayer('lySQLBUpStarResult', { type: ESqLbUpType.SQUPSTAR, ext });
    });
  }
}

import { EXlsName, getTxt, gui, sprintf } from '@/game';
import { CostLineView } from '@/items/kit';
import { fill, type Layers, part, UIBase, UIType } from '@/ui';
import { input } from '@/engine/input/input';
import { WJActivityEvent } from '../worldEvents';
import { showHost } from './hostSheet';
import { huntCost } from './pastimeRules';
import { wjActivity, WJActivityType } from './wjActivityMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyBZMain: { npcId: number };
  }
}

/** The TXT_DESC row with the offer and the result. */
const PAGES = 9003;

/** A person's treasure hunt. The player pays once and is told how many finds now lie on the map. */
export class LyBZMain extends UIBase {
  protected override _uiType = UIType.NORMAL_BLOCK;

  override init({ npcId }: Layers['lyBZMain']): void {
    showHost(this, npcId);
    part(this, 'cost', CostLineView).show(huntCost());
    fill(this, { lbDesc: getTxt(EXlsName.TXT_DESC, PAGES, 'desc'), btnStart: () => this.begin() });
    gui.onclick0(part(this, 'anywhere'), () => gui.closeLayer(this), false);
    this.on(WJActivityEvent.HUNT_START, ({ num }) => {
      // The second click of a double click must not close the answer.
      input.cover();
      const lbDesc = sprintf(getTxt(EXlsName.TXT_DESC, PAGES, 'rule'), num);
      fill(this, { lbDesc, layoutBuns: false, cost: false, anywhere: true });
    });
  }

  private begin(): void {
    if (!this.isWaiting && part(this, 'cost', CostLineView).check())
      this.waitFor(wjActivity.start(WJActivityType.HUNT));
  }
}

import { colorStr, convertNum, getItemIconByID, getNumById, gui, hasEnoughSpends, sprintf_g } from '@/game';
import { createDialog, type ETileListView, fill, type Node, part, UIBase } from '@/ui';
import { BagEvent } from '@/items/bag/bagData';
import { showItemDetail } from '@/items/cells/showItemDetail';
import { dtMgr } from '../dongTianMgr';
import type { Engagement } from '../veinStore';
import { DongTianEvent as Events, type ETreeStatus } from '../veinTypes';
import { PfDTStatus } from './pfDTStatus';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** The side that the screen below shows. */
    lyDTDetails: { status: ETreeStatus };
  }
}

const [ENOUGH, SHORT] = ['#0f7b34', '#cd4f4f'];
const STAGES = [1, 2, 3, 4];
const WIDTH = 548;

/** The player's squirrels: how many, how tired, and where they are. */
export class LyDTDetails extends UIBase {
  content!: Node;
  list!: ETileListView<Engagement>;
  private status!: ETreeStatus;

  override init({ status }: { status: ETreeStatus }): void {
    this.status = status;
    createDialog({ content: this.content, host: this, tid: 'DONGTIAN_45' });
    this.on(BagEvent.BAG_CHANGE, this.showPrice);
    this.on(Events.REFRESH_HS_NUM, this.refresh);
    this.on(Events.GETINFO, () => {
      this.refresh();
      this.showPulls(true);
    });
    this.on(Events.OTHER, () => gui.closeLayer(this));
    fill(this, { btnBuy: () => this.buy(), idle: () => gui.openLayer('lyDTSearch') });
    this.showStages();
    this.refresh();
    this.showPulls(false);
  }

  private refresh(): void {
    const { squirrelNum, squirrelUnusedNum, tired, tiredMax } = dtMgr;
    fill(this, {
      owned: sprintf_g('DONGTIAN_2', squirrelNum),
      free: sprintf_g('DONGTIAN_3', squirrelUnusedNum),
      tired: `${tired}/${tiredMax}`,
      freshness: { progress: 1 - tired / tiredMax },
    });
    this.showPrice();
  }

  /** Each stage stands below the part of the bar in which it begins. */
  private showStages(): void {
    for (const stage of STAGES) {
      const { tired = 0, txtDesc } = dtMgr.getTiredInfoFromStage(stage) ?? {};
      const node = part(this, `stage${stage}`);
      node.x = WIDTH / 2 - (stage - 0.5) * (WIDTH / STAGES.length);
      fill(node, { stageName: dtMgr.getTxtTired(txtDesc).name, value: `≤${tired}` });
    }
  }

  private showPrice(): void {
    const price = dtMgr.buyUser();
    fill(this, { price: !!price, btnBuy: !!price });
    if (!price) return;
    const [id, num] = price;
    const held = getNumById(id);
    fill(this, {
      coin: { frame: getItemIconByID(id), click: () => showItemDetail(id) },
      'price/num': `${colorStr(convertNum(held), held > num ? ENOUGH : SHORT)}/${num}`,
    });
  }

  private buy(): void {
    const price = dtMgr.buyUser();
    if (price && !this.isWaiting && hasEnoughSpends([price]))
      this.waitFor(dtMgr.buyReq(), undefined, () => dtMgr.askAgain());
  }

  private showPulls(keepPos: boolean): void {
    const pulls = dtMgr.getSelfPull();
    fill(this, { idle: !pulls.length });
    this.list.setRows(pulls, (cell, pull) => part(cell, '.', PfDTStatus).show(pull, this.status), { keepPos });
  }
}

/*
 * Shows the party's health beside a price, and asks for the revival once the player pays. The grid
 * is redrawn when one of three run events arrives, not by the request itself.
 */
import { gui, gxls } from '@/game';
import { createDialog, type ETileListView, type Node, part, UIBase } from '@/ui';
import { gotoItemSource } from '@/items/cells/showItemDetail';
import { CostButtonView } from '@/items/kit';
import { tellGuide } from '@/shell/guide/tellGuide';
import { qiuXianMgr, type RunCard } from '../qiuXianMgr';
import { QiuXianEvent, QiuXianProto } from '../qiuXianProto';
import { showHealth } from './healthGrid';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyQXFuSheng: void;
  }
}

/** Brings the fallen back for a price. */
export class LyQXFuSheng extends UIBase {
  content!: Node;
  grid!: ETileListView<RunCard>;

  override onInit(): void {
    createDialog({ content: this.content, host: this, tid: 'QX_WICK' });
    const cost = gxls.getter.getGlobalParamById('qiuXianFuHuo') ?? [0, 0];
    part(this, 'costButton', CostButtonView).show({
      costs: [cost],
      onPay: () => this.revive(),
      // With nobody hurt, the player gets a tip instead of being sent to look for an item he
      // doesn't need.
      onShort: () => (this.isUnhurt ? gui.tidTip('LYQXFUSHENG_2') : gotoItemSource({ id: cost[0] })),
    });
    const { SHI_YONG_FU_HUO, NOTIFY, QING_QIU_SHU_JU } = QiuXianEvent;
    this.on([SHI_YONG_FU_HUO, NOTIFY, QING_QIU_SHU_JU], () => showHealth(this.grid, true));
    showHealth(this.grid);
    tellGuide(this.node.name);
  }

  /**
   * Only an empty list counts as unhurt. If the run's info or its list is missing, this is false
   * and the request goes out.
   */
  private get isUnhurt(): boolean {
    return qiuXianMgr.getQuiXianInfo()?.cardHpMpList?.length === 0;
  }

  private revive(): void {
    if (this.isUnhurt) gui.tidTip('LYQXFUSHENG_2');
    else if (!this.isWaiting) this.waitFor(qiuXianMgr.ask(QiuXianProto.SHI_YONG_FU_HUO, {}));
  }
}

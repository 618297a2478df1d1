import { gui, isItemsEnough, sprintf_g } from '@/game';
import { levelNameOf } from '@/player/levelName';
import { tellGuide } from '@/shell/guide/tellGuide';
import { fill, grayNodeState, type Node, showRows, UIBase, UIType } from '@/ui';
import { BagEvent } from '@/items/bag/bagData';
import { getItemSpriteFrameById } from '@/items/cells/itemLooks';
import { nodeItem } from '@/items/cells/setItemInfo';
import { showItemDetail } from '@/items/cells/showItemDetail';
import { UserEvent } from '@/player/userEvents';
import { userMgr } from '@/player/userMgr';
import { breakSpendOf } from '../cultivation/breakthrough';
import { canBreak, ownObstacle, tellObstacle } from '../cultivation/ownCultivation';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyXLTuPo: void;
  }
}

/** The threshold of a realm: shows what the tribulation costs, and starts it. */
export class LyXLTuPo extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  itemC!: Node;

  override init(): void {
    this.on([UserEvent.LV_BREAK, UserEvent.USERINFO_CHANGE, BagEvent.BAG_CHANGE], this.refresh);
    fill(this, { btnUpgrade: () => this.breakThrough() });
    this.refresh();
    tellGuide(this.node.name);
  }

  private refresh(): void {
    this.refreshDes();
    this.refreshItems();
  }

  private refreshItems(): void {
    const costs = breakSpendOf(userMgr.lv);
    const [id] = costs[0] ?? [];
    if (!id) return gui.closeLayer(this);
    const isOne = costs.length === 1;
    fill(this, {
      spendOneIconS: {
        show: isOne,
        frame: getItemSpriteFrameById(id),
        grey: !isItemsEnough(costs),
        click: () => showItemDetail(id),
      },
      itemC: !isOne,
    });
    const { itemC } = this;
    showRows(itemC, costs, (cell, cost) => {
      nodeItem({ id: cost[0], num: cost[1] }, cell);
      grayNodeState(cell, !isItemsEnough([cost]), true, false);
    });
  }

  private refreshDes(): void {
    const { lv } = userMgr;
    fill(this, {
      desL: sprintf_g('LYXLTUPO_4', levelNameOf(lv, 'state'), levelNameOf(lv + 1)),
      btnUpgrade: { grey: !canBreak() },
    });
  }

  private breakThrough(): void {
    // Missing items are named first here, since they are what this screen shows.
    if (!isItemsEnough(breakSpendOf(userMgr.lv), true)) return;
    const obstacle = ownObstacle();
    if (obstacle) tellObstacle(obstacle);
    else gui.openLayer('lyXLDuJie', {}, () => gui.closeLayer('lyXLTuPo'));
  }
}

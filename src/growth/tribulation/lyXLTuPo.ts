import { convertNum, EXlsName, getNumById, getTxt, gui, gutil_char, isItemsEnough, sprintf_g } from '@/game';
import { levelNameOf } from '@/player/levelName';
import { tellGuide } from '@/shell/guide/tellGuide';
import { fill, grayNodeState, type Node, part, showRows, UIBase, UIType } from '@/ui';
import type { Goods } from '@/config/tables';
import { formatColor } from '@/core/text/richText';
import { BagEvent } from '@/items/bag/bagData';
import { getItemSpriteFrameById } from '@/items/cells/itemLooks';
import { nodeItem } from '@/items/cells/setItemInfo';
import { gotoItemSource, showItemDetail } from '@/items/cells/showItemDetail';
import { UserEvent } from '@/player/userEvents';
import { userMgr } from '@/player/userMgr';
import { uiLink } from '@/shell/links/uiLink';
import { PointEvent } from '@/shell/points/pointMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { AdditionalEvent } from '../additional/additionalTypes';
import { breakSpendOf } from '../cultivation/breakthrough';
import { ownConditions, ownObstacle, tellObstacle } from '../cultivation/ownCultivation';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyXLTuPo: void;
  }
}

/** Where the main button stands while another one leads to what is missing. */
const BESIDE = 152;

const isShort = ([id, num]: Goods) => getNumById(id) < num;

/** Meditation has the trials, whose rewards include what a tribulation costs. */
const goToTrials = () => void uiLink.open('lyDZXLMain');

/** Leads to where the item comes from: to the trials while one of them still holds it. */
function goToSource(id: number): void {
  const isInTrial = ownConditions().some(({ reward, isReceived }) => reward?.[0] === id && !isReceived);
  if (isInTrial) goToTrials();
  else gotoItemSource({ id });
}

/** The threshold of a realm: shows what the tribulation costs and what is still missing, and starts it. */
export class LyXLTuPo extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  itemC!: Node;
  /** The names of the costs with the held and needed amounts. */
  wants!: Node;

  override init(): void {
    this.on(
      [UserEvent.LV_BREAK, UserEvent.USERINFO_CHANGE, BagEvent.BAG_CHANGE, AdditionalEvent.UPDATE, PointEvent.CHANGE],
      this.refresh,
    );
    fill(this, { btnUpgrade: () => this.breakThrough() });
    redPointMgr.setRedPointNode('lyWJMain_lyDZXLMain_reward', part(this, 'btnGo'));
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
        grey: costs.some(isShort),
        click: () => showItemDetail(id),
      },
      itemC: !isOne,
    });
    showRows(this.itemC, costs, (cell, cost) => {
      nodeItem({ id: cost[0], num: cost[1] }, cell);
      grayNodeState(cell, isShort(cost), true, false);
    });
    showRows(this.wants, costs, (row, cost) => this.drawWant(row, cost));
  }

  private drawWant(row: Node, cost: Goods): void {
    const [id, num] = cost;
    const amount = `${formatColor(num, getNumById(id))}/${convertNum(num)}`;
    fill(row, {
      '.': () => (isShort(cost) ? goToSource(id) : showItemDetail(id)),
      txt: `${getTxt(EXlsName.TXT_ITEM, id)} ${amount}`,
      more: isShort(cost),
    });
  }

  private refreshDes(): void {
    const { lv } = userMgr;
    const obstacle = ownObstacle();
    const conditions = ownConditions();
    const claimed = conditions.filter(({ isReceived }) => isReceived).length;
    const missing = breakSpendOf(lv).find(isShort);
    const isHeldByTrials = obstacle === 'conditions' || obstacle === 'rewards';
    fill(this, {
      desL: sprintf_g('LYXLTUPO_4', levelNameOf(lv, 'state'), levelNameOf(lv + 1)),
      reason: isHeldByTrials
        ? sprintf_g('LYXLTUPO_TRIALS', claimed, conditions.length)
        : obstacle === 'cultivation'
          ? gutil_char('LYXLTUPO_2')
          : obstacle && missing
            ? sprintf_g('LYXLTUPO_MISSING', getTxt(EXlsName.TXT_ITEM, missing[0]))
            : '',
      btnGo: {
        show: !!obstacle,
        click: () => (obstacle === 'items' && missing ? goToSource(missing[0]) : goToTrials()),
      },
      btnUpgrade: { grey: !!obstacle },
    });
    part(this, 'btnUpgrade').x = obstacle ? BESIDE : 0;
  }

  private breakThrough(): void {
    // Missing items are named first here, since they are what this screen shows.
    const obstacle = isItemsEnough(breakSpendOf(userMgr.lv)) ? ownObstacle() : 'items';
    if (obstacle) tellObstacle(obstacle);
    else gui.openLayer('lyXLDuJie', {}, () => gui.closeLayer('lyXLTuPo'));
  }
}

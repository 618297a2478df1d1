import { getNumById, gui, gxls, sprintf_g } from '@/game';
import { fill, type Node, part, showRows } from '@/ui';
import { formatColor } from '@/core/text/richText';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { gotoItemSource } from '@/items/cells/showItemDetail';
import type { CostLineView } from '@/items/kit';
import type { AttrLine } from '@/ui/kit/rows/attrRow';
import { qualityName } from '../../treasures/shelfList';
import { attrLines } from '../../treasures/treasureLooks';
import { type FragmentCost, OWN_FRAGMENT, ownFragmentsIn, type Treasure } from '../../treasures/treasureRules';
import { ESqLbUpType } from '../../treasures/upgradeResult';
import { lingBaoMgr } from '../lingBaoMgr';
import { isExactPick, lbGetUpStarSuiPianSpends, lbTranSuiPianID, totalOf } from '../lingBaoRules';
import { type Fragments, LingBaoEvent } from '../lingBaoTypes';
import { passiveLines, UpgradePage } from './upgradePage';

/** Raises a treasure's star for its own fragments and, later on, for others of its quality that the player picks. */
export class PfLBUpStar extends UpgradePage {
  /** Has one cell for each cost in fragments. */
  spends!: Node;
  cost!: CostLineView;

  /** The fragments picked for each cost, by its index. */
  private chosen: Fragments[][] = [];

  override init(data: { id: number }): void {
    this.on(LingBaoEvent.SPEND_TO_UPSTAR, ({ position, picked }) => {
      this.chosen[position] = picked;
      this.refresh();
    });
    fill(this, { btnUp: () => this.starUp() });
    super.init(data);
  }

  protected override changes(treasure: Treasure): AttrLine[] {
    const next = lingBaoMgr.checkMaxStar(this.id) ? undefined : { ...treasure, star: treasure.star + 1 };
    const { getter } = gxls;
    const base = attrLines(getter.getLingBaoBaseAttr(treasure), next && getter.getLingBaoBaseAttr(next));
    return [...base, ...passiveLines(treasure, next).slice(0, 1)];
  }

  protected override showCosts(treasure: Treasure): void {
    const { spends } = this;
    const { suiPianSpend = [], itemSpend = [] } = lbGetUpStarSuiPianSpends(treasure) ?? {};
    const isMax = lingBaoMgr.checkMaxStar(this.id);
    this.cost.show(itemSpend);
    fill(this, { maxTip: isMax, btnUp: { show: !isMax, dot: lingBaoMgr.checkStarRed(this.id) } });
    showRows(spends, suiPianSpend, (cell, _cost, position) => this.drawSpend(cell, suiPianSpend, position));
  }

  private drawSpend(cell: Node, costs: readonly FragmentCost[], position: number): void {
    const [kind, need] = costs[position]!;
    const fragment = lbTranSuiPianID(this.id);
    const picked = this.chosen[position] ?? [];
    const isOwn = kind === OWN_FRAGMENT;
    setItemInfo({ item: part(cell, 'pfItem'), id: isOwn ? fragment : picked[0]?.id, cb: false });
    fill(cell, {
      pfItem: () => (isOwn ? gotoItemSource({ id: fragment }) : this.pick(costs, position)),
      add: !isOwn && !picked.length,
      any: isOwn ? '' : sprintf_g('PFLBUPSTAR_0', qualityName(kind)),
      amount: `${formatColor(need, isOwn ? getNumById(fragment) : totalOf(picked))}/${need}`,
    });
  }

  private pick(costs: readonly FragmentCost[], position: number): void {
    const [quality, need] = costs[position]!;
    const own = [{ id: lbTranSuiPianID(this.id), num: ownFragmentsIn(costs) }];
    const free = lingBaoMgr.getQualitySuiPians(quality, [own, ...this.chosen.filter((_, at) => at !== position)]);
    gui.openLayer('lyLBSpend', { position, need, free, picked: this.chosen[position] ?? [] });
  }

  private starUp(): void {
    const { id } = this;
    const oldLBInfo = lingBaoMgr.getOneData(id);
    const costs = oldLBInfo && lbGetUpStarSuiPianSpends(oldLBInfo);
    if (this.isWaiting || !costs) return;
    const own = { id: lbTranSuiPianID(id), num: ownFragmentsIn(costs.suiPianSpend) };
    const spends = this.chosen.flat();
    if (getNumById(own.id) < own.num) return gotoItemSource(own);
    if (!isExactPick(costs.suiPianSpend, spends)) return gui.tidTip('PFLBUPSTAR_1');
    if (!this.cost.check()) return;
    // Picks are for one request only.
    this.chosen = [];
    const onSuccess = () => {
      this.refresh();
      const ext = { oldLBInfo, curLBInfo: lingBaoMgr.getOneData(id) };
      gui.openLayer('lySQLBUpStarResult', { type: ESqLbUpType.LBUPSTAR, ext });
    };
    this.waitFor(lingBaoMgr.starUp({ id, spends }), onSuccess, () => this.refresh());
  }
}

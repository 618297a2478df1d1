import { EXlsName, gxls } from '@/game';
import { copyNode, fill, Layout, type Node, UIBase } from '@/ui';
import { setItemInfo } from '../cells/setItemInfo';

/** What a random box may give, and how likely each thing is. */
export class PfItemDetailRandomBox extends UIBase {
  /** Holds the cells; the first is what all are copies of. */
  cells!: Layout;

  override init({ id }: { id: number }): void {
    const { effectPara } = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id) ?? {};
    const rewards = gxls.getter.getRewardById(Number(effectPara)) ?? [];
    const weights = rewards.map(([, , weight = 1]) => weight);
    const total = weights.reduce((sum, weight) => sum + weight, 0);
    const row = this.cells.node;
    rewards.forEach(([item, num], index) => {
      const cell: Node = row.children[index] ?? copyNode(row.children[0]!);
      row.addChild(cell);
      setItemInfo({ item: cell, id: item, num });
      fill(cell, { chance: `${Number(((weights[index]! / total) * 100).toFixed(2))}%` });
    });
    this.cells.apply();
    this.node.height = row.height + TITLE;
  }
}

const TITLE = 44;

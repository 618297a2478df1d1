import { gui, gxls } from '@/game';
import { copyNode, type ETilePanel, type Node, UIBase } from '@/ui';
import type { GlobalParams } from '@/config/tables';
import { setItemInfo } from '@/items/cells/setItemInfo';

/** A dialog that shows one reward and a button to have it. */
export abstract class RewardLayer extends UIBase {
  btn!: Node;
  /** The cell from which the row is made. */
  pfItem!: Node;
  layoutRewards!: ETilePanel;

  override onInit(): void {
    gui.onclick(this.btn, () => this.onPress(), true);
  }

  protected abstract onPress(): void;

  protected showRewards(
    name: keyof Pick<GlobalParams, 'zhuoMianReward' | 'xiaLaReward' | 'xiaLaReward2' | 'teQuanReward'>,
  ): void {
    const rewards = gxls.getter.getGlobalParamById(name) ?? [];
    const panel = this.layoutRewards;
    this.pfItem.active = true;
    while (panel.size() < rewards.length) panel.add(copyNode(this.pfItem));
    panel.forEach((tile, index) => {
      const reward = rewards[index];
      tile.active = !!reward;
      if (reward) setItemInfo({ item: tile, id: reward[0], num: reward[1] });
    });
    this.pfItem.active = false;
    panel.layout();
  }
}

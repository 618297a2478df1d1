/*
 * Binds the button to the subclass's `onPress` and fills the reward row from a global parameter.
 */
import { gui, gxls } from '@/game';
import { type Node, UIBase } from '@/ui';
import type { GlobalParams } from '@/config/tables';
import type { GoodsRowView } from '@/items/kit';

/** A dialog that shows one reward and a button to have it. */
export abstract class RewardLayer extends UIBase {
  btn!: Node;
  layoutRewards!: GoodsRowView;

  /**
   * A subclass with its own `onInit` must call this one, or its button does nothing.
   */
  override onInit(): void {
    gui.onclick(this.btn, () => this.onPress(), true);
  }

  protected abstract onPress(): void;

  protected showRewards(
    name: keyof Pick<GlobalParams, 'zhuoMianReward' | 'xiaLaReward' | 'xiaLaReward2' | 'teQuanReward'>,
  ): void {
    // A missing parameter gives an empty row.
    this.layoutRewards.show(gxls.getter.getGlobalParamById(name) ?? []);
  }
}

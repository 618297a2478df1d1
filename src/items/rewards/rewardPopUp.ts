import { EResourceId, ESpecialRewardType, gui, type RewardItem } from '@/game';
import { type ETileListView, fill, part, Skeleton, tween, UIBase } from '@/ui';
import { CommonEvent } from '@/shell/common/commonEvents';

const OPENING = 0.1;
const CLOSING = 0.2;

/** The cultivation points among the rewards; undefined if there are none. */
export function cultivationIn(items: readonly RewardItem[]): number | undefined {
  const entries = items.filter(
    ({ id, $type = ESpecialRewardType.ITEM }) =>
      Number(id) === EResourceId.XIU_WEI && $type === ESpecialRewardType.ITEM,
  );
  return entries.length ? entries.reduce((sum, { num = 0 }) => sum + num, 0) : undefined;
}

/** The base of the pop-ups for received rewards. A tap anywhere sends the rewards flying to the bag. */
export abstract class RewardPopUp extends UIBase {
  protected isClosing = false;

  /** Scales the band in. `onTap` runs at the first tap, shortly before the layer closes. */
  protected appear(lists: readonly ETileListView<RewardItem>[], desc: string, onTap?: () => void): void {
    this.isClosing = false;
    this.unschedule(this.remove);
    for (const name of ['kuang', 'clickMask']) gui.onclick(part(this, name), () => this.close(lists, onTap), false);
    fill(this, { lbDesc: desc });
    const content = part(this, 'content');
    const spine = part(this, 'spine', Skeleton);
    content.scale = 0.2;
    tween(content)
      .to(OPENING, { scale: 1 })
      .call(() => spine.play('chuxian|chixu'))
      .start();
  }

  protected close(lists: readonly ETileListView<RewardItem>[], onTap?: () => void): void {
    if (this.isClosing) return;
    this.isClosing = true;
    const shown = lists.flatMap(({ listItems }) => listItems.filter(({ node }) => node));
    this.emit(
      CommonEvent.REWARD_MOVE,
      shown.map(({ node, data }) => ({ itemID: Number(data.id), worldPosition: node!.node.worldPosition })),
    );
    onTap?.();
    this.scheduleOnce(this.remove, CLOSING);
  }

  private remove(): void {
    gui.closeLayer(this);
  }
}

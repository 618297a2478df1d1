/*
 * Shows how far the jade points reach towards a reward and sends the request to exchange them. All
 * figures come in through `init` and stay as they were on opening. The dialog closes on the
 * exchange event and not on the tap, so a refused request leaves it open.
 */
import type { GoodsItem } from '@/config/accessors/goodsAccessor';
import { formatColor } from '@/core/text/richText';
import { gnet, gui, sprintf_g } from '@/game';
import { createDialog, fill, type Layers, type Node, part, UIBase } from '@/ui';
import { getItemNameByID } from '../../cells/itemLooks';
import { GoodsRowView } from '../../kit/goodsRow';
import { MakeEvent, MakeProto } from '../makeTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `cb` runs after an exchange. */
    lyMakeLianyuRewards: { curJifen: number; needjiFen: number; rewards: GoodsItem[]; cb?: () => void };
  }
}

/** Exchanges jade points for their reward. */
export class LyMakeLianyuRewards extends UIBase {
  content!: Node;

  override init({ curJifen, needjiFen, rewards, cb }: Layers['lyMakeLianyuRewards']): void {
    createDialog({ content: this.content, host: this, tid: 'LYMAKELIANYUREWARD_3' });
    this.on(MakeEvent.EXCHANGEJADEJIFEN, () => {
      cb?.();
      gui.closeLayer(this);
    });
    // With 80 of 100 points the button is grey but still takes taps, and answers with a tip.
    // `isWaiting` keeps a second tap from sending another request before the first is answered.
    const exchange = () => {
      if (curJifen < needjiFen) gui.tidTip('LYMAKELIANYUREWARD_2');
      else if (curJifen && !this.isWaiting) this.waitFor(gnet.request(MakeProto.EXCHANGEJADEJIFEN, {}));
    };
    // The cells get ids without amounts; the amounts stand in the tip text, as name*number.
    part(this, 'rewardsLayout', GoodsRowView).show(rewards.map(({ id }) => ({ id })));
    fill(this, {
      tips: sprintf_g(
        'LYMAKELIANYUREWARD_0',
        needjiFen,
        rewards.map(({ id, num }) => `${getItemNameByID(id)}*${num}`).join(''),
      ),
      curInterGralsTips: sprintf_g('LYMAKELIANYUREWARD_1', formatColor(needjiFen, curJifen, 1)),
      bar: { progress: Math.min(curJifen / needjiFen, 1) },
      btnGetRewards: { grey: curJifen < needjiFen, click: exchange },
    });
  }
}

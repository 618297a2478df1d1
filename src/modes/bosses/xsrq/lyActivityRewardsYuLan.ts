import { convertNum, goodsOf, gutil_char, thisHour } from '@/game';
import { createDialog, type ETileListView, type Node, part, UIBase } from '@/ui';
import { liLianMgr } from '../../trials/liLianMgr';
import { XieShenRuQinEvent } from '../../trials/liLianProto';
import { drawPrize, type Prize } from '../kit/prizeRow';
import { harmTiers, tierRewardOf } from './xsrqRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyActivityRewardsYuLan: void;
  }
}

/**
 * Lists the rewards for the server's total damage, highest tier first, and shows the tier that the server has reached.
 */
export class LyActivityRewardsYuLan extends UIBase {
  content!: Node;
  sv!: ETileListView<Prize>;

  override onInit(): void {
    createDialog({ content: this.content, host: this, tid: 'sameless_39' });
    const tiers = harmTiers().map(([reward, threshold], index, all) => ({
      desc: `${convertNum(all[index - 1]?.[1] ?? 0)}-${convertNum(threshold)}`,
      goods: goodsOf(reward),
    }));
    this.sv.setRows(tiers.filter(({ goods }) => goods.length).reverse(), drawPrize);
    this.on(XieShenRuQinEvent.GET_SERVERHARM, ({ harm }) => this.showServer(harm));
    this.showServer();
    liLianMgr.xsrqGetServerHarm();
    this.followTime(thisHour, () => liLianMgr.xsrqGetServerHarm());
  }

  private showServer(harm = 0): void {
    drawPrize(part(this, 'myItem'), {
      desc: harm ? convertNum(harm) : gutil_char('sameless_33'),
      goods: tierRewardOf(harm),
    });
  }
}

import { type RewardItem, sprintf_g } from '@/game';
import { tellGuide } from '@/shell/guide/tellGuide';
import { type ETileListView, fill, type Layers } from '@/ui';
import { ERechargeType } from '@/core/constants/recharge';
import { drawReward } from '@/items/rewards/rewardCell';
import { RewardPopUp } from '@/items/rewards/rewardPopUp';
import { chongZhiMgr } from '../../chongZhiMgr';
import { priceText } from '../../rechargeUtils';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `reward` was just claimed; `total` is what the paid track holds for the tiers reached. */
    lyBattlePassReward: {
      passId: number;
      payId: number;
      reward: RewardItem[];
      total: RewardItem[];
      rechargeType?: ERechargeType;
    };
  }
}

/** A reward's cell with its gap. */
const COLUMN = 134;

/** Shows a claim of free pass rewards beside what the paid track would add, and offers to unlock it. */
export class LyBattlePassReward extends RewardPopUp {
  SV1!: ETileListView<RewardItem>;
  SV2!: ETileListView<RewardItem>;

  override init({ passId, payId, reward, total, rechargeType }: Layers['lyBattlePassReward']): void {
    for (const [list, items] of [
      [this.SV1, reward],
      [this.SV2, total],
    ] as const) {
      list.node.width = Math.min(list.node.width, COLUMN * items.length + 2);
      list.setRows(items, drawReward);
    }
    const unlock = () => {
      if (rechargeType === ERechargeType.DXJRHD_LONGFU_PASS || rechargeType === ERechargeType.YFDZ_PASS)
        chongZhiMgr.openNewBattlePassBuy({ rechargeId: payId, rechargeType, passId });
      else chongZhiMgr.openBattlePassBuy(passId);
      this.close([this.SV1]);
    };
    fill(this, {
      btn_buy: { text: sprintf_g('LYBATTLEPASS_2', priceText(chongZhiMgr.getPrice(payId))), click: unlock },
    });
    this.appear([this.SV1], '');
    tellGuide(this.node.name);
  }
}

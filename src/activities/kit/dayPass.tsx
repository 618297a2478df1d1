import { gd, goodsOf, type PendingRequest, sprintf_g } from '@/game';
import { fill, part, UIBase } from '@/ui';
import { full, ink, Note, type Place, TextButton } from '@/ui/kit';
import { GoodsRow, GoodsRowView } from '@/items/kit';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { PassTrack, PassTrackView } from '@/recharge/kit/passTrack';
import { rechargeRow } from '@/recharge/rechargeRules';
import type { BattlePassRewardRow } from '@/recharge/rechargeRows';
import { priceText } from '@/recharge/rechargeUtils';
import type { TemplatePass } from '../template/templateTypes';
import { activityDay, dayTierState } from './dayPassRules';

export interface DayPassOffer {
  tiers: readonly BattlePassRewardRow[];
  token: TemplatePass;
  /** When the activity begins. */
  startTs: number;
  /** The RECHARGE row that opens the paid track. Its goods are given at once. */
  pay: number;
  claim: (tier: BattlePassRewardRow) => PendingRequest | undefined;
  buy: () => void;
}

export class DayPassView extends UIBase {
  show({ tiers, token, startTs, pay, claim, buy }: DayPassOffer): void {
    const day = activityDay(startTs, gd.sysTs);
    const isBought = !!token.isPay;
    part(this, 'track', PassTrackView).show({
      tiers: tiers.map((tier) => ({
        goal: sprintf_g('sameless_130', tier.para),
        progress: sprintf_g('DAY_PASS_AHEAD', tier.para - day),
        state: dayTierState(tier, token, day),
        free: goodsOf(tier.commonReward),
        paid: goodsOf(tier.payReward),
      })),
      isBought,
      onClaim: (index) => this.isWaiting || this.waitFor(claim(tiers[index]!)),
      onBuy: buy,
    });
    part(this, 'payReturn', GoodsRowView).show(goodsOf(rechargeRow(pay)?.reward));
    fill(this, {
      purchase: !isBought,
      owned: isBought,
      btnUnlock: { text: sprintf_g('LYBATTLEPASS_2', priceText(chongZhiMgr.getPrice(pay))), click: buy },
    });
  }
}

/** The pass of an activity, whose tiers open day by day. Its place is that of the panel's inside. */
export const DayPass = (place: Place) => (
  <node name="dayPass" width={656} {...place}>
    <DayPassView />
    <PassTrack top={0} bottom={116} />
    <node name="foot" bottom={0} width={656} height={104}>
      <node name="purchase" {...full}>
        <Note tid="LYBATTLEPASS_11" left={8} width={110} height={60} />
        <GoodsRow name="payReturn" left={126} width={190} cell={80} />
        <TextButton name="btnUnlock" right={12} width={300} />
      </node>
      <Note name="owned" tid="DAY_PASS_OWNED" color={ink.gold} width={600} height={60} />
    </node>
  </node>
);

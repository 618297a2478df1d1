/*
 * Shows the title and the first four rewards that the opener hands in, and wires the button to the
 * opener's callback. The price on the button comes from the sub-activity row that the ceremony's
 * template activity points to.
 */
import { EMgr, EXlsName, gmgr, type Goods, gxls } from '@/game';
import { fill, type Layers, part, UIBase } from '@/ui';
import { ETemplateActivity } from '@/core/constants/activities';
import { GoodsRowView } from '@/items/kit';
import { passPriceText } from './passOffer';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyCeremonyBattlePass: { title: string; rewards: Goods[]; cb?: () => void };
  }
}

const MOST_SHOWN = 4;

/** Confirms the purchase of the ceremony's pass. Its opener does the buying. */
export class LyCeremonyBattlePass extends UIBase {
  override init({ title, rewards, cb }: Layers['lyCeremonyBattlePass']): void {
    const ids = gmgr
      .get(EMgr.TEMPLATEACTIVITY)
      ?.getActivityIdsByName(ETemplateActivity.QING_DIAN, 'pfActivityCeremonyXDGift');
    // The row's `preCondition` is used as the pay id of the price. Without a row the button still
    // runs the callback, but gets no price.
    const gift = gxls.getter.getByIdAndName(EXlsName.TEMPLATE_SUB_ACTIVITY, ids?.subId);
    part(this, 'goods', GoodsRowView).show(rewards.slice(0, MOST_SHOWN));
    fill(this, { headline: title, btnOK: () => cb?.() });
    if (gift) fill(this, { btnOK: passPriceText(gift.preCondition, 'LYCEREMONYBATTLEPASS_1') });
  }
}

import { EXlsName, goodsOf, gui, gutil_char, gxls, sprintf_g } from '@/game';
import { fill, part, UIBase, UIType } from '@/ui';
import { Heading, TextButton } from '@/ui/kit';
import { GoodsRow, GoodsRowView } from '@/items/kit';
import { chongZhiMgr } from '../../chongZhiMgr';
import { BestGoodView } from '../../kit/bestGood';
import { OfferSheet } from '../../kit/offerSheet';
import { ChongZhiEvent } from '../../rechargeProto';
import { RechargeUtils } from '../../rechargeUtils';
import { rewardsOfPass } from '../passRules';

export interface PassTerms {
  /** The RECHARGE row, and the gift id that its delivery reports. */
  payId: number;
  giftId: number;
  headline: string;
  /** The reward that the purchase gives at once. `tierRewards` has the paid reward of each tier. */
  atOnce?: number;
  tierRewards: readonly (number | undefined)[];
}

/** The terms of a row of BATTLE_PASS. */
export function termsOfPass(passId: number | undefined): Pick<PassTerms, 'headline' | 'atOnce' | 'tierRewards'> {
  const { id = 0, type = 0, payReturn } = gxls.getter.getByIdAndName(EXlsName.BATTLE_PASS, passId) ?? {};
  return {
    headline: gutil_char<string[]>('LYBATTLEPASS_TITLES')[type - 1] ?? gutil_char('BTN_lyBattlePassMain'),
    atOnce: payReturn,
    tierRewards: rewardsOfPass(id).map(({ payReward }) => payReward),
  };
}

export const passPriceText = (payId: number | undefined, tid: string): string =>
  RechargeUtils.localizedPrice(sprintf_g('sameless_196', chongZhiMgr.getPrice(payId))) + gutil_char(tid);

/** The base of the dialogs that sell a paid track. They close when their own purchase is delivered. */
export abstract class PassOfferDialog extends UIBase {
  protected override _uiType = UIType.ALERT;

  protected offer({ payId, giftId, headline, atOnce, tierRewards }: PassTerms): void {
    this.on(ChongZhiEvent.RECHARGE_SUCCEED, ({ id }) => id === payId && gui.closeLayer(this));
    const total = gxls.getter.addXlsGoods(tierRewards.flatMap(goodsOf)).sort(([a], [b]) => a - b);
    part(this, 'best', BestGoodView).show([...total, ...goodsOf(atOnce)]);
    part(this, 'items', GoodsRowView).show(goodsOf(atOnce));
    part(this, 'sv', GoodsRowView).show(total);
    fill(this, {
      headline,
      btn_buy: { text: passPriceText(payId, 'LYBATTLEPASS_10'), click: () => chongZhiMgr.chong(payId, giftId) },
    });
  }
}

/** The layout of a `PassOfferDialog`. */
export const PassOffer = () => (
  <OfferSheet>
    <Heading tid="LYBATTLEPASS_11" top={20} />
    <GoodsRow name="items" top={80} width={620} align="center" gap={14} />
    <Heading tid="LYBATTLEPASS_ALL" top={192} />
    <GoodsRow name="sv" top={252} width={620} align="center" gap={14} />
    <TextButton name="btn_buy" bottom={32} width={340} />
  </OfferSheet>
);

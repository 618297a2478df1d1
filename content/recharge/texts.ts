import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { t, table, texts } from '../table';

export default texts({
  CHONGZHI_SHORT: t('仙王玉不足！！', "Not enough king's jade!"),
  CHONGZHI_BUY_MORE: t('仙王玉不足，是否前往购买仙王玉', "You don't have enough king's jade. Go and buy some?"),
  LTVOUCHER_0: t('直接支付', 'Pay with money'),
  LTVOUCHER_1: t('使用仙王玉', "Use king's jade"),
  LTVOUCHER_2: t("本次购买可用 <img src='%s' align=center/>%s 支付", "You can pay with <img src='%s' align=center/>%s"),
});

export const refusals = table(EXlsName.RC, [
  { id: EStatusCode.SALE_CLOSED, type: 0, txt: t('该商品已停售', 'This is no longer on sale') },
  { id: EStatusCode.SOLD_OUT_FOR_NOW, type: 0, txt: t('已达购买上限', 'You have reached the purchase limit') },
]);

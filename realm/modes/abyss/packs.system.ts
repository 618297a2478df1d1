import { ERechargeType } from '@/core/constants/recharge';
import { EStatusCode } from '@/core/constants/statusCode';
import { LINK } from '@/modes/abyss/shenYuanRules';
import { isLinkOpen } from '../../server/links';
import { refuse, system } from '../../server/system';
import { goodsOf } from '../trials/trials';

export default system({
  products: {
    [ERechargeType.SYMY]: {
      offer: (player, { row }) => (isLinkOpen(player, LINK) ? goodsOf(row.reward) : refuse(EStatusCode.SALE_CLOSED)),
    },
  },
});

import { ERechargeType } from '@/core/constants/recharge';
import { EStatusCode } from '@/core/constants/statusCode';
import { EWMZBState } from '@/sect/war/alliance/wmzbTypes';
import { goodsOf } from '../../../../modes/trials/trials';
import { isLinkOpen } from '../../../../server/links';
import { refuse, system } from '../../../../server/system';
import { LINK, stateOf, warOf } from '../allianceWar';

export default system({
  products: {
    /** On sale until the war is decided. */
    [ERechargeType.WMZB]: {
      offer(player, { row }) {
        const isOpen = isLinkOpen(player, LINK) && stateOf(warOf(player)) !== EWMZBState.Award;
        return isOpen ? goodsOf(row.reward) : refuse(EStatusCode.SALE_CLOSED);
      },
    },
  },
});

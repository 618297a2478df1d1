import { ERechargeType } from '@/core/constants/recharge';
import { ELimitTimeType } from '@/recharge/rechargeTypes';
import { jade } from '../trials/define';
import { t } from '../../table';
import { sales } from '../../recharge/sale';
import { GOLD_KEY, id, LAMP_OIL, SILVER_KEY } from './define';

/** What the trader of the deep sells to those who meet him. */
export const EVENT_GIFT = id(20_001);

export default sales([
  {
    id: EVENT_GIFT,
    type: ERechargeType.SYMY_EVENT,
    name: t('渊市灯匣', 'Lantern box of the deep'),
    money: 6,
    limit: 2,
    limitType: ELimitTimeType.WEEK,
    goods: [jade(60), [LAMP_OIL, 3], [SILVER_KEY, 2], [GOLD_KEY, 1]],
  },
]);

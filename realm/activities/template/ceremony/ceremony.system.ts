import { ETemplateActivityId } from '@/core/constants/activities';
import { EShopId } from '@/items/shop/shopTypes';
import { system } from '../../../server/system';
import { shopOfTemplate } from '../shops';
import { templateActivity } from '../template';

export default system({
  events: { qingDian: templateActivity('qingDian', ETemplateActivityId.QING_DIAN) },

  shopRules: {
    [EShopId.QING_DIAN]: shopOfTemplate(ETemplateActivityId.QING_DIAN),
  },
});

import { ETemplateActivityId } from '@/core/constants/activities';
import { EShopId } from '@/items/shop/shopTypes';
import { shopRules } from '../../../items/shops';
import { system } from '../../../server/system';
import { shopOfTemplate } from '../shops';
import { templateActivity } from '../template';

shopRules[EShopId.QING_DIAN] = shopOfTemplate(ETemplateActivityId.QING_DIAN);

export default system({ events: { qingDian: templateActivity('qingDian', ETemplateActivityId.QING_DIAN) } });

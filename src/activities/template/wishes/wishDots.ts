import { EMgr, getNumById, gmgr } from '@/game';
import { ETemplateActivity } from '@/core/constants/activities';
import { uiLink } from '@/shell/links/uiLink';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { freeDrawsLeft } from '../drawCosts';
import { joinTemplate } from '../templateJoins';
import { drawsUsed, wishPricesOf } from './wishRules';

const records = () => gmgr.get(EMgr.TEMPLATEACTIVITY);

/** Whether the next draw of a wish is free, or a ticket waits for it. */
export function canWish(type: ETemplateActivity): boolean {
  const { activityId, xinYuan = {} } = records().getInfoByType(type);
  const prices = wishPricesOf(activityId);
  if (!prices) return false;
  const [item, num] = prices.items[0];
  return freeDrawsLeft(prices, drawsUsed(xinYuan)) > 0 || getNumById(item) >= num;
}

addRedPointRules({
  lyShenKaChallenge_pfXinYuanZhaoHuan: () =>
    records().isRunning(ETemplateActivity.SHEN_KA) &&
    uiLink.check('lyShenKaChallenge:2') &&
    canWish(ETemplateActivity.SHEN_KA),
});
joinTemplate({ type: ETemplateActivity.SHEN_KA, dots: [[['xinYuan'], 'lyShenKaChallenge_pfXinYuanZhaoHuan']] });

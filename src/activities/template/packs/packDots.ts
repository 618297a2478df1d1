import { EMgr, gd, gmgr, hasEnoughSpends } from '@/game';
import { ETemplateActivity } from '@/core/constants/activities';
import { getDayStartTime } from '@/core/time/days';
import { uiLink } from '@/shell/links/uiLink';
import { SequenceLayerPriority } from '@/shell/popUps/popUp';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { joinTemplate } from '../templateJoins';
import { choicePacksOf } from './choicePacks';

const ANNOUNCED = 'lyOptionalGift_announced';
const records = () => gmgr.get(EMgr.TEMPLATEACTIVITY);

/** Whether the merchant is there for this player. */
export const isShowOptionGift = (): boolean =>
  records().isRunning(ETemplateActivity.JRZX) && uiLink.check('lyOptionalGift');

const visitStart = () => records().getInfoByType(ETemplateActivity.JRZX).startTs ?? 0;

/** Whoever has seen the baskets needs no announcement any more. */
export const noteVisit = (): void => gd.user.set(ANNOUNCED, visitStart());

addRedPointRules({
  lyOptionalGift: () => {
    const { activityId, subId } = records().getActivityIdsByName(ETemplateActivity.JRZX, 'lyOptionalGift');
    return (
      isShowOptionGift() &&
      choicePacksOf(activityId, subId).some(
        ({ money, xianYu = [], isSoldOut }) => !money && !isSoldOut && hasEnoughSpends(xianYu, false),
      )
    );
  },
});

joinTemplate({
  type: ETemplateActivity.JRZX,
  dots: [[['rechargeOption'], 'lyOptionalGift']],
  popUp: {
    layerName: 'lyOptionalGift',
    priority: SequenceLayerPriority.LOGIN_JRZX,
    // Once a visit, on its first day. Later the button and its dot tell of it.
    isDue() {
      const startTs = visitStart();
      return isShowOptionGift() && getDayStartTime(gd.sysTs) === startTs && gd.user.get(ANNOUNCED, 0) !== startTs;
    },
  },
});

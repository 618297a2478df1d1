import { ETemplateActivityId } from '@/core/constants/activities';
import { choicePacksOf } from './choicePacks';

const { JRZX } = ETemplateActivityId;
const PART = 8001;

export default {
  lyOptionalGiftSelect: () => ({ data: choicePacksOf(JRZX, PART).at(-1)!, activityId: JRZX }),
};

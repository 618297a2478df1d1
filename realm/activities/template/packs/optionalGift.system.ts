/*
 * Runs the template activity JRZX by the timetable row `optionalGift`, without hooks of its own.
 */
import { ETemplateActivityId } from '@/core/constants/activities';
import { system } from '../../../server/system';
import { templateActivity } from '../template';

export default system({ events: { optionalGift: templateActivity('optionalGift', ETemplateActivityId.JRZX) } });

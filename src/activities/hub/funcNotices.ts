import { EventContract } from '@/core/events/eventContract';
import { FuncNoticeEvent } from '@/shell/openings/openingEvents';
import { userGlobalMgr } from '@/shell/openings/userGlobalMgr';
import { PointEvent } from '@/shell/points/pointMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { activityCards } from './activityCards';

const DOT = 'lyDFMain_lyActivities_pfActivitiesFuYuan_lyFuncNotice';
const CARD = 110;

declare module '@/shell/redPoints/redPointTreePlan' {
  interface MoreRedPoints {
    [DOT]: true;
  }
}

const hasDot = () => userGlobalMgr.refreshFuncRedPoints();

activityCards[CARD] = { hasDot };
addRedPointRules({ [DOT]: hasDot });

new EventContract().on([PointEvent.DATA, PointEvent.CHANGE, FuncNoticeEvent.RECEIVE_FUNC_NOTICE_REWARD], () =>
  redPointMgr.refresh(DOT),
);

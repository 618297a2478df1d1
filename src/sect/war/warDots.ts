import { EMgr, gd, gmgr, isShowActiv } from '@/game';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { ETaskType } from '@/social/tasks/taskTypes';
import { SectDot } from '../sectDots';

addRedPointRules({
  /** The number of rewards that wait for lifting fog, while the sect is at war. */
  [SectDot.WAR_TASKS]() {
    const { id, warGroupId, isSettle } = gmgr.get(EMgr.ZONG_MEN);
    const { startTs } = gmgr.get(EMgr.ZM_WAR).openInterVal;
    const isOffered = isShowActiv('lyZMWarMain') && isShowActiv('lyZMWarTask');
    if (!isOffered || !id || isSettle || warGroupId <= 0 || gd.sysTs < startTs) return 0;
    return gmgr.get(EMgr.REN_WU).getRWItemsNum(ETaskType.JMZZ_OPEN_WORLD);
  },
});

import { RechargeLink } from '@/recharge/rechargeTypes';
import { EPointCycleType } from '@/shell/points/pointKeys';
import { ETaskType } from '@/social/tasks/taskTypes';
import { idsOf } from '../ids';
import { pointId } from '../shell/points';
import { chests, tasks } from '../social/tasks/define';
import { t } from '../table';
import { CASKET, CORE, JADE, LAMP, LANTERN, STAR_SOUL } from './goods';

const id = idsOf('recharge');

export default tasks(
  [6, 30, 68, 128, 328].map((money, index) => ({
    id: id(7000 + index),
    type: ETaskType.DAILY_ACC_RECHARGE,
    point: pointId('payMulti', EPointCycleType.DAILY),
    para: money,
    linkId: RechargeLink.RECHARGE,
    text: { name: t('每日累充', "Today's recharge"), desc: t(`今日累计充值¥${money}`, `Recharge ¥${money} today`) },
    goods: [[JADE, 3 * money], [LANTERN, 1 + 2 * index], [CORE, 150 * money]],
  })),
); // prettier-ignore

export const days = chests(
  [1, 3, 5, 7, 15, 30].map((activity, index) => ({
    id: id(7100 + index),
    type: ETaskType.ACC_RECHARGE_DAY,
    activity,
    goods: [[LAMP, activity], [STAR_SOUL, 5 * activity], [CASKET, 1 + index]],
  })),
); // prettier-ignore

import { RechargeLink } from '@/recharge/rechargeTypes';
import { EPointCycleType } from '@/shell/points/pointKeys';
import { ETaskType } from '@/social/tasks/taskTypes';
import { idsOf } from '../ids';
import { pointId } from '../shell/points';
import { chests, inOrder, tasks } from '../social/tasks/define';
import { t } from '../table';
import { CASKET, CORE, JADE, LAMP, LANTERN, STAR_SOUL } from './goods';

const id = idsOf('recharge');

export default tasks(
  inOrder({ 7000: 6, 7001: 30, 7002: 68, 7003: 128, 7004: 328 }).map(([number, money], index) => ({
    id: id(number),
    type: ETaskType.DAILY_ACC_RECHARGE,
    point: pointId('payMulti', EPointCycleType.DAILY),
    para: money,
    linkId: RechargeLink.RECHARGE,
    text: { name: t('每日累充', "Today's recharge"), desc: t(`今日累计充值¥${money}`, `Recharge ¥${money} today`) },
    goods: [[JADE, 3 * money], [LANTERN, 1 + 2 * index], [CORE, 150 * money]],
  })),
); // prettier-ignore

export const days = chests(
  inOrder({ 7100: 1, 7101: 3, 7102: 5, 7103: 7, 7104: 15, 7105: 30 }).map(([number, activity], index) => ({
    id: id(number),
    type: ETaskType.ACC_RECHARGE_DAY,
    activity,
    goods: [[LAMP, activity], [STAR_SOUL, 5 * activity], [CASKET, 1 + index]],
  })),
); // prettier-ignore

/*
 * Declares the welfare screen with its five pages, their icons and their red-point keys. The last
 * two entries open the same layer, pfDailyCharge: the task type in linkParam decides which
 * recharge tasks it is asked for.
 */
import { TapScreen } from '@/ui/kit';
import { ETaskType } from '@/social/tasks/taskTypes';

export default (
  <TapScreen
    name="lyFLMain"
    scroll
    pages={[
      { layerName: 'pfFLQianDao', btnSpf: ['ui:icon-calendar'], redKey: 'lyFLMain_qianDao' },
      { layerName: 'pfFLJingJie', btnSpf: ['ui:icon-lotus'], redKey: 'lyFLMain_jingJie' },
      { layerName: 'pfFLDingYue', btnSpf: ['ui:icon-queen-crown'] },
      {
        layerName: 'pfDailyCharge',
        linkParam: { type: ETaskType.DAILY_ACC_RECHARGE },
        btnSpf: ['ui:icon-gem-necklace'],
        redKey: 'lyFLMain_dailyCharge',
      },
      {
        layerName: 'pfDailyCharge',
        linkParam: { type: ETaskType.ACC_RECHARGE_DAY },
        btnSpf: ['ui:icon-sunrise'],
        redKey: 'lyFLMain_allCharge',
      },
    ]}
  />
);

// Joins the evil god to the battles and the login pop-ups. Its record and requests belong to `liLianMgr`.
import { addBattleMode } from '@/battle/flow/battleModes';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { addDailyPopUp, SequenceLayerPriority } from '@/shell/popUps/popUp';
import { liLianMgr } from '../../trials/liLianMgr';
import { isOnXSRQOpen } from '../../trials/xsrqHours';

addBattleMode(EFightType.XSRQ, {
  controller: async () => (await import('@/battle/flow/controllers/yfykFightController')).YFYKFightController,
  scoreOf: () => liLianMgr.getXsrq()?.lastHarm,
});

addDailyPopUp({
  layerName: 'lyXSRQTip',
  priority: SequenceLayerPriority.LOGIN_XSRQ_TIP,
  key: 'lyXSRQTIP',
  isDue: isOnXSRQOpen,
});

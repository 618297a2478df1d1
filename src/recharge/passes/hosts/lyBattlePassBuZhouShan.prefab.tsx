/*
 * Hosts `pfBattlePass` as a single page, with `ext` naming the type BUZHOUSHAN.
 */
import { TapScreen } from '@/ui/kit';
import { EBattlePassType } from '../../rechargeTypes';

export default (
  <TapScreen
    name="lyBattlePassBuZhouShan"
    hasRow={false}
    pages={[{ layerName: 'pfBattlePass', ext: EBattlePassType.BUZHOUSHAN }]}
  />
);

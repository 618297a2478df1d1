/*
 * Hosts `pfBattlePass` as a single page, with `ext` naming the type CAMPTOWER.
 */
import { TapScreen } from '@/ui/kit';
import { EBattlePassType } from '../../rechargeTypes';

export default (
  <TapScreen
    name="lyBattlePassCampTower"
    hasRow={false}
    pages={[{ layerName: 'pfBattlePass', ext: EBattlePassType.CAMPTOWER }]}
  />
);

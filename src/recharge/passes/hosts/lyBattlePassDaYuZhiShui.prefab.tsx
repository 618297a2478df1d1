/*
 * Hosts `pfBattlePass` as a single page, with `ext` naming the type DAYUZHISHUI.
 */
import { TapScreen } from '@/ui/kit';
import { EBattlePassType } from '../../rechargeTypes';

export default (
  <TapScreen
    name="lyBattlePassDaYuZhiShui"
    hasRow={false}
    pages={[{ layerName: 'pfBattlePass', ext: EBattlePassType.DAYUZHISHUI }]}
  />
);

/*
 * Wraps the single page `pfSMCardXiRangXiLian` in a tap screen with its row turned off.
 */
import { TapScreen } from '@/ui/kit';
import { LySMCardXiRangXiLian } from './lySMCardXiRangXiLian';

export default (
  <TapScreen
    name="lySMCardXiRangXiLian"
    layer={LySMCardXiRangXiLian}
    scene="soil"
    hasRow={false}
    pages={[{ layerName: 'pfSMCardXiRangXiLian' }]}
  />
);

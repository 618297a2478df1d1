import { gnet, gui, sprintf_g } from '@/game';
import type { UIBase } from '@/ui';
import { WanJieProto } from '../../worldProto';
import { fullTravelPoints } from './travelQueries';

/** Claims the accrued goods and closes the screen. The player is asked first if the payout would add no travel points. */
export function claimTravel(screen: UIBase, hasGoods: boolean): void {
  if (!hasGoods) return gui.tidTip('LYSYREWARDS_0');
  const claim = () => {
    gnet.send(WanJieProto.RECEIVE_REWARD, {});
    gui.closeLayer(screen);
  };
  const points = fullTravelPoints();
  if (!points) return claim();
  gui.confirm(sprintf_g('LYSYREWARDS_1', ...points), claim);
}

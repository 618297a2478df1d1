import { gui, sprintf_g } from '@/game';
import { fullTravelPoints } from './travelQueries';

/** Claims the accrued goods. The player is asked first if the payout would add no travel points. */
export function claimTravel(hasGoods: boolean, claim: () => void): void {
  if (!hasGoods) return gui.tidTip('LYSYREWARDS_0');
  const points = fullTravelPoints();
  if (!points) return claim();
  gui.confirm(sprintf_g('LYSYREWARDS_1', ...points), claim);
}

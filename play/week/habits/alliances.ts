import { ownGroupOf } from '@/sect/war/alliance/map/mapCities';
import { isFight } from '@/sect/war/alliance/warPhases';
import { wmzbMgr } from '@/sect/war/alliance/wmzbMgr';
import type { Habit } from '../habit';
import { repeat, tap, use } from '../hands';
import { follow, throughBattlefield } from '../ways';

/** A city that the player can attack. */
function rival() {
  const cityWar = wmzbMgr.wmzbCityWar;
  const { cityWarStage: stage, myCityInfo: own } = cityWar;
  return cityWar
    .getCityInfosByGroupIDAndStage(stage, ownGroupOf(own, stage))
    .find((city) => city !== own && (city.residueCityHp ?? 0) > 0);
}

const canAttack = () => isFight(wmzbMgr.getCurrentState()) && wmzbMgr.wmzbCityWar.restCount > 0 && !!rival();

/** Spends the free attacks on the cities of the own group. */
export const alliances: Habit = {
  needs: 'lyWMZBMain',
  isDue: canAttack,
  async play() {
    const home = await throughBattlefield('Ten thousand alliances', 'lyWMZBMain');
    const map = await follow(home.part('btnEnter'), 'lyWMZBCityMap');
    await repeat(canAttack, async () => {
      const { id, name = '' } = rival()!;
      const fight = await follow(map.part('city', name), 'lyWMZBFight');
      await repeat(
        () => canAttack() && rival()!.id === id,
        () => use(fight.part('btnFight')),
      );
      await tap(fight, 'btnClose');
    });
  },
};

import { gd, gxls } from '@/game';
import { citiesIn, groupsOf, stageOf } from './cityGroups';
import type { CityInfo, EWMZBCityWarStage, WmzbData } from './wmzbTypes';

/** Whether the strikes of others are played. */
const SHOW_STRIKES = 'WMZBTLZH';

/** The cities of the war, and the player's own part in it. It reads the record that the manager holds. */
export class WmzbCityWar {
  constructor(private readonly read: () => WmzbData) {}

  private get cities(): CityInfo[] {
    return this.read().jmCityList ?? [];
  }

  get cityWarStage(): EWMZBCityWarStage {
    return stageOf(this.cities);
  }
  get myCityInfo(): CityInfo | null {
    return this.getCityInfoByCityID(this.read().myCityId ?? 0);
  }

  /** Free attacks that are left. */
  get restCount(): number {
    return this.maxCount - (this.read().stamina ?? 0);
  }
  get maxCount(): number {
    return gxls.getter.getYyzcBaseConfig().wmzbStamina ?? 0;
  }
  get payCount(): number {
    return this.read().payFightNum ?? 0;
  }
  /** When the next free attack comes back; 0 while none is used. */
  get refreshTs(): number {
    const { stamina, staminaRefreshTs = 0 } = this.read();
    return stamina ? staminaRefreshTs : 0;
  }

  getCityInfoByCityID(cityId: number): CityInfo | null {
    return this.cities.find(({ id }) => id === cityId) ?? null;
  }
  getGroupIDsByStage(stage: EWMZBCityWarStage): number[] {
    return groupsOf(this.cities, stage);
  }
  getCityInfosByGroupIDAndStage(stage: EWMZBCityWarStage, groupId: number): CityInfo[] {
    return citiesIn(this.cities, stage, groupId);
  }

  get isShowTLZHFromOthers(): boolean {
    return gd.user.get(SHOW_STRIKES, true);
  }
  set isShowTLZHFromOthers(isShown: boolean) {
    gd.user.set(SHOW_STRIKES, isShown);
  }
}

// The cities of one group as the map shows them.
import { gutil_char, gxls } from '@/game';
import { groupOf, harmOf, isInStage } from '../cityGroups';
import { isFight } from '../warPhases';
import { BEAST, type CityInfo, type EWMZBCityWarStage, type EWMZBState } from '../wmzbTypes';

/** Outside the rounds every city is invincible. */
export enum EWMZBCityState {
  Invincible,
  Health,
  Sick,
  Dead,
}

/** The looks of a city. */
export enum EWMZBCitySkin {
  One = 1,
  Two,
  Three,
}

export interface MapCity {
  cityID: number;
  name: string;
  iconID: number;
  sid: number;
  cityHP: number;
  residueCityHp: number;
  cityLV: number;
  skinID: EWMZBCitySkin;
  state: EWMZBCityState;
  /** The place in the group, from 1; -1 for the beast. */
  rank: number;
  /** The sect has done the most harm in its group. */
  isJmMaxHurt: boolean;
  /** Set on the city of the member who has done the most harm in the group. */
  maxHurtMember?: CityInfo['maxHurtMember'];
  isBoss: boolean;
}

/** Stands in the first place when all cities of a group have fallen. */
export const beast = (): MapCity => ({
  cityID: BEAST,
  name: gutil_char('LYWMZBCITYMAP_38'),
  iconID: -1,
  sid: -1,
  cityHP: 10_000,
  residueCityHp: 10_000,
  cityLV: 100,
  skinID: EWMZBCitySkin.One,
  state: EWMZBCityState.Health,
  rank: -1,
  isJmMaxHurt: false,
  isBoss: true,
});

export function cityStateOf(city: CityInfo, war: EWMZBState): EWMZBCityState {
  const { residueCityHp = 0, cityHp = 0 } = city;
  if (!isFight(war)) return EWMZBCityState.Invincible;
  if (residueCityHp <= 0) return EWMZBCityState.Dead;
  return residueCityHp > cityHp / 2 ? EWMZBCityState.Health : EWMZBCityState.Sick;
}

const serverOf = ({ gid, list }: CityInfo): number => gid ?? list?.[0]?.sid ?? 1;

export function mapCityOf(city: CityInfo, war: EWMZBState, rank: number, isJmMaxHurt = false): MapCity {
  const { id = 0, name = '', icon = 0, cityHp = 0, residueCityHp = 0, cityLv = 0 } = city;
  return {
    cityID: id,
    name,
    iconID: icon,
    sid: serverOf(city),
    cityHP: cityHp,
    residueCityHp,
    cityLV: cityLv,
    skinID: 1 + (id % 3),
    state: cityStateOf(city, war),
    rank,
    isJmMaxHurt,
    isBoss: false,
  };
}

/** The cities of a group in their order on the map: the own one first, and the beast before all once nobody stands. */
export function mapCitiesOf(
  cities: readonly CityInfo[],
  stage: EWMZBCityWarStage,
  war: EWMZBState,
  ownId: number,
): MapCity[] {
  const { wmzbGroupScore = 0 } = gxls.getter.getYyzcBaseConfig();
  const scoreOf = (city: CityInfo) =>
    harmOf(city, stage) + (city.residueCityHp ?? 0) * (1 + (city.cityAddition ?? 0)) * wmzbGroupScore;
  const inOrder = cities.toSorted((a, b) => scoreOf(b) - scoreOf(a) || (b.cityHp ?? 0) - (a.cityHp ?? 0));
  const mostHarm = Math.max(0, ...cities.map((city) => harmOf(city, stage)));
  const leader = mostHarm > 0 ? inOrder.find((city) => harmOf(city, stage) === mostHarm) : undefined;
  const shown = cities.map((city) => mapCityOf(city, war, inOrder.indexOf(city) + 1, city === leader));
  const champion = cities.toSorted((a, b) => (b.maxHurtMember?.harm ?? 0) - (a.maxHurtMember?.harm ?? 0))[0];
  const home = shown.find(({ cityID }) => cityID === champion?.id);
  if (home) home.maxHurtMember = champion?.maxHurtMember;
  const own = shown.findIndex(({ cityID }) => cityID === ownId);
  if (own > 0) [shown[0], shown[own]] = [shown[own]!, shown[0]!];
  return shown.some(({ residueCityHp }) => residueCityHp > 0) ? shown : [beast(), ...shown];
}

/** The group of the own city in a stage, or -1 if it isn't in it. */
export const ownGroupOf = (city: CityInfo | null, stage: EWMZBCityWarStage): number =>
  city && isInStage(city, stage) ? groupOf(city, stage) || 1 : -1;

// The cities of the alliance war by stage, group and place, for both sides.
import type { CityInfo } from './wmzbTypes';
import { EIsUpgrade, EUpgrade, EWarGroup, EWMZBCityWarStage } from './wmzbTypes';

const { Low, Medium, High } = EWMZBCityWarStage;

type Places = Pick<CityInfo, 'id' | `${EWarGroup}` | `${EUpgrade}` | 'roundHarms' | 'cityHp'>;

/** The fields of a city that belong to a stage. */
export const stageFields = {
  [Low]: { group: EWarGroup.LOW_GROUP_Id, risen: undefined, harm: 'lowRoundHarm' },
  [Medium]: { group: EWarGroup.MEDIUM_GROUP_Id, risen: EUpgrade.MEDIUM_STATE, harm: 'mediumRoundHarm' },
  [High]: { group: EWarGroup.HIGH_GROUP_Id, risen: EUpgrade.HIGH_STATE, harm: 'highRoundHarm' },
} as const;

export function isInStage(city: Places, stage: EWMZBCityWarStage): boolean {
  const { risen } = stageFields[stage];
  return !risen || city[risen] === EIsUpgrade.YES;
}

/** The latest stage that a city has reached. */
export const stageOf = (cities: readonly Places[]): EWMZBCityWarStage =>
  [High, Medium].find((stage) => cities.some((city) => isInStage(city, stage))) ?? Low;

export const groupOf = (city: Places, stage: EWMZBCityWarStage): number => city[stageFields[stage].group] ?? 0;

export const harmOf = ({ roundHarms }: Places, stage: EWMZBCityWarStage): number =>
  roundHarms?.[stageFields[stage].harm] ?? 0;

/** The groups of a stage, in the order in which the cities name them. */
export const groupsOf = (cities: readonly Places[], stage: EWMZBCityWarStage): number[] => [
  ...new Set(cities.filter((city) => isInStage(city, stage)).map((city) => groupOf(city, stage))),
];

export const citiesIn = <City extends Places>(
  cities: readonly City[],
  stage: EWMZBCityWarStage,
  group: number,
): City[] => cities.filter((city) => isInStage(city, stage) && groupOf(city, stage) === group);

/** The cities of a group by what they have achieved in the stage's round, the best first. */
export const byPlace = <City extends Places>(cities: readonly City[], stage: EWMZBCityWarStage): City[] =>
  cities.toSorted((a, b) => harmOf(b, stage) - harmOf(a, stage) || (b.cityHp ?? 0) - (a.cityHp ?? 0));

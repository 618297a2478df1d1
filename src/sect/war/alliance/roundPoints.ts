import { gxls } from '@/config/gxls';
import './warRows';
import { EWMZBCityWarStage } from './wmzbTypes';

const tables = {
  [EWMZBCityWarStage.Low]: 'wmzbInitialRankScore',
  [EWMZBCityWarStage.Medium]: 'wmzbMediumRankScore',
  [EWMZBCityWarStage.High]: 'wmzbHighRankScore',
} as const;

/** The points that a place in a group brings. The first band is a single place. */
export function pointsOfPlace(stage: EWMZBCityWarStage, place: number): number {
  const bands = gxls.getter.getYyzcBaseConfig()[tables[stage]] ?? [];
  const band = bands.find(([, last], index) =>
    index ? place > bands[index - 1]![1] && place <= last : place === last,
  );
  return band?.[0] ?? 0;
}

// What the buds of the jade tree cost and hold, for both sides.
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import '../betweenFightsRows';
import type { WmzbRewardRow } from '../warRows';

export const BUDS = 9;

export const prizeOf = (id: number | undefined): WmzbRewardRow | undefined =>
  gxls.getter.getByIdAndName(EXlsName.WMZB_REWARD, id);

/** The price of one bud. Above the last floor of the table it stays the same. */
export function budCost(floor: number): Goods | undefined {
  const rows = gxls.getter.getYyzcBaseConfig().wmzbJackpotConsume ?? [];
  const row = rows.find(([each]) => each === floor) ?? rows.findLast(([each]) => each < floor);
  return row && [row[1], row[2]];
}

/** What every bud draws from, with weights. */
export const budPool = (): readonly Goods[] => prizeOf(gxls.getter.getYyzcBaseConfig().wmzbJackpotReward)?.reward ?? [];

/** What the heart of a floor holds. On the first of the top floors there is the tree's fruit, too. */
export function heartOf(floor: number): Goods[] {
  const { wmzbJackpotExtraReward = [], wmzbJackpotLastReward = [] } = gxls.getter.getYyzcBaseConfig();
  const [top, heart, fruit] = wmzbJackpotLastReward[0] ?? [];
  const prizes =
    top && floor >= top
      ? [heart, floor === top ? fruit : undefined]
      : [wmzbJackpotExtraReward.find(([each]) => each === floor)?.[1]];
  return prizes.flatMap((id) => prizeOf(id)?.reward ?? []);
}

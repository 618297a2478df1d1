// The client and the realm share these rules of the spirit veins.
import { gxls } from '@/config/gxls';
import { rowsOf } from '@/config/lookups/tableRows';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { BASE_VALUE } from '@/core/constants/numbers';
import './mountainAccessor';
import type { StoreTierRow, TreeRow } from './veinRows';

const params = () => gxls.getter.getMountainParam();

export const treeRow = (id: number | undefined): TreeRow | undefined =>
  gxls.getter.getByIdAndName(EXlsName.SHANG_GU_LING_MAI_RESOURCES, id);

export const treeRows = (): TreeRow[] => rowsOf(EXlsName.SHANG_GU_LING_MAI_RESOURCES);

/** The most squirrels that somebody with `owned` of them can send to a tree. */
export const mostAtTree = ({ squirrelNum, SeparationNum }: TreeRow, owned: number): number =>
  squirrelNum >= owned ? owned : SeparationNum;

export interface TiredStage {
  tired: number;
  speed: number;
  txtDesc: number;
}
/** The stages of tiredness, the fresh one first. */
export const tiredStages = (): TiredStage[] =>
  (params().tiredStages ?? []).map(([tired, speed, txtDesc]) => ({ tired, speed, txtDesc }));

export const mostTired = (): number => tiredStages().at(-1)?.tired ?? 0;

/** How fast squirrels set out at this tiredness. */
export function speedAt(tired: number): number {
  const stages = tiredStages();
  return (stages.find((stage) => tired <= stage.tired) ?? stages.at(-1))?.speed ?? BASE_VALUE;
}

const firstSquirrels = () => params().initialSeparation ?? 1;
export const mostSquirrels = (): number => firstSquirrels() + (params().squirrelPrices ?? []).length;
/** The price of the next squirrel; nothing once the player has them all. */
export const squirrelPrice = (owned: number): Goods | undefined =>
  params().squirrelPrices?.[Math.max(0, owned - firstSquirrels())];

/** One tree in `oneIn` walks on, after this many minutes. */
export const walkingTrees = (): [oneIn: number, minutes: number] => params().walkingTrees ?? [Infinity, 0];

export const storeTier = (id: number | undefined): StoreTierRow | undefined =>
  gxls.getter.getByIdAndName(EXlsName.CORNUCOPIA, id);

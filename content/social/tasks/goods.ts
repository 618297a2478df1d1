import type { Goods } from '@/config/tables';

const item =
  (id: number) =>
  (num: number): Goods => [id, num];

/** The goods that tasks pay. */
export const stones = item(201);
export const jade = item(202);
export const travel = item(206);
export const rootPills = item(1001);
export const breathPills = item(1002);
export const lanterns = item(1101);
export const lamps = item(1102);
export const sand = item(1201);
export const greenCaskets = item(1301);
export const sandalCaskets = item(1302);
export const choiceCaskets = item(1303);
export const cores = item(3001);
export const thresholdStones = item(3002);
export const starSouls = item(3003);
export const iron = item(3101);
export const herbs = item(3104);

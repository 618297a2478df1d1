// What stands on the war's map, and how often. Where it stands is drawn anew each week (realm/sect/war/layout.ts).
import { EXlsName } from '@/config/xlsName';
import { EJmWarGridType as Type, type WarGridRow } from '@/sect/war/warTypes';
import { table } from '../../table';
import { BOX, BOX_REWARDS, SECT_BOX, SECT_BOX_REWARDS } from './goods';

/** By the night in which they fall, from the rim inwards; the last one stays. Together they are a power of two. */
const gates = [32, 16, 8, 4, 2, 1, 1].map((num, night): WarGridRow => ({
  id: 301 + night,
  type: Type.BUILDING,
  num,
  model: `gate${night}`,
}));
const towers = [16, 8].map((num, ring): WarGridRow => ({
  id: 601 + ring,
  type: Type.TOWER,
  num,
  model: `tower${ring}`,
}));

/** Better ones lie nearer to the middle, and cost more protection. */
const boxes = [18, 14, 10, 8, 5, 3].map((num, kind): WarGridRow => ({
  id: 501 + kind,
  type: Type.BOX,
  num,
  model: 'box',
  item: BOX,
  reward: BOX_REWARDS[kind],
  para: 20 + 10 * kind,
}));
const sectBoxes = [8, 5, 3].map((num, kind): WarGridRow => ({
  id: 401 + kind,
  type: Type.JM_BOX,
  num,
  model: 'jmBox',
  item: SECT_BOX,
  reward: SECT_BOX_REWARDS[kind],
  para: 30 + 15 * kind,
}));

const scenery: [id: number, model: string, num: number][] = [
  [201, 'pine', 60], [202, 'bare', 36], [203, 'rock', 44], [204, 'cairn', 18], [205, 'peak', 40],
  [206, 'pond', 12], [207, 'reeds', 24], [208, 'banner', 12], [209, 'bones', 10],
]; // prettier-ignore
const decorations = scenery.map(([id, model, num]): WarGridRow => ({
  id,
  type: Type.DECORATION,
  num,
  model,
}));

/** Whoever lifts the fog leaves a light here and there, so that explored land is seen from afar. */
const torches: WarGridRow = { id: 101, type: Type.EMPTY, num: 90, model: 'torch' };

export default table(EXlsName.JIE_MENG_WAR, [torches, ...decorations, ...gates, ...sectBoxes, ...boxes, ...towers]);

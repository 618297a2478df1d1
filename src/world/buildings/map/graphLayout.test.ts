import { expect, it } from 'vitest';
import { EWorldBuildingEventType as Type } from '../../worldTypes';
import { layOutGraph } from './graphLayout';

const RETURN = 9;

function layOut(graph: Record<number, number[]>) {
  const events = Object.entries(graph).map(([id, nextIds]) => ({ id: Number(id), nextIds }));
  return layOutGraph(events, [], (id) => ({ needType: id === RETURN ? Type.RETURN : Type.NORMAL }));
}

// prettier-ignore
it.each<[string, Record<number, number[]>, string, number[]]>([
  ['a chain', { 1: [2], 2: [3], 3: [] }, '2,0 2,1 2,2', [2, 1, 3]],
  ['a fork that joins', { 1: [2, 3], 2: [4], 3: [4], 4: [] }, '2,0 1,1 3,1 2,2', [1, 3, 3]],
  ['branches of two lengths', { 1: [2, 4], 2: [3], 3: [4], 4: [5], 5: [] }, '2,0 1,1 1,2 2,3 2,4', [1, 3, 5]],
  ['four choices', { 1: [2, 3, 4, 5], 2: [], 3: [], 4: [], 5: [] }, '2,0 0,1 1,1 3,1 4,1', [0, 5, 2]],
  ['a way back', { 1: [2], 2: [RETURN], [RETURN]: [1] }, '2,0 2,1 2,2', [2, 1, 3]],
  ['a missing event', { 1: [2, 7], 2: [] }, '2,0 1,1', [1, 2, 2]],
  ['a cycle without a way back', { 1: [2], 2: [3], 3: [1] }, '2,0 2,1 2,2', [2, 1, 3]],
])('lays out %s', (_name, graph, cells, size) => {
  const { mapData, xMin, xNum, yNum } = layOut(graph);
  expect(Object.values(mapData).map(({ x, y }) => `${x},${y}`).join(' ')).toBe(cells);
  expect([xMin, xNum, yNum]).toEqual(size);
});

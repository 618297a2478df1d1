/*
 * Checks the grid of a run's map, first on small graphs with known cells and then on all the runs
 * of the content.
 */
import { expect, it } from 'vitest';
import '#content/testing';
import { getConfigByFilter } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { EWorldBuildingEventType as Type, EWorldNpcBtnType } from '../../worldTypes';
import { buildingEventRow, entryOf, graphFrom } from '../buildingRules';
import { layOutGraph } from './graphLayout';

const RETURN = 9;

/**
 * Turns a short table of id to next ids into events, with nothing passed yet. Only the id `RETURN`
 * gets the type that ends a path.
 */
function layOut(graph: Record<number, number[]>) {
  const events = Object.entries(graph).map(([id, nextIds]) => ({ id: Number(id), nextIds }));
  return layOutGraph(events, [], (id) => ({ needType: id === RETURN ? Type.RETURN : Type.NORMAL }));
}

// prettier-ignore
it.each<[string, Record<number, number[]>, string, number[]]>([
  ['a chain', { 1: [2], 2: [3], 3: [] }, '2,0 2,1 2,2', [2, 1, 3]],
  ['a fork that joins', { 1: [2, 3], 2: [4], 3: [4], 4: [] }, '2,0 1,1 3,1 2,2', [1, 3, 3]],
  ['branches of two lengths', { 1: [2, 4], 2: [3], 3: [4], 4: [5], 5: [] }, '2,0 1,1 1,2 2,3 2,4', [1, 3, 5]],
  ['a fork below a join', { 1: [2, 3], 2: [3], 3: [4, 5], 4: [], 5: [] }, '2,0 1,1 2,2 1,3 3,3', [1, 4, 4]],
  ['four choices', { 1: [2, 3, 4, 5], 2: [], 3: [], 4: [], 5: [] }, '2,0 0,1 1,1 3,1 4,1', [0, 5, 2]],
  ['a way back', { 1: [2], 2: [RETURN], [RETURN]: [1] }, '2,0 2,1 2,2', [2, 1, 3]],
  ['a missing event', { 1: [2, 7], 2: [] }, '2,0 1,1', [1, 2, 2]],
  ['a cycle without a way back', { 1: [2], 2: [3], 3: [1] }, '2,0 2,1 2,2', [2, 1, 3]],
])('lays out %s', (_name, graph, cells, size) => {
  // Integer keys come in ascending order, so the cells are listed by event id. For four choices
  // the offsets -2, -1, 1 and 2 around column 2 give columns 0, 1, 3 and 4.
  const { mapData, xMin, xNum, yNum } = layOut(graph);
  expect(Object.values(mapData).map(({ x, y }) => `${x},${y}`).join(' ')).toBe(cells);
  expect([xMin, xNum, yNum]).toEqual(size);
});

// Two events in one cell would make the set smaller than the list. The soft check goes on, so one
// run reports all the buttons that fail.
it('gives every event of the content a cell of its own', () => {
  for (const button of getConfigByFilter(EXlsName.BUILD_JUMP, ({ type }) => type === EWorldNpcBtnType.BUILDING)) {
    const events = graphFrom(entryOf(button).startId);
    const cells = Object.values(layOutGraph(events, [], buildingEventRow).mapData).map(({ x, y }) => `${x},${y}`);
    expect.soft(new Set(cells).size, `button ${button.id}: ${cells.join(' ')}`).toBe(events.length);
  }
});

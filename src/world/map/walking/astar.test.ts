/*
 * Pins down the exact paths of the search, including the choice between equally short ones, and
 * the corner points that `planRoute` makes of them.
 */
import { expect, it, vi } from 'vitest';
import { AStar, Grid, NO_PATH } from './astar';
import { planRoute } from './route';

/**
 * The grid has no bounds, so this square from -6 to 6 is what lets a failing search end.
 */
const isOpen = (blocked: string) => (x: number, y: number) =>
  Math.max(Math.abs(x), Math.abs(y)) <= 6 && !blocked.split(' ').includes(`${x},${y}`);

function search(astar: AStar, x: number, y: number, blocked = ''): boolean {
  const grid = new Grid((column, row) => ({ walkable: isOpen(blocked)(column, row) }));
  grid.setStartNode(0, 0);
  grid.setEndNode(x, y);
  return astar.findPath(grid);
}

const pathOf = ({ path }: AStar) => path.map(({ x, y }) => `${x},${y}`).join(' ');

// A blocked start is left diagonally, because a straight step also checks the start cell itself.
it.each([
  [0, 0, '0,0', '0,0'],
  [2, 1, '', '0,0 1,0 2,1'],
  [1, 2, '', '0,0 0,1 1,2'],
  [3, 1, '', '0,0 1,0 2,0 3,1'],
  [2, 0, '1,0', '0,0 0,-1 1,-1 2,-1 2,0'],
  [1, 1, '1,0', '0,0 0,1 1,1'],
  [1, 0, '0,0', '0,0 1,-1 1,0'],
])('finds the path to %i,%i with "%s" blocked', (x, y, blocked, path) => {
  const astar = new AStar();
  expect(search(astar, x, y, blocked)).toBe(true);
  expect(pathOf(astar)).toBe(path);
});

it('keeps the last path when the goal is walled off', () => {
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  const astar = new AStar();
  search(astar, 1, 0);
  // The diagonal from 5,5 would cut two blocked corners, so the goal is out of reach.
  expect(search(astar, 6, 6, '5,6 6,5')).toBe(false);
  expect([pathOf(astar), log.mock.calls]).toEqual(['0,0 1,0', [[NO_PATH]]]);
  log.mockRestore();
});

it('reduces a path to its corners and ends exactly on the goal', () => {
  const map = { areApart: () => false, notWalkable: (x: number, y: number) => !isOpen('1,0')(x, y) };
  const route = (x: number, y: number) => planRoute(new AStar(), map, { x: 0, y: 0 }, { x, y });
  // Cells are 72 apart here, so 150,10 lies in cell 2,0, and the detour runs through row -1.
  expect(route(150, 10)).toEqual([
    { x: 0, y: -72 },
    { x: 144, y: -72 },
    { x: 150, y: 10 },
  ]);
  expect(route(5, 5)).toEqual([{ x: 5, y: 5 }]);
});

/*
 * Checks every world's map against the game's own parser and walking code. The map is built
 * without residents, loaded into a cell matrix, and then opened one area at a time. In each round
 * the reach of all places from the start is compared with what the open areas allow.
 */
import { expect, it } from 'vitest';
import { CellMatrix } from '@/world/map/ground/cellMatrix';
import { customInfo, customPlacement } from '@/world/map/ground/itemInfo';
import { WMapParser } from '@/world/map/ground/wMapParser';
import { approachPosition } from '@/world/map/walking/route';
import { cellOf, firstAreas } from '@/world/map/worldConstants';
import { customModel, mapFile } from './mapFile';
import { site, spots, worlds } from './sites';
import { terrainOf } from './terrain';

it.each(worlds)('world $id: each site can be reached exactly from the time its area opens', (world) => {
  const config = mapFile(world, terrainOf(world), [], []);
  const parser = new WMapParser();
  parser.set(config);
  const cells = new CellMatrix(parser);
  cells.load(config);
  const start = site(world.id, 'start');
  // Only the city keeps its own model; other sites are tested as a temple and spots as a figure.
  const places = world.areas.flatMap(({ sites }, index) => [
    ...Object.keys(sites).map((name) => ({ ...site(world.id, name), model: name === 'city' ? name : 'temple' })),
    ...spots(world.id, index + 1).map((spot) => ({ ...spot, model: 'figure:fox' })),
  ]);

  const faults = new Set<string>();
  for (let open = 1; open <= world.areas.length; open++) {
    cells.mask(world.id, firstAreas(open));
    for (const place of places) {
      const name = `${place.x},${place.y} with ${open} areas open`;
      // The comparison on the right binds first. With 2 areas open, a place in area 3 must be cut
      // off and one in area 2 must not.
      if (cells.areApart(start, place) !== place.area > open) faults.add(`reach of ${name}`);
      if (place.area !== open) continue;
      const model = customModel(place.model)!;
      const item = customInfo(world.id, customPlacement(0, place.model, model, place), model);
      // The walker comes from one unit left and right, as the stopping place may differ by side.
      for (const side of [-1, 1]) {
        const stop = cellOf(approachPosition(item, item.x + side, cells));
        if (cells.areApart(start, stop)) faults.add(`approach to ${name}`);
      }
    }
  }
  expect([...faults]).toEqual([]);
});

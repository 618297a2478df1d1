import { expect, it } from 'vitest';
import {
  alert,
  arrange,
  cutConnection,
  enter,
  isOpen,
  layer,
  me,
  open,
  refuseNext,
  skip,
  skipGuides,
  startAtLevel,
  takeTips,
  until,
  type View,
  wait,
} from '#play';
import { EStatusCode, gui, gutil_char } from '@/game';
import { joinSect } from '@/sect/testing';
import { sectIdOf } from '#realm/sect/sectRecords';
import { changeBand } from '#realm/sect/war/bands';
import { changeLand, freeGates, openTile, warn, warOf } from '#realm/sect/war/war';
import type { Player } from '#realm/server/player';
import { ZMWarProto } from '../warProto';
import { jmWarParserMapKey } from '../warRules';
import { EJmWarBuildingStatus } from '../warTypes';
import { zMWarMgr } from '../zMWarMgr';

/** On a Monday morning the rim of the map is marked, and the player's base stands there. */
const MONDAY = '2027-03-01T10:30';

const handler = () => zMWarMgr.isomap!.handler;
const arrived = () => until(() => !!zMWarMgr.isomap && !handler().moving);

async function openMap(): Promise<View> {
  const map = await open('lyZMWarMap');
  await arrived();
  return map;
}

/** The fog tiles that no panel covers, with their places. */
const fogInSight = (map: View) =>
  map.parts('cover').flatMap((cover) => {
    const { x, y } = cover.node.parent!;
    const { width, height } = map.node.search('content')!;
    const tile = handler().positionToRowCol(x + width / 2, y + height / 2);
    const { x: left, y: up } = cover.node.worldPosition;
    const { x: middle, y: centre } = map.node.worldPosition;
    return Math.abs(left - middle) < 250 && Math.abs(up - centre + 110) < 320 ? [{ cover, ...tile }] : [];
  });
const isNearOpen = ({ col, row }: { col: number; row: number }) =>
  [[-1, 0], [1, 0], [0, -1], [0, 1]].some(([c, r]) => !handler().isMask(col + c!, row + r!)); // prettier-ignore

/** Moves to where the sect's land ends, and returns a fog tile that a torch reaches. Members may have lifted those at home. */
async function findNearFog(map: View) {
  const inland = Array.from({ length: 25 * 25 }, (_, tile) => ({
    col: 6 + Math.floor(tile / 25),
    row: 6 + (tile % 25),
  }));
  const { col, row } = inland.find((tile) => handler().isMask(tile.col, tile.row) && isNearOpen(tile))!;
  handler().focus(`0_${col}_${row}`);
  await arrived();
  return fogInSight(map).find(isNearOpen)!;
}

/** A part of the thing that stands at a key's place. */
function partAt(map: View, name: string, key: string): View {
  const [, col, row] = jmWarParserMapKey(key);
  const { x, y } = handler().rowColToPosition(col, row);
  return map.parts(name).find(({ node }) => node.parent!.x === x && node.parent!.y === y)!;
}

it('is reached from the sect, and lifts fog for a torch', async () => {
  await enter('rich', { at: MONDAY });
  const hub = await open('lyZMMain');
  await hub.tap('lyZMWarMain');
  await layer('lyZMWarMain').tap('btnStart');
  await arrived();
  const map = layer('lyZMWarMap');
  expect([map.textOf('round'), map.textOf('supplies')]).toEqual(['2', '30']);

  const near = await findNearFog(map);
  await near.cover.tap();
  expect([handler().isMask(near.col, near.row), map.textOf('supplies')]).toEqual([false, '29']);
  handler().focus('0_18_18');
  await arrived();
  await fogInSight(map)[0]!.cover.tap();
  expect(takeTips().join()).toContain('doesn’t reach');

  await arrange((player) => (changeBand(player).supplies = 30));
  // Only a new opening tells the client.
  await map.tap('btnClose');
  const again = await openMap();
  await (await findNearFog(again)).cover.tap();
  expect(takeTips().join()).toContain('No torches left');

  // Members of the sect lift fog by the hour, and the map left open counts what they find.
  await skip({ hours: 12 });
  const found = again.textOf('foundMsg');
  await layer('lyZMWarMap').tap('btnClose');
  expect((await openMap()).textOf('foundMsg')).toBe(found);
});

it('warns of the coming night, and moves the sect to a free gate', async () => {
  await enter('rich', { at: MONDAY });
  await arrange((player) => {
    const land = changeLand(player.realm, warOf(player), sectIdOf(player));
    land.fog = land.fog.map((_word, col) => col + 2 ** 43 - 64);
  });
  const map = await openMap();
  expect(map.textOf('tip')).toContain('falls tonight');
  const home = zMWarMgr.selfKey;
  const free = freeGates(warOf(me()))[0]!;
  handler().focus(free);
  await arrived();
  await partAt(map, 'emptyBuiding', free).tap();
  await layer('lyZMWarBuid').tapText('Move here');
  await alert.confirm();
  expect([zMWarMgr.selfKey, zMWarMgr.getBuidInfo(home)!.jmId, zMWarMgr.jmMoveNum]).toEqual([free, 0, 1]);
  expect(map.has('perTip')).toBe(false);
});

it('shows the land around the base to whoever joins during the war', async () => {
  const arrangeNew = (player: Player) => {
    startAtLevel(player, 72);
    skipGuides(player);
    // The sects have been at war for days, and none of them has players.
    warOf(player);
  };
  await enter('new', { day: 15, arrange: arrangeNew });
  await arrange((player) => joinSect(player));
  await openMap();
  const [, col, row] = jmWarParserMapKey(zMWarMgr.selfKey);
  expect(handler().isMask(col, row)).toBe(false);
});

it('burns down while somebody looks', async () => {
  await enter('rich', { at: '2027-03-01T20:50' });
  const map = await openMap();
  const home = zMWarMgr.selfKey;
  // A stand-in leader finds another gate in the last hour, since no player has.
  await skip({ hours: 1 });
  expect(jmWarParserMapKey(zMWarMgr.selfKey)[0]).toBe(302);
  await skip({ hours: 1 });
  expect([map.textOf('round'), zMWarMgr.getBuidInfo(home)!.status]).toEqual(['3', EJmWarBuildingStatus.DESTROY]);
  expect(map.textOf('topPerTime')).toContain('16 gates');

  // The map first shows what has fallen.
  await until(() => isOpen('lyZMWarRoundSettle'));
  await layer('lyZMWarRoundSettle').tap('btnClose');
  await map.tap('btnClose');
  await arrange((player) => {
    const land = changeLand(player.realm, warOf(player), sectIdOf(player));
    land.fog = land.fog.map((_word, col) => col + 2 ** 43 - 64);
    warn(player.realm, warOf(player), sectIdOf(player), zMWarMgr.selfKey, player.realm.now() + 600_000);
  });
  const again = await openMap();
  expect(again.has('warTag')).toBe(true);
  handler().focus(home);
  await arrived();
  takeTips();
  await partAt(again, 'destroyBuiding', home).tap();
  expect([isOpen('lyZMWarBuid'), takeTips()]).toEqual([false, [gutil_char('LYZMWARBUID_25')]]);
});

it('shows the new week alone to a player who has slept over its beginning', async () => {
  await enter('rich', { at: MONDAY });
  let map = await openMap();
  await cutConnection(() => skip({ days: 7 }));
  await wait(1);
  const seen = () => [handler().itemKeys.toSorted(), map.textOf('survivalJMNum')];
  const left = seen();
  gui.closeLayer('all');
  map = await openMap();
  expect(left).toEqual(seen());
});

it('is dragged within the land, and remembers its folded panel', async () => {
  await enter('rich', { at: MONDAY });
  let map = await openMap();
  const content = map.node.search('content')!;
  const before = { ...content.position };
  // A finger that hardly moves is a tap, here on the own gate.
  await map.drag({ x: 6 });
  expect(content.position).toEqual(before);
  await layer('lyZMWarBuid').tap('btnClose');
  for (let pull = 0; pull < 9; pull++) await map.drag({ x: -600, y: 500 });
  const edge = { ...content.position };
  await map.drag({ x: -300, y: 300 });
  expect(content.position).toEqual(edge);

  await map.tap('btnSort');
  await wait(1);
  expect(map.has('foundMsg')).toBe(true);
  await map.tap('btnClose');
  map = await openMap();
  expect(map.node.search('btnShrinkPanle')!.x).toBeLessThan(-360);
});

it('catches up after a lost connection and at midnight, and closes without an answer', async () => {
  await enter('rich', { at: '2027-02-28T23:30' });
  const map = await openMap();
  await (await findNearFog(map)).cover.tap();
  const near = await findNearFog(map);
  await cutConnection(() =>
    arrange((player) => openTile(changeLand(player.realm, warOf(player), sectIdOf(player)), near.col, near.row)),
  );
  await wait(1);
  expect([handler().isMask(near.col, near.row), map.textOf('supplies')]).toEqual([false, '29']);
  await skip({ hours: 1 });
  expect(map.textOf('supplies')).toBe('30');

  await map.tap('btnClose');
  refuseNext(ZMWarProto.GETINFO, EStatusCode.WAR_OUT);
  gui.openLayer('lyZMWarMap');
  await wait(1);
  expect([isOpen('lyZMWarMap'), takeTips().join()]).toEqual([false, expect.stringContaining('no part in the war')]);
});

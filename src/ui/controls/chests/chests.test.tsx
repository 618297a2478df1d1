/*
 * Builds the chest from its prefab before each test, puts it into a status, and compares what it
 * shows as one string. `look` makes that string from the icon's frame and the active effect and
 * check mark nodes, and `tap` stands for a player's click.
 */
import { beforeEach, expect, it } from 'vitest';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { Sprite } from '@/engine/draw/sprite';
import { game } from '@/engine/game';
import { Node } from '@/engine/node';
import { instantiate } from '@/engine/prefab/instantiate';
import { Skeleton } from '@/engine/skeleton/skeleton';
import { Chest } from './chests';
import type { ChestInfo } from './chestCell';
import { PfBaoXiangItem } from './pfBaoXiangItem';

const { UNFINISHED, FINISHED, RECEIVED } = EReceiveStatus;

let node: Node;
let chest: PfBaoXiangItem;
// The prefab gives both kinds of chest the same pictures, so distinct names replace them here.
// Otherwise a mix-up of common and last chest would go unnoticed.
beforeEach(() => {
  game.showScene(new Node('scene'));
  node = instantiate(<Chest />);
  game.scene!.addChild(node);
  chest = node.getComponent(PfBaoXiangItem)!;
  Object.assign(chest, { sPArr: ['shut', 'SHUT'], finishArr: ['open', 'OPEN'] });
});
const tap = () => node.emit('click', undefined!, undefined!);
/** Describes the chest's frame and its other visible parts. */
const look = () => {
  // An icon without a frame adds an empty string, hence the leading space in ' animation'.
  const extras = node.children.filter((child) => child.active && child.name.startsWith('n'));
  return [
    node.childByName('spIcon')!.getComponent(Sprite)!.frame,
    ...extras.map((child) => child.getComponent(Skeleton)?.playing ?? child.name),
  ].join(' ');
};

it.each<[ChestInfo, string]>([
  [{ status: UNFINISHED }, 'shut'],
  [{ status: UNFINISHED, end: true }, 'SHUT'],
  [{ status: FINISHED }, ' animation'],
  [{ status: FINISHED, end: true }, ' animation3'],
  [{ status: RECEIVED, end: true }, 'OPEN nCheckbg'],
  [{ status: RECEIVED }, 'open nCheckbg'],
])('%o', (info, shown) => {
  chest.init(info);
  expect(look()).toBe(shown);
});

it('bursts open when it is tapped, unless the screen has changed it first', () => {
  const tapped: unknown[] = [];
  chest.init({ idx: 3, status: FINISHED, cb: ({ idx }) => tapped.push(idx) });
  tap();
  expect(look()).toBe(' animation animation2 animation');
  // This callback replaces the first, so `tapped` stays at [3]. It moves the chest to RECEIVED
  // during the tap, and no opening may then play over the new picture.
  chest.updateItem({ status: FINISHED, cb: () => chest.updateItem({ status: RECEIVED }) });
  tap();
  expect([look(), tapped]).toEqual(['open nCheckbg', [3]]);
});

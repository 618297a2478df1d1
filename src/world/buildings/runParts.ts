// Several of the buildings' screens share these display helpers.
import { gutil_char } from '@/game';
import { type Node } from '@/ui';
import type { Point } from '@/engine/math';
import { wanJieMgr } from '../wanJieMgr';
import { EWorldBuildingEventType as Type } from '../worldTypes';
import { FULLY_EXPLORED } from './buildingRules';

export const explorationOf = (buildingId: number): number =>
  Math.min(wanJieMgr.getNpcInfo(buildingId).explore, FULLY_EXPLORED);

export const exploreText = (buildingId: number): string => `${gutil_char('LYWJMAIN_11')}${explorationOf(buildingId)}%`;

export const exploreGainText = (gain: number): string => `${gutil_char('LYWJMAIN_11')}+${gain}%`;

/** The marks of the map, in the order of the legend's labels. The last one stands for all other kinds. */
export const EVENT_ICONS: readonly [icon: string, ...kinds: Type[]][] = [
  ['ui:icon-crowned-skull', Type.BOSS],
  ['ui:icon-locked-chest', Type.BOX],
  ['ui:icon-crossed-swords', Type.FIGHT],
  ['ui:icon-wooden-door', Type.DOOR],
  ['ui:icon-key', Type.KEY],
  ['ui:icon-sparkles', Type.FAN_PAI, Type.FISH, Type.QUESTION],
  ['ui:icon-return-arrow', Type.RETURN],
  ['ui:icon-boot-prints'],
];

export const iconOf = (kind: Type | undefined): string =>
  (EVENT_ICONS.find(([, ...kinds]) => kind && kinds.includes(kind)) ?? EVENT_ICONS.at(-1)!)[0];

/** The position of a node in the coordinates of another one. */
export const placeIn = (space: Node, node: Node): Point => space.toLocal(node.worldPosition);

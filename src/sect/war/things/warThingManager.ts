import type { Rect } from '@/engine/math';
import type { Node } from '@/ui';
import { IsoThingManager } from '@/world/iso';
import type { IThing } from '@/world/iso/isoThings';
import type { IsoItemInfo } from '@/world/iso/isoTypes';
import { EJmWarGridType } from '../warTypes';
import { zMWarMgr } from '../zMWarMgr';
import { BoxThing, JmBoxThing } from './boxThing';
import { BuildingThing } from './buildingThing';
import { PlaceThing } from './placeThing';
import { TowerThing } from './towerThing';

const things: Partial<Record<EJmWarGridType, new (info: IsoItemInfo, node: Node, key: string) => IThing>> = {
  [EJmWarGridType.BUILDING]: BuildingThing,
  [EJmWarGridType.TOWER]: TowerThing,
  [EJmWarGridType.BOX]: BoxThing,
  [EJmWarGridType.JM_BOX]: JmBoxThing,
};

/** The things on the war's map. */
export class WarThingManager extends IsoThingManager {
  /** Where the names of gates and towers stand, in the map's space. */
  nameplates(): Rect[] {
    return [...this.things.values()].flatMap((thing) => (thing instanceof PlaceThing && thing.nameplate) || []);
  }

  protected override makeThing(type: EJmWarGridType, info: IsoItemInfo, node: Node, key: string): IThing | undefined {
    const Thing = things[type];
    return Thing && new Thing(info, node, key);
  }

  protected override tapFog(col: number, row: number): void {
    zMWarMgr.hitTest([col, row]);
  }

  protected override onTapped(key: string): void {
    zMWarMgr.mapHoldIdPos = key;
  }
}

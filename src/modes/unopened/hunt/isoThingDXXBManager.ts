import type { Node } from '@/ui';
import { BoxThing } from '@/sect/war/things/boxThing';
import { EJmWarGridType } from '@/sect/war/warTypes';
import { type IsoItemInfo, IsoThingManager } from '@/world/iso';

/** The boxes of a hunt on an isometric map. Fog keeps its secrets. */
export class IsoThingDXXBManager extends IsoThingManager {
  protected override makeThing(type: EJmWarGridType, info: IsoItemInfo, node: Node, key: string) {
    return type === EJmWarGridType.BOX ? new BoxThing(info, node, key) : undefined;
  }

  protected override tapFog(col: number, row: number): void {
    console.log('[index]', `pos is masked => col=${col} row=${row}`);
  }
}

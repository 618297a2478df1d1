import { EMgr, gnet, IManager } from '@/game';
import type { ServerPoints } from '@/shell/points/pointData';
import { PointEvent } from '@/shell/points/pointMgr';
import type { MapPosition } from '@/shell/neighbours';

export const WorldProto = { WORLD_DATA: 'world.worldHandler.getWorld' } as const;

declare module '@/core/registry' {
  interface Managers {
    wanJie: WanJieManager;
  }
}

/** The open world. Its data come after the login, together with the player's points, and go to those who keep them. */
export class WanJieManager extends IManager {
  /** The map while it is loaded. */
  worldMap: { worldId: number; actorRawPos?: MapPosition | null } | null = null;
  /** The furthest world that the player has reached. */
  worldIdMax = 0;

  constructor() {
    super(EMgr.WAN_JIE);
    this.onSuccess(WorldProto.WORLD_DATA, ({ data }) => {
      if (data.point) this.emit(PointEvent.DATA, data.point as ServerPoints);
    });
  }

  /** At each login. */
  open(_isNew: boolean): void {
    gnet.send(WorldProto.WORLD_DATA, {});
  }

  /** Receives the "world" member of a push. The map keeps no state yet, so there is nothing to update. */
  notify(_route: string, _world: object): void {}

  /** The state of a building on the map; none is known while the map keeps no state. */
  getNpcInfo(_building: number): { unlockBtns?: number[] } | undefined {
    return undefined;
  }
}

export const wanJieMgr = new WanJieManager();

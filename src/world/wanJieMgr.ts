import { EMgr, gmgr, gnet, IManager } from '@/game';
import type { ServerPoints } from '@/shell/points/pointData';
import { PointEvent } from '@/shell/points/pointMgr';
import type { MapPosition } from '@/shell/neighbours';
import type { TaskData } from '@/social/tasks/taskData';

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
  /** The world events on the map; `id` is the EVENT_BASE row. */
  eventList: { id: number }[] = [];

  constructor() {
    super(EMgr.WAN_JIE);
    this.onSuccess(WorldProto.WORLD_DATA, ({ data }) => {
      if (data.point) this.emit(PointEvent.DATA, data.point as ServerPoints);
      gmgr.get(EMgr.REN_WU).setData(data.task as TaskData | undefined);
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

  /** The world event that is bound to a task; there is none while the map keeps no state. */
  eventByTaskID(_taskId: number): object | undefined {
    return undefined;
  }

  /** Requests the world's events again; there are none while the map keeps no state. */
  refreshEvents(): void {}
}

export const wanJieMgr = new WanJieManager();

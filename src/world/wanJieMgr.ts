import { EMgr, gnet, IManager, type Reply } from '@/game';
import type { ServerPoints } from '@/shell/points/pointData';
import { PointEvent } from '@/shell/points/pointMgr';

export const WorldProto = { WORLD_DATA: 'world.worldHandler.getWorld' } as const;

declare module '@/core/registry' {
  interface Managers {
    wanJie: WanJieManager;
  }
}

/** The open world. Its data come after the login, together with the player's points, and go to those who keep them. */
export class WanJieManager extends IManager {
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
}

export const wanJieMgr = new WanJieManager();

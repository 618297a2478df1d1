import type { Reply } from '@/core/events/reply';
import { EMgr, IManager } from '@/core/registry';
import { gnet } from '@/net/gnet';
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
    this.onproto(WorldProto);
  }

  /** At each login. */
  open(_isNew: boolean): void {
    gnet.send(WorldProto.WORLD_DATA, {});
  }

  override onRecv(_route: string, { rc, data }: Reply<typeof WorldProto.WORLD_DATA>): void {
    if (!rc && data.point) this.emit(PointEvent.DATA, data.point as ServerPoints);
  }
}

export const wanJieMgr = new WanJieManager();

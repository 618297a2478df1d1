import { TapLayer } from '@/ui';
import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';
import { ZongMenEvent } from '../sectEvents';
import { zongMenMgr } from '../zongMenMgr';
import { enterSect } from './joining';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyZMSearch: TapParams | void;
  }
}

/** The sects of the server, for a player without one. */
export class LyZMSearch extends TapLayer {
  override onInit(): void {
    // An application may be accepted while the player looks around, and the answer to a founding may be lost.
    this.on([ZongMenEvent.UPDATE_DETAIL, ZongMenEvent.GET_INFO], () => {
      if (zongMenMgr.id && !this.isWaiting) enterSect();
    });
  }
}

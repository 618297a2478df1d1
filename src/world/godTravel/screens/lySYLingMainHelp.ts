import { gnet, linkTextOf } from '@/game';
import { CommonProto } from '@/shell/common/commonEvents';
import { createDialog, fill, type Node, UIBase } from '@/ui';
import { TravelLink } from '../godTravelTypes';
import { averageLevelName } from './travelQueries';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lySYLingMainHelp: void;
  }
}

/** Explains the world's average level, which sets the extra quick rewards of players below it. */
export class LySYLingMainHelp extends UIBase {
  content!: Node;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'SY_AVERAGE' });
    gnet.query(CommonProto.GETWORLDAVGLV, {});
    fill(this, { eDesc: linkTextOf(TravelLink.MAIN, 'rule'), level: averageLevelName() });
  }
}

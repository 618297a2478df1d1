import { gnet, sprintf_g } from '@/game';
import { createDialog, type ETileListView, fill, type Node, UIBase } from '@/ui';
import type { jm } from '@/net/proto/messages';
import { serverNameOf } from '@/ranks/rankTexts';
import { ZMWarEvent, ZMWarProto } from '../warProto';
import { zMWarMgr } from '../zMWarMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** Calls back when it closes. */
    lyZMWarRoundSettle: (() => void) | void;
  }
}

/** The sects that fell in the last night. It is shown once a round. */
export class LyZMWarRoundSettle extends UIBase {
  content!: Node;
  svList!: ETileListView<jm.warHandler.WarBrief>;

  private cb: (() => void) | void = undefined;
  private hasInitLogs = false;

  override init(cb?: (() => void) | void): void {
    this.cb = cb;
    createDialog({ content: this.content, host: this, tid: 'ZMWAR_FALLEN', rows: this.svList });
    zMWarMgr.noteRound();
    fill(this, { round: sprintf_g('ZMWAR_ROUND', zMWarMgr.round) });
    this.on(ZMWarEvent.GETROUNDSETTLE, ({ data: { list = [] } }) => {
      this.svList.setRows(
        list,
        (cell, { sid = 0, name = '' }) =>
          fill(cell, { txt1: `${sprintf_g('sameless_134', `${serverNameOf(sid)} ${sid}`)} ${name}` }),
        { keepPos: this.hasInitLogs },
      );
      this.hasInitLogs ||= list.length > 0;
    });
    this.waitFor(gnet.query(ZMWarProto.GETROUNDSETTLE, {}));
  }

  override onClose(): void {
    this.cb?.();
  }
}

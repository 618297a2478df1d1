import { gnet, gui, gutil_char } from '@/game';
import { createDialog, type EditBox, fill, type Node, UIBase } from '@/ui';
import { UserProto } from '../userEvents';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lySettingDuiHuan: void;
  }
}

/** Sends a gift code; `userMgr` shows the reward. */
export class LySettingDuiHuan extends UIBase {
  content!: Node;
  editKey!: EditBox;

  override init(): void {
    createDialog({ host: this, content: this.content, tid: 'LYSETTINGDUIHUAN_0' });
    this.editKey.placeholder = gutil_char('LYSETTINGDUIHUAN_1');
    fill(this, { btnOK: () => this.redeem() });
  }

  private redeem(): void {
    const code = this.editKey.text;
    if (!code) return gui.tidTip('LYSETTINGDUIHUAN_1');
    gnet.send(UserProto.GET_CODEREWARD, { code });
    gui.closeLayer(this);
  }
}

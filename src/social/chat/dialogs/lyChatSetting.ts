import { gd, gui } from '@/game';
import { createDialog, fill, part, UIBase } from '@/ui';
import { LOCALSTORAGE_KEYS } from '@/core/constants/storageKeys';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { chatMgr } from '../chatMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyChatSetting: void;
  }
}

/** Chooses the channels that count toward the chat's red dot. Closing without saving drops the edits. */
export class LyChatSetting extends UIBase {
  private _checks: boolean[] = [];

  override onInit(): void {
    createDialog({ content: part(this, 'content'), host: this, tid: 'LYCHATSETTING_0' });
    fill(this, { btnSave: () => this.save() });
  }

  override init(): void {
    this._checks = chatMgr.getRedPointChecks();
    this.draw();
  }

  private draw(): void {
    chatMgr.getChatTab().forEach(({ txt, isHide }, index) => {
      const flip = () => {
        this._checks[index] = !this._checks[index];
        this.draw();
      };
      fill(part(this, `btn${index}`), { '.': { show: !isHide, click: flip }, txt, check: !!this._checks[index] });
    });
  }

  private save(): void {
    gd.user.set(LOCALSTORAGE_KEYS.CHAT_SETTING, this._checks);
    redPointMgr.refresh('lyChatMain');
    gui.closeLayer('lyChatSetting');
  }
}

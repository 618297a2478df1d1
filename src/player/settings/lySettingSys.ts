import { EBtnShow, gd, gui, isShowActiv } from '@/game';
import { createDialog, fill, Layout, type Node, part, UIBase } from '@/ui';
import { leaving } from '@/net/netAlert';
import { SdkMsg } from '@/sdk/messages/sdkMsg';
import { sdk } from '@/sdk/sdk';
import { settings } from '@/sdk/settings';
import { SettingEvent } from '@/shell/common/commonEvents';
import { askToDeleteAccount } from './deleteAccount';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lySettingSys: void;
  }
}

/** The device's switches by name. One that is absent is on. */
const OTHER_SETTING = 'OTHER_SETTING';
const isOn = (key: string) => gd.local.subValue<boolean>(OTHER_SETTING, key) ?? true;

/** Volumes, the device's switches, and the ways out of the account. */
export class LySettingSys extends UIBase {
  content!: Node;

  override init(): void {
    this.showSwitch('liveActivity', !!sdk.onMsg(SdkMsg.HAS_LIVE_ACTIVITY));
    this.showOperations();
    // The dialog takes its height from what is shown.
    for (const name of ['panel_operate', 'content']) part(this, name, Layout).apply();
    createDialog({ host: this, content: this.content, tid: 'LYSETTINGSYS_0' });
  }

  private showSwitch(key: string, show = true): void {
    const flip = () => {
      gd.local.set(OTHER_SETTING, { ...gd.local.get(OTHER_SETTING, {}), [key]: !isOn(key) });
      this.showSwitch(key);
    };
    fill(this, { [key]: show, [`${key}/tapBtn`]: { frame: isOn(key) ? 'ui:switch-on' : 'ui:switch', click: flip } });
  }

  private showOperations(): void {
    // True for a platform account, false for a guest, and nothing where the platform knows no such difference.
    const isBound = sdk.onMsg(SdkMsg.BIND_ACCOUNT_VISIBLE);
    fill(this, {
      bindAccount: {
        show: isShowActiv(EBtnShow.LYSETTINGSYS_BIND_ACCOUNT) && !!isBound,
        click: () => sdk.onMsg(SdkMsg.BIND_ACCOUNT),
      },
      upAccount: {
        show: isShowActiv(EBtnShow.LYSETTINGSYS_UP_ACCOUNT) && isBound === false,
        click: () => sdk.onMsg(SdkMsg.UP_ACCOUNT),
      },
      deleteAccount: { show: isShowActiv(EBtnShow.CANCEL_ACCOUNT), click: () => askToDeleteAccount(this) },
      escape: { show: isShowActiv(EBtnShow.LYSETTINGSYS_EASCAPE), click: () => this.escape() },
      official: { show: !!settings.officialPage, click: () => gui.openLayer('lyOfficial') },
      exit: () => leaving.backToLogin(),
    });
  }

  /** The world answers by moving the player to the main position of their area. */
  private escape(): void {
    this.emit(SettingEvent.WORLD_ESCAPE);
    gui.closeLayer(this);
  }
}

import { EXlsName, gd, getTxt, gui, gutil_char, gxls, today } from '@/game';
import { type CountdownView, fill, UIBase } from '@/ui';
import type { FigureView } from '@/cards/kit';
import { entranceKey, matInfo, showHost } from './matMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyMATEntrance: void;
  }
}

/** Calls the player to the dice board after a login. */
export class LyMATEntrance extends UIBase {
  time!: CountdownView;
  fox!: FigureView;
  stag!: FigureView;
  private isSilenced = false;

  override init(): void {
    const { activityId, endTs = 0 } = matInfo();
    const { roleName1, roleName2 } = gxls.getter.getMiniFestiBaseConfig();
    this.time.until(endTs, { template: gutil_char('MINIACTIVITYTEMPLATE_2') });
    showHost(this.fox, 'storeShow');
    showHost(this.stag, 'taskShow');
    fill(this, {
      name1: getTxt(EXlsName.TXT_DESC, roleName1, 'desc'),
      name2: getTxt(EXlsName.TXT_DESC, roleName2, 'desc'),
      check: false,
      btnNotToday: () => {
        this.isSilenced = !this.isSilenced;
        gd.user.set(entranceKey(activityId), this.isSilenced ? today() : '');
        fill(this, { check: this.isSilenced });
      },
      btnGo: () => gui.openLayer('lyMATMain', undefined, () => gui.closeLayer('lyMATEntrance')),
    });
  }
}

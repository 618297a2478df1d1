import { EXlsName, getTxt, gui, sortByStatus } from '@/game';
import { TaskRowView } from '@/items/kit';
import { type ETileListView, type Layers, part, UIBase, UIType } from '@/ui';
import { WJCityEvent } from '../../worldEvents';
import type { Bounty } from '../cityTypes';
import { wjCity } from '../wjCityMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyZCXuanShang: { cityId: number };
  }
}

/** A city's bounty board. Each bounty is read and claimed in its own dialog. */
export class LyZCXuanShang extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  list!: ETileListView<Bounty>;

  override init({ cityId }: Layers['lyZCXuanShang']): void {
    const refresh = () =>
      this.list.setRows(
        sortByStatus(wjCity.getItems(cityId)),
        (cell, bounty) => {
          const open = () => gui.openLayer('lyZCXuanShangDetail', bounty);
          const text = getTxt(EXlsName.TXT_DESC, bounty.txtDesc);
          part(cell, '.', TaskRowView).show({ ...bounty, text, rewards: bounty.reward, onClaim: open, onGo: open });
        },
        { keepPos: true },
      );
    this.on(WJCityEvent.LING_JIANG, refresh);
    refresh();
  }
}

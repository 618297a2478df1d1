import { colorStr, EXlsName, getTxt, gnet, gui } from '@/game';
import { fill, type Layers, part, UIBase } from '@/ui';
import { GoodsRowView } from '@/items/kit';
import { liLianMgr } from '../../trials/liLianMgr';
import { DaYuZhiShuiProto } from '../../trials/liLianProto';
import { eventRowOf } from '../dyzsRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyDYZSSpecialBox: { eId: string; eventId: number };
  }
}

/** A box that opens for one of the run's keys. */
export class LyDYZSSpecialBox extends UIBase {
  override init({ eId, eventId }: Layers['lyDYZSSpecialBox']): void {
    const row = eventRowOf(eventId);
    const keys = liLianMgr.getDaYuZhiShui()?.key ?? 0;
    part(this, 'rewardPanel', GoodsRowView).show(row?.content ?? []);
    fill(this, {
      heading: getTxt(EXlsName.TXT_DESC, row?.txtDesc),
      desc: getTxt(EXlsName.TXT_DESC, row?.txtDesc, 'desc'),
      cost: `${colorStr(keys, keys > 0 ? '#63e172' : '#ff7358')}/1`,
      btnOpen: () => (keys > 0 ? this.openBox(eId) : gui.tidTip('LYDYZSSPECIALBOX_3')),
    });
  }

  private openBox(_id: string): void {
    if (this.isWaiting) return;
    this.waitFor(gnet.request(DaYuZhiShuiProto.DYZS_DO_EVENT, { _id }), () => gui.closeLayer('lyDYZSSpecialBox'));
  }
}

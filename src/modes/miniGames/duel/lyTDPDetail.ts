import { EXlsName, getTxt, gutil_char, gxls } from '@/game';
import { createDialog, fill, type Node, part, UIBase } from '@/ui';
import { setTDCardInfo } from './duelCard';
import { duelCardRow } from './duelCards';
import { ownedCards } from './duelMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyTDPDetail: { ids: number[]; idx: number };
  }
}

/** One duel card at a time, with what it can do. */
export class LyTDPDetail extends UIBase {
  content!: Node;

  override init({ ids, idx }: { ids: number[]; idx: number }): void {
    createDialog({ host: this, content: this.content, tid: 'TDP_CARD' });
    this.show(ids, idx);
  }

  private show(ids: readonly number[], idx: number): void {
    const id = ids[idx];
    const row = duelCardRow(id);
    const txtItem = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id)?.txtItem;
    const camp = gutil_char<string[]>('LYSMCARDDETAIL_5')[(row?.camp ?? 0) - 1] ?? '';
    setTDCardInfo(part(this, 'card'), row);
    fill(this, {
      title: getTxt(EXlsName.TXT_ITEM, txtItem),
      desc: getTxt(EXlsName.TXT_ITEM, txtItem, 'desc'),
      num: `${gutil_char('sameless_51')}${ownedCards().get(id ?? 0) ?? 0}`,
      camp: camp && camp + gutil_char('LYTDPDETAIL_0'),
      btnLeft: { show: idx > 0, click: () => this.show(ids, idx - 1) },
      btnRight: { show: idx < ids.length - 1, click: () => this.show(ids, idx + 1) },
    });
  }
}

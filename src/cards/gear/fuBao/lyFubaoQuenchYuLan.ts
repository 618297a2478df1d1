import { gutil_char, qualityColorHex } from '@/game';
import { createDialog, fill, type Layers, type Node, part, UIBase } from '@/ui';
import { getItemNameByID } from '@/items/cells/itemLooks';
import { showItemDetail } from '@/items/cells/showItemDetail';
import { GearSlotView, qualityOf } from '../kit';
import { MAX_QUENCH } from './fuBaoRules';
import { quenchMark } from './jadeLooks';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** The unquenched jade. */
    lyFubaoQuenchYuLan: { jadeId: number };
  }
}

/** Shows the three quenched forms of a jade. */
export class LyFubaoQuenchYuLan extends UIBase {
  content!: Node;

  override init({ jadeId }: Layers['lyFubaoQuenchYuLan']): void {
    createDialog({ content: this.content, host: this, tid: 'GEAR_PREVIEW' });
    for (let level = 1; level <= MAX_QUENCH; level++) {
      const piece = { id: jadeId + level, quenchingNum: level };
      const row = part(this, `row${level}`);
      part(row, 'slot', GearSlotView).show({ piece, corner: quenchMark(piece), onTap: () => showItemDetail(piece.id) });
      fill(row, {
        step: gutil_char<string[]>('LYFUBAOQUENCHYULAN_3')[level],
        tName: { text: getItemNameByID(piece.id), color: qualityColorHex[qualityOf(piece.id)] },
        desc: gutil_char<string[]>('LYFUBAOQUENCHYULAN_0')[level],
      });
    }
  }
}

import { colorStr, EXlsName, getTxt, gutil_char, iconNameOf } from '@/game';
import { EZMWarDataID } from '../warTypes';
import { createDialog, fill, type Node, showRows, UIBase } from '@/ui';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyZMWarBuff: void;
  }
}

const TEXTS = [104003, 104004, 104005, 104006];

/** What strengthens gates and towers in the war. */
export class LyZMWarBuff extends UIBase {
  content!: Node;
  descParent!: Node;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'ZMWAR_BUFFS' });
    fill(this, { descTip: gutil_char('LYZMWARBUFF_1') });
    const mark = `<img src='${iconNameOf(EZMWarDataID.huFaVal)}' width=26 height=26 align=center />`;
    showRows(this.descParent, TEXTS, (row, id, index) => {
      const [name, rule] = [getTxt(EXlsName.TXT_DESC, id), getTxt(EXlsName.TXT_DESC, id, 'rule')];
      fill(row, { txt: `${mark} ${colorStr(`${name}:`, '#6b4a1c')}\n${rule}` });
      row.y = this.descParent.height / 2 - row.height / 2 - index * (row.height + 8);
    });
  }
}

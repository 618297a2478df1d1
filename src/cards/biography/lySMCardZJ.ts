import { EXlsName, getTxt, gutil_char } from '@/game';
import { fill, type Layers, type Node, UIBase, UIType } from '@/ui';
import { cardNameOf, cardRowOf } from '../cardValues';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lySMCardZJ: { cID: number };
  }
}

export const COLUMN_LENGTH = 667.8;
export const CHARACTER_HEIGHT = 47;
const LINE_NUM = Math.floor(COLUMN_LENGTH / CHARACTER_HEIGHT);

/** A card's story on a scroll. Chinese runs in columns from the right; other scripts are set as a paragraph. */
export class LySMCardZJ extends UIBase {
  protected override _uiType = UIType.NORMAL_BLOCK;
  /** The columns, from right to left. */
  labelParentNode!: Node;

  override init({ cID }: Layers['lySMCardZJ']): void {
    const story = getTxt(EXlsName.TXT_CARD, cardRowOf(cID)?.txtCard, 'desc') || gutil_char('LYSMCARDZJ_0');
    const inColumns = /\p{Script=Han}/u.test(story);
    const characters = inColumns ? Array.from(story) : [];
    fill(this, { tName: cardNameOf(cID) || gutil_char('LYSMCARDZJ_1'), paragraph: { show: !inColumns, text: story } });
    fill(this, { watermark: { frame: `halfCards:${cardRowOf(cID)?.cardHalf}` } });
    this.labelParentNode.children.forEach((column, index) => {
      const text = characters.slice(index * LINE_NUM, (index + 1) * LINE_NUM).join('\n');
      fill(column, { '.': !!text, pfDes: text });
    });
  }
}

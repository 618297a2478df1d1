import { EXlsName, getTxt, rowsOf } from '@/game';
import { copyNode, fill, type Node, UIBase, UIType } from '@/ui';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyXianGongMain: void;
  }
}

const SLOTS = [
  [-180, -340],
  [180, -340],
  [-180, -726],
  [180, -726],
  [-12, -1090],
] as const;
/** Each slot lies this much higher than the one before it. */
const STOREY = 1440;

/** The palaces of the immortals, one above the other. */
export class LyXianGongMain extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  displays!: Node;

  override init(): void {
    const { displays } = this;
    const rows = rowsOf(EXlsName.RANK_DISPLAY).filter(({ type }) => SLOTS[type - 1]);
    while (displays.children.length < rows.length) displays.addChild(copyNode(displays.children[0]!));
    rows.forEach(({ type, txtDesc }, index) => {
      const display = displays.children[index]!;
      const [x, y] = SLOTS[type - 1]!;
      display.setPosition(x, y + STOREY * (type - 1));
      fill(display, { '.': true, name: getTxt(EXlsName.TXT_DESC, txtDesc) });
    });
  }
}

/*
 * Fills the rates dialog from top to bottom. `init` walks the groups from `poolRates` with one
 * running depth, `top`, and places a heading and then a grid of cells for each group. `add` copies
 * a template and turns the depth into a position, and `sharesOf` sums the chances for the heading.
 */
import { gutil_char, sprintf_g } from '@/game';
import { copyNode, createDialog, fill, type Node, part, UIBase } from '@/ui';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { poolRates, type RateEntry, type RateGroup } from './poolRates';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** The pool's id. */
    lyDFGuanShenTaiYuLan: number;
  }
}

const COLUMNS = 5;
/**
 * The column width, the height of a row of cells and the height of a heading. Five columns take
 * 610 of the list's width of 620.
 */
const [COLUMN, ROW, TITLE] = [122, 156, 68];

const percent = (rate: number) => `${rate.toFixed(2)}%`;

function sharesOf({ entries }: RateGroup): string {
  const share = (key: string, list: RateEntry[]) => {
    const sum = list.reduce((total, { rate }) => total + rate, 0);
    // A share that sums to 0 is left out, so a group made up of cards alone shows a single share
    // and no comma.
    return sum ? [sprintf_g(key, `<color=#f4bc51>${percent(sum)}</c>`)] : [];
  };
  const cards = entries.filter(({ cardId }) => cardId);
  const others = entries.filter(({ cardId }) => !cardId);
  return `(${[...share('PFDFGUANSHENTAI_2', cards), ...share('PFDFGUANSHENTAI_3', others)].join(',')})`;
}

/** Lists what a pool can give, with each chance. */
export class LyDFGuanShenTaiYuLan extends UIBase {
  content!: Node;
  rows!: Node;
  titleItem!: Node;
  pfItem!: Node;

  override init(poolId: number): void {
    createDialog({ content: this.content, host: this, tid: 'sameless_39' });
    let top = 0;
    for (const group of poolRates(poolId)) {
      fill(this.add(this.titleItem, 0, top + TITLE / 2), {
        txt: group.grade + gutil_char('sameless_117') + gutil_char('sameless_127'),
        desc: sharesOf(group),
      });
      top += TITLE;
      group.entries.forEach(({ id, num, rate }, index) => {
        // The `- 2` makes the third of five columns the middle one, so it must change along with
        // `COLUMNS`. The half row places the cell at the centre of its row: index 7 lands at x 0
        // and 1.5 * 156 = 234 below `top`.
        const cell = this.add(
          this.pfItem,
          ((index % COLUMNS) - 2) * COLUMN,
          top + (Math.floor(index / COLUMNS) + 0.5) * ROW,
        );
        setItemInfo({ item: part(cell, 'item'), id, num });
        fill(cell, { rate: percent(rate) });
      });
      // A last row that is only partly filled still takes its full height: 7 entries need 2 rows,
      // or 312.
      top += Math.ceil(group.entries.length / COLUMNS) * ROW;
    }
    // The full length is known only after the last group, and the scroll view needs it to reach
    // the end of the list.
    this.rows.height = top;
  }

  private add(template: Node, x: number, depth: number): Node {
    const node = copyNode(template);
    this.rows.addChild(node);
    // Depth counts down from the top edge of `rows` while y grows upwards, hence the minus sign.
    node.setPosition(x, -depth);
    node.active = true;
    return node;
  }
}

/*
 * Browses the table of pills through two filters, the star chosen by tab and the suit chosen in
 * the strip. Both choices lead to `show`, which redraws the strip and the grid from the table. The
 * suit is kept in a field so that it outlasts a change of star.
 */
import { convertNum, getNumById, sprintf_g } from '@/game';
import {
  createDialog,
  type ETapButtonGroup,
  type ETileListView,
  fill,
  type Node,
  part,
  type TileNode,
  UIBase,
} from '@/ui';
import { getItemNameByID } from '@/items/cells/itemLooks';
import { setItemInfo } from '@/items/cells/setItemInfo';
import type { NeiDanRow, NeiDanSuitRow } from '../../gearRows';
import { nameColorOnPaper } from '../../kit';
import { getNeiDanBasicData, getNeiDanSuitData } from '../neiDanRules';
import { starName, suitName } from '../pillTexts';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyNeiDanTuJian: void;
  }
}

/** Every pill that there is, by star and suit. */
export class LyNeiDanTuJian extends UIBase {
  content!: Node;
  tabs!: ETapButtonGroup;
  suits!: ETileListView<NeiDanSuitRow>;
  grid!: ETileListView<NeiDanRow>;

  private _suit = 1;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'LYNEIDAN_1' });
    // The numeric comparison matters, since a plain sort compares as text and would put 10 before
    // 9. The order also maps a tab's index to its star.
    const stars = [...new Set(getNeiDanBasicData().map(({ quality }) => quality))].sort((one, other) => one - other);
    this.tabs.setTabs(stars.map(starName), (tab) => this.show(stars[tab], this._suit));
  }

  /**
   * `selected` is a suit type, not an index. If this star has no pills of that suit, no suit is
   * marked and the grid is empty.
   */
  private show(star: number, selected: number): void {
    this._suit = selected;
    const rows = getNeiDanBasicData().filter(({ quality }) => quality === star);
    // Suits without a pill of this star are left out of the strip.
    const suits = getNeiDanSuitData().filter((suit) => rows.some(({ type }) => type === suit.type));
    this.suits.setRows(suits, (cell, suit) =>
      fill(cell, {
        '.': () => this.show(star, suit.type),
        icon: { frame: `skill:${suit.icon}` },
        tName: suitName(suit),
        select: suit.type === selected,
      }),
    );
    this.grid.setRows(
      rows.filter(({ type }) => type === selected),
      drawPill,
    );
  }
}

function drawPill(cell: TileNode, { itemId: id }: NeiDanRow): void {
  setItemInfo({ item: part(cell, 'pfItem'), id });
  fill(cell, {
    tName: { text: getItemNameByID(id), color: nameColorOnPaper(id) },
    held: sprintf_g('LYNEIDAN_3', convertNum(getNumById(id))),
  });
}

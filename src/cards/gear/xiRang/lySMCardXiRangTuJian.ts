import { EXlsName, gutil_char, qualityLightColorHex, rowsOf } from '@/game';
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
import type { XiRangRow } from '../gearRows';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lySMCardXiRangTuJian: void;
  }
}

/** The quality of each tab; 0 stands for all. */
const QUALITIES = [0, 4, 5, 6];

/** Every soil that there is, by quality. */
export class LySMCardXiRangTuJian extends UIBase {
  content!: Node;
  tabs!: ETapButtonGroup;
  grid!: ETileListView<XiRangRow>;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'LYSMCARDXIRANGLIST_0' });
    const rows = rowsOf(EXlsName.XI_RANG_BASE);
    rows.sort((one, other) => (other.quality ?? 0) - (one.quality ?? 0) || other.id - one.id);
    this.tabs.setTabs(gutil_char<string[]>('LYSMCARDXIRANGTUJIAN_1'), (tab) =>
      this.grid.setRows(
        rows.filter(({ quality }) => !tab || quality === QUALITIES[tab]),
        drawSoil,
      ),
    );
  }
}

function drawSoil(cell: TileNode, { id, quality = 0 }: XiRangRow): void {
  setItemInfo({ item: part(cell, 'pfItem'), id });
  fill(cell, { tName: { text: getItemNameByID(id), color: qualityLightColorHex[quality] } });
}

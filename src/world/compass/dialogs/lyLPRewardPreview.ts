import { gutil_char, sprintf_g } from '@/game';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { tellGuide } from '@/shell/guide/tellGuide';
import { createDialog, type ETileListView, fill, type Layers, type Node, UIBase } from '@/ui';
import { type PreviewEntry, previewOfCell } from '../compassRules';
import { cellFrame } from '../spin/wheel';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `type` is the cell, from 1 to 8. */
    lyLPRewardPreview: { mapId?: number; areaId?: number; type?: number };
  }
}

/** Previews the possible rewards of one compass cell. */
export class LyLPRewardPreview extends UIBase {
  content!: Node;
  grid!: ETileListView<PreviewEntry>;

  override init({ mapId = 1, areaId = 1, type = 1 }: Layers['lyLPRewardPreview']): void {
    createDialog({ content: this.content, host: this, tid: 'LP_NAME' });
    fill(this, {
      medal: { frame: cellFrame(type - 1) },
      lbName: sprintf_g('LP_PREVIEW', gutil_char<string[]>('LP_CELLS')[type - 1]),
    });
    this.grid.setRows(previewOfCell(mapId, areaId, type), (cell, entry) => {
      setItemInfo({ item: cell, id: entry.id });
      fill(cell, { tag: entry.type === 1 });
    });
    tellGuide(this.node.name);
  }
}

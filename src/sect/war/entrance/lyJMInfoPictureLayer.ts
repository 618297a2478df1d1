import { createDialog, type ETileListView, fill, type Node, UIBase } from '@/ui';
import { type GuideEntry, warGuide } from './warGuide';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyJMInfoPictureLayer: void;
  }
}

/** What stands on the war's map. */
export class LyJMInfoPictureLayer extends UIBase {
  content!: Node;
  list!: ETileListView<GuideEntry>;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'LYGMINFOPICTURETITLE' });
    this.list.setRows(warGuide().entries, (cell, { name, text, frame }) =>
      fill(cell, { label_name: name, label_des: text, frame: { frame: frame || null } }),
    );
  }
}

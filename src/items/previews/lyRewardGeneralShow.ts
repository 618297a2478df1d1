import { createDialog, type ETileListView, fill, type Layers, type Node, UIBase } from '@/ui';
import { drawPoolEntry, type PoolEntry } from './poolSheet';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `testShow` hides the chances and the standard description. */
    lyRewardGeneralShow: { title: string; data: PoolEntry[]; desc?: string; testShow?: boolean };
  }
}

/** A pool of rewards whose chances the opener has worked out. */
export class LyRewardGeneralShow extends UIBase {
  content!: Node;
  grid!: ETileListView<PoolEntry>;

  override init({ title, data, desc, testShow }: Layers['lyRewardGeneralShow']): void {
    createDialog({ content: this.content, host: this, tid: 'sameless_39', rows: this.grid }).setTitle(title);
    fill(this, { desc: desc || { show: !testShow, tid: 'LYREWARDGENERALSHOW_0' } });
    this.grid.setRows(testShow ? data.map((entry) => ({ ...entry, per: undefined })) : data, drawPoolEntry);
  }
}

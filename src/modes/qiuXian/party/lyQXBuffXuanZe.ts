/*
 * Lists the relics on offer and sends the index of the chosen one. The choice itself doesn't close
 * the dialog; the QIAN_JIN event does.
 */
import { gui } from '@/game';
import { createDialog, type ETileListView, fill, type Node, type TileNode, UIBase } from '@/ui';
import type { BuffText } from '@/battle/screen/buffs/buffCard';
import { Atlas } from '@/core/constants/assetNames';
import { qiuXianMgr } from '../qiuXianMgr';
import { QiuXianEvent } from '../qiuXianProto';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyQXBuffXuanZe: void;
  }
}

/** The relics on offer, as a list. */
export class LyQXBuffXuanZe extends UIBase {
  content!: Node;
  list!: ETileListView<BuffText>;

  override onInit(): void {
    createDialog({ content: this.content, host: this, tid: 'QX_RELICS', rows: this.list });
    this.on(QiuXianEvent.QIAN_JIN, () => gui.closeLayer(this));
    this.list.setRows([...qiuXianMgr.getBuffItems()], (cell, relic, index) => this.drawRelic(cell, relic, index));
  }

  private drawRelic(cell: TileNode, { icon, name = '', _desc = '' }: BuffText, index: number): void {
    fill(cell, {
      icon: { frame: icon ? `${Atlas.SKILL}:${icon}` : null },
      name,
      desc: _desc,
      // Taps are ignored while a request is pending. The index is the relic's position in
      // getBuffItems, so the rows must keep that order.
      btnChoose: () => this.isWaiting || this.waitFor(qiuXianMgr.takeRelic(index)),
    });
  }
}

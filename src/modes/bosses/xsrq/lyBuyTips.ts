import { createDialog, fill, type Layers, type Node, UIBase } from '@/ui';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `content` and `tips` are rich texts. */
    lyBuyTips: { title: string; content: string; tips: string; ok(): void; cancel(): void };
  }
}

/** Asks whether to buy something. Its two buttons leave the closing to the caller. */
export class LyBuyTips extends UIBase {
  content!: Node;

  override init({ title, content, tips, ok, cancel }: Layers['lyBuyTips']): void {
    createDialog({ content: this.content, host: this, tid: 'TIP' }).setTitle(title);
    fill(this, { question: content, tips, btnOk: ok, btnCancel: cancel });
  }
}

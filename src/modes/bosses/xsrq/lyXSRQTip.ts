import { createDialog, fill, type Node, UIBase } from '@/ui';
import { uiLink } from '@/shell/links/uiLink';
import { XSRQ_LINK } from '../../trials/xsrqHours';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyXSRQTip: void;
  }
}

/** Tells the player, once on each of its days, that the evil god is there. */
export class LyXSRQTip extends UIBase {
  content!: Node;

  override onInit(): void {
    createDialog({ content: this.content, host: this, tid: 'XSRQ_NAME' });
    fill(this, { btnGo: () => uiLink.goto(XSRQ_LINK) });
  }
}

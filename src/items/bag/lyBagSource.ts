import { gui, gxls, sprintf_g } from '@/game';
import { createDialog, type ETileListView, fill, type Node, UIBase } from '@/ui';
import { uiLink } from '@/shell/links/uiLink';
import { cardPlaces } from '../playerStanding';
import { drawLinkRow } from '../source/linkRow';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyBagSource: void;
  }
}
declare module '@/config/tables' {
  interface GlobalParams {
    /** Links to the features that raise the card limit. */
    shenMoExpansion: unknown;
  }
}

/** Opens when there is no room for another card, and lists the ways to get more room. */
export class LyBagSource extends UIBase {
  content!: Node;
  list!: ETileListView<number>;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'LYBAGRESOURCE_0' });
    const { held, most } = cardPlaces();
    fill(this, { lbTip: sprintf_g('LYBAGRESOURCE_1', held, most) });
    const links = gxls.getter.xlxItem2Array(gxls.getter.getGlobalParamById('shenMoExpansion'));
    this.list.setRows(links, (row, link) => drawLinkRow(row, link, 'source3', () => this.follow(link)));
  }

  private follow(link: number): void {
    uiLink.goto(link);
    gui.closeLayer(this);
  }
}

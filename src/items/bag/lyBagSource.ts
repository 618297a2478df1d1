import { EXlsName, getTxt, gui, gxls, sprintf_g } from '@/game';
import { createDialog, type ETileListView, fill, type Node, type TileNode, UIBase } from '@/ui';
import { uiLink } from '@/shell/links/uiLink';
import { cardPlaces } from '../neighbours';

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
    this.list.setRows(links, this.drawLink);
  }

  private drawLink(row: TileNode, link: number): void {
    const text = gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, link)?.txtDesc;
    const isOpen = uiLink.checkLink(link);
    row.setChildPosition('des', { y: isOpen ? 0 : 16 });
    fill(row, {
      des: getTxt(EXlsName.TXT_DESC, text, 'source3'),
      lock: isOpen ? '' : getTxt(EXlsName.TXT_DESC, text, 'desc'),
      btn: { tid: isOpen ? 'sameless_46' : 'sameless_95', grey: !isOpen, click: () => this.follow(link) },
    });
  }

  private follow(link: number): void {
    uiLink.goto(link);
    gui.closeLayer(this);
  }
}

import { EXlsName, getTxt, gui, gutil_char, gxls, sprintf_g } from '@/game';
import { createDialog, type ETileListView, grayNodeState, Label, type Node, type TileNode, UIBase } from '@/ui';
import { uiLink } from '@/shell/links/uiLink';
import { cardPlaces } from '../neighbours';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyBagSource: void;
  }
}
declare module '@/config/tables' {
  interface GlobalParams {
    /** Links to what makes room for more cards. */
    shenMoExpansion: unknown;
  }
}

/** There is no room for another card: where to get more. */
export class LyBagSource extends UIBase {
  content!: Node;
  lbTip!: Label;
  list!: ETileListView<number>;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'LYBAGRESOURCE_0' });
    const { held, most } = cardPlaces();
    this.lbTip.text = sprintf_g('LYBAGRESOURCE_1', held, most);
    const links = gxls.getter.xlxItem2Array(gxls.getter.getGlobalParamById('shenMoExpansion'));
    this.list.setValue({ data: links, params: { cb_host: this, item_setter: this.drawLink } });
  }

  private drawLink(row: TileNode, link: number): void {
    const text = gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, link)?.txtDesc;
    const isOpen = uiLink.checkLink(link);
    const button = row.link('btn')!;
    row.link('des', Label)!.text = getTxt(EXlsName.TXT_DESC, text, 'source3');
    row.setChildPosition('des', { y: isOpen ? 0 : 16 });
    row.link('lock', Label)!.text = isOpen ? '' : getTxt(EXlsName.TXT_DESC, text, 'desc');
    row.link('btn/txt', Label)!.text = gutil_char(isOpen ? 'sameless_46' : 'sameless_95');
    grayNodeState(button, !isOpen, true, false);
    gui.onclick(
      button,
      () => {
        uiLink.goto(link);
        gui.closeLayer(this);
      },
      true,
    );
  }
}

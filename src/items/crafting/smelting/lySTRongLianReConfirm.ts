/*
 * Asks for a last confirmation before a smelt starts. The items arrive as layer parameters; `init`
 * gets the duration and the resulting item from them through `stRongLianParm`, shows them as a row
 * and puts both figures in the text. Confirming sends the request and closes the layer, while
 * cancelling closes it without sending.
 */
import type { GoodsItem } from '@/config/accessors/goodsAccessor';
import { convertSecondToTime3, gnet, gui, sprintf_g } from '@/game';
import { createDialog, fill, type Layers, type Node, part, UIBase } from '@/ui';
import { getItemNameByID } from '../../cells/itemLooks';
import { GoodsRowView } from '../../kit/goodsRow';
import { stRongLianParm } from '../makeRules';
import { EMakeType, MakeProto } from '../makeTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `tTille` is the text key of another title. */
    lySTRongLianReConfirm: { items: GoodsItem[]; tTille?: string };
  }
}

/** Confirms the chosen items and starts smelting them. */
export class LySTRongLianReConfirm extends UIBase {
  content!: Node;

  override init({ items, tTille }: Layers['lySTRongLianReConfirm']): void {
    createDialog({ content: this.content, host: this, tid: tTille ?? 'LYSTRONGLIANRECONFIRM_0' });
    // The figures in the text and the request below use the same `items`, so the player confirms
    // the list that is sent.
    const { rcInfo, rcSecond } = stRongLianParm(items);
    part(this, 'goods', GoodsRowView).show(items);
    fill(this, {
      des: sprintf_g('LYSTRONGLIANRECONFIRM_1', convertSecondToTime3(rcSecond), rcInfo.num, getItemNameByID(rcInfo.id)),
      btnCancel: () => gui.closeLayer(this),
      btnOK: () => {
        gnet.send(MakeProto.CHOOSEMAKE, { type: EMakeType.ITEM_SMELT, items });
        gui.closeLayer(this);
      },
    });
  }
}

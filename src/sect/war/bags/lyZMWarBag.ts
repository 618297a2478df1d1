import { EXlsName, getTxt, gnet, gui, gutil_char, gxls } from '@/game';
import { createDialog, type ETileListView, fill, type Node, part, type TileNode, UIBase } from '@/ui';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { ELySHOpenParmType } from '@/items/shop/shopTypes';
import { ZMWarEvent, ZMWarProto } from '../warProto';
import { EJmWarItemId, zmWarItemToShopId } from '../warTypes';
import { zMWarMgr } from '../zMWarMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyZMWarBag: void;
  }
}

enum EUse {
  ALLOW = 1,
  NOT_ALLOW = 2,
  IN_THE_MAP = 3,
}

interface BagEntry {
  id: EJmWarItemId;
  type: EUse;
  /** Shown after the use or, if the item can't be used here, in place of it. */
  tipStr: string;
}

const { MJXZ, SZZX, HYWC, YYZM, SLCF, JJCR, TDTS } = EJmWarItemId;
const ENTRIES: BagEntry[] = [
  { id: MJXZ, type: EUse.ALLOW, tipStr: 'LYZMWARBAG_2' },
  { id: SZZX, type: EUse.ALLOW, tipStr: 'LYZMWARBAG_2' },
  { id: HYWC, type: EUse.ALLOW, tipStr: 'LYZMWARBAG_1' },
  { id: YYZM, type: EUse.IN_THE_MAP, tipStr: 'LYZMWARBAG_0' },
  { id: SLCF, type: EUse.IN_THE_MAP, tipStr: 'LYZMWARBAG_0' },
  { id: JJCR, type: EUse.IN_THE_MAP, tipStr: 'LYZMWARBAG_0' },
  { id: TDTS, type: EUse.NOT_ALLOW, tipStr: 'LYZMWARBAG_3' },
];

const BUY_X = 140;

const heldOf = (id: number): number => zMWarMgr.getUseItems(id)[0]?.num ?? 0;

/** The player's war items: what they do, and how to get more. */
export class LyZMWarBag extends UIBase {
  content!: Node;
  svList!: ETileListView<BagEntry>;

  private selectIdx = 0;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'LYZMWARBAG_5' });
    this.on(ZMWarEvent.USEITEM, () => {
      gui.tidTip(this.entry.tipStr);
      gui.closeLayer(this);
    });
    this.on(ZMWarEvent.BUYITEM, ({ body }) => {
      const [bought] = gxls.getter.getByIdAndName(EXlsName.SHOP_ITEMS, body.id)?.items[0] ?? [];
      const index = ENTRIES.findIndex(({ id }) => id === bought);
      if (index < 0) return;
      this.svList.refresh_item(index);
      this.showNum();
    });
    fill(this.content, {
      'detail/Node/btn1': { tid: 'LYITEMDETAIL_1', click: () => this.use() },
      'detail/Node/btn2': { tid: 'LYSHANGHUISELECT_3', click: () => this.buy() },
    });
    this.svList.setRows(ENTRIES, this.drawItem);
    this.select(0);
  }

  private get entry(): BagEntry {
    return ENTRIES[this.selectIdx]!;
  }

  private drawItem(cell: TileNode, { id }: BagEntry, index: number): void {
    setItemInfo({ item: part(cell, 'pfItem'), id, num: heldOf(id), cb: () => this.select(index) });
    fill(cell, { select: index === this.selectIdx });
  }

  private select(index: number): void {
    const before = this.selectIdx;
    this.selectIdx = index;
    for (const each of [before, index]) this.svList.refresh_item(each);
    const text = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, this.entry.id)?.txtItem;
    fill(part(this.content, 'detail'), {
      name: getTxt(EXlsName.TXT_ITEM, text),
      desc: getTxt(EXlsName.TXT_ITEM, text, 'desc'),
    });
    this.showNum();
  }

  private showNum(): void {
    const { id, type } = this.entry;
    const num = heldOf(id);
    fill(part(this.content, 'detail'), {
      num: gutil_char('LYITEMDETAIL_11') + num,
      'Node/btn1': { show: num > 0, grey: type === EUse.NOT_ALLOW },
    });
    part(this.content, 'detail/Node/btn2').x = num > 0 ? BUY_X : 0;
  }

  private use(): void {
    const { id, type, tipStr } = this.entry;
    if (type === EUse.ALLOW) zMWarMgr.useItem(id, '');
    else gui.tidTip(tipStr);
  }

  private buy(): void {
    const id = zmWarItemToShopId[this.entry.id];
    const cb = (num: number) => gnet.send(ZMWarProto.BUYITEM, { id, num });
    gui.openLayer('lyShangHuiSelect', { type: ELySHOpenParmType.WAR, xlsId: id, cb });
  }
}

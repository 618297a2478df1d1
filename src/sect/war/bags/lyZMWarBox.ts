import {
  colorStr,
  convertNum,
  EXlsName,
  getItemIconByID,
  getTxt,
  gnet,
  type Goods,
  goodsOf,
  gui,
  gutil_char,
  gxls,
} from '@/game';
import { createDialog, fill, type Node, part, UIBase } from '@/ui';
import { showItemDetail } from '@/items/cells/showItemDetail';
import { GoodsRowView } from '@/items/kit';
import { ZMWarEvent, ZMWarProto } from '../warProto';
import { jmWarParserMapKey, ZMWarIDTranKey } from '../warRules';
import { EZMWarDataID } from '../warTypes';
import { zMWarMgr } from '../zMWarMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** The box's key on the map. */
    lyZMWarBox: string;
  }
}

const PROTECTION = EZMWarDataID.huFaVal;
const SHOWN_REWARDS = 3;
const [ENOUGH, SHORT, PRICE] = ['#0f7b34', '#cd4f4f', '#644e3d'];

/** A box on the map, and what it costs to open it. */
export class LyZMWarBox extends UIBase {
  content!: Node;
  private idPos = '';

  override init(idPos: string): void {
    this.idPos = idPos;
    createDialog({ content: this.content, host: this, tid: 'LYZMWARBBOX_0' });
    const row = gxls.getter.getByIdAndName(EXlsName.JIE_MENG_WAR, jmWarParserMapKey(idPos)[0]);
    this.content.active = !!row;
    if (!row) return console.error('please check key:', idPos);
    const text = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, row.item)?.txtItem;
    const price = Number(row.para ?? 0);
    fill(this.content, {
      'box/icon': { frame: getItemIconByID(row.item ?? 0) },
      'box/builTitle': gutil_char('LYZMWARBBOX_0'),
      itemName: getTxt(EXlsName.TXT_ITEM, text),
      desc: getTxt(EXlsName.TXT_ITEM, text, 'desc'),
      'spendNode/icon': { frame: getItemIconByID(PROTECTION), click: () => showItemDetail(PROTECTION) },
      btn0: { text: gutil_char<string[]>('LYZMWARBUID_0')[4], click: () => this.open(price) },
    });
    part(this.content, 'panel', GoodsRowView).show(this.goods.slice(0, SHOWN_REWARDS));
    this.showPrice(price);
    this.on([ZMWarEvent.MAPUPDATE, ZMWarEvent.MAP_READY], () => {
      // Another member may have opened it.
      if (zMWarMgr.activeBox(idPos)) this.showPrice(price);
      else gui.closeLayer(this);
    });
  }

  private get goods(): Goods[] {
    const row = gxls.getter.getByIdAndName(EXlsName.JIE_MENG_WAR, jmWarParserMapKey(this.idPos)[0]);
    return goodsOf(row?.reward);
  }

  private get held(): number {
    return zMWarMgr.getDataByItemKey(ZMWarIDTranKey(PROTECTION)) ?? 0;
  }

  private showPrice(price: number): void {
    const { held } = this;
    const color = held >= price ? ENOUGH : SHORT;
    fill(this.content, { 'spendNode/num': colorStr(convertNum(held), color) + colorStr(`/${price}`, PRICE) });
  }

  private open(price: number): void {
    if (this.held < price) gui.openLayer('lyItemSource', { id: PROTECTION, num: this.held });
    else if (!this.isWaiting) this.waitFor(gnet.request(ZMWarProto.OPENBOX, { idPos: this.idPos }));
  }
}

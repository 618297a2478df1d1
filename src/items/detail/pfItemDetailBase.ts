import { convertNum, EXlsName, getNumById, getTxt, gui, gxls, qualityColorHex } from '@/game';
import { type Label, type Node, type Sprite, UIBase } from '@/ui';
import type { BagItem } from '../bag/bagData';
import { setItemInfo } from '../cells/setItemInfo';
import { gotoItemSource } from '../cells/showItemDetail';

export interface DetailHeader {
  id: number;
  bagInfo?: BagItem;
  /** In place of what the player has; with null the number stays hidden. */
  num?: number | null;
  /** Whether a button leads to where it can be had. */
  source?: boolean;
}

/** The head of an item's details: what it is, of which kind, and how many the player has. */
export class PfItemDetailBase extends UIBase {
  nameL!: Label;
  typeL!: Label;
  scoreL!: Label;
  numL!: Label;
  cell!: Node;
  /** Shines in the colour of the quality. */
  light!: Sprite;
  btnSource!: Node;

  private _id = 0;

  override init({ id, bagInfo, num, source = true }: DetailHeader): void {
    this._id = id;
    const row = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id);
    const color = qualityColorHex[row?.quality ?? 0] ?? qualityColorHex[0];
    const score = Number(bagInfo?.score ?? row?.score ?? 0);
    this.nameL.text = getTxt(EXlsName.TXT_ITEM, row?.txtItem);
    this.nameL.color = this.light.color = color;
    this.typeL.text = getTxt(EXlsName.TXT_ITEM, row?.txtItem, 'typeName');
    this.scoreL.node.active = !!score;
    this.scoreL.text = score;
    this.numL.node.parent!.active = num !== null;
    this.showNum(num ?? undefined);
    setItemInfo({ item: this.cell, id, cb: false, bagInfo });
    this.btnSource.active = source && !!row?.link?.length;
    gui.onclick(this.btnSource, () => gotoItemSource({ id }), true);
  }

  showNum(num = getNumById(this._id)): void {
    this.numL.text = convertNum(num);
  }
}

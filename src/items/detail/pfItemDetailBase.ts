import { convertNum, EXlsName, getNumById, getTxt, gxls, qualityColorHex, sprintf_g } from '@/game';
import { fill, type Label, type Node, type Sprite, UIBase } from '@/ui';
import type { BagItem } from '../bag/bagData';
import { setItemInfo } from '../cells/setItemInfo';
import { gotoItemSource } from '../cells/showItemDetail';

export interface DetailHeader {
  id: number;
  bagInfo?: BagItem;
  /** Replaces the held count; null hides the count. */
  num?: number | null;
  /** Whether a button leads to the item's sources, and what else it does. */
  source?: boolean;
  onSource?: () => void;
  /** Shows how often a worn jade has been quenched. */
  showsQuench?: boolean;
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

  private _id = 0;
  private _num: number | undefined;

  override init({ id, bagInfo, num, source = true, onSource, showsQuench }: DetailHeader): void {
    this._id = id;
    this._num = num ?? undefined;
    const row = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id);
    const color = qualityColorHex[row?.quality ?? 0] ?? qualityColorHex[0];
    const score = Number(bagInfo?.score ?? row?.score ?? 0);
    this.nameL.text = getTxt(EXlsName.TXT_ITEM, row?.txtItem);
    this.nameL.color = this.light.color = color;
    this.typeL.text = getTxt(EXlsName.TXT_ITEM, row?.txtItem, 'typeName');
    this.scoreL.node.active = !!score;
    this.scoreL.text = sprintf_g('GEAR_SCORE', score);
    this.numL.node.parent!.active = num !== null;
    this.showNum();
    setItemInfo({ item: this.cell, id, cb: false, bagInfo });
    const quenched = showsQuench ? Number(bagInfo?.quenchingNum ?? 0) : 0;
    const isPerfect = (row?.quality ?? 0) >= 7 && quenched >= 3;
    const openSources = () => {
      gotoItemSource({ id });
      onSource?.();
    };
    fill(this, {
      qBg: { show: quenched > 0 && !isPerfect, color },
      qNum: quenched,
      btnSource: { show: source, click: openSources },
    });
  }

  showNum(): void {
    this.numL.text = convertNum(this._num ?? getNumById(this._id));
  }
}

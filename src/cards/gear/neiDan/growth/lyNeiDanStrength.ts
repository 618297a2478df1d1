import { getNumById, gnet, gui, gutil_char, sprintf_g } from '@/game';
import { AttrListView, createDialog, type ETileListView, fill, type Node, part, type TileNode, UIBase } from '@/ui';
import { input } from '@/engine/input/input';
import { BagEvent, type BagItem } from '@/items/bag/bagData';
import { getItemNameByID } from '@/items/cells/itemLooks';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { showItemDetail } from '@/items/cells/showItemDetail';
import { ITEM_DETAIL_TYPE } from '@/items/itemTypes';
import { PfShengJi } from '@/ui/controls/effects/pfShengJi';
import { SMCardEvent } from '../../../cardEvents';
import { SMCARD_PROTO } from '../../../cardProto';
import type { NeiDanEntry } from '../../gearTypes';
import { nameColorOnPaper, tapOrHold } from '../../kit';
import { expOfPill, hasPendingRoll, isAtCap, MAX_MATERIALS, mayFeed, milestonesOf, neiDanParam } from '../neiDanRules';
import { bagPills, cheapestFirst, livePill, type PillRef } from '../ownPills';
import { setNeiDanItemInfo } from '../pillTexts';
import { strengthPreview } from './strengthPreview';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyNeiDanStrength: PillRef;
  }
}

/** One stone, or a pill. */
interface Material {
  item: BagItem;
  exp: number;
}

function materialsFor({ _id }: NeiDanEntry): Material[] {
  const stones = neiDanParam('expStone').flatMap(([id, exp]) => {
    const item = { id, num: getNumById(id) };
    // No more can be picked, and the pills come after them.
    return Array.from({ length: Math.min(item.num, MAX_MATERIALS) }, () => ({ item, exp }));
  });
  const pills = bagPills().filter((pill) => mayFeed(pill) && pill._id !== _id);
  return [...stones, ...pills.sort(cheapestFirst).map((item) => ({ item, exp: expOfPill(item) }))];
}

/** Feeds a pill with stones and lesser pills. */
export class LyNeiDanStrength extends UIBase {
  content!: Node;
  grid!: ETileListView<Material>;
  slots!: Node;

  private _shown!: PillRef;
  private _materials: Material[] = [];
  private _picked: Material[] = [];

  override init(shown: PillRef): void {
    this._shown = shown;
    createDialog({ content: this.content, host: this, tid: 'LYNEIDAN_14' });
    this.on([BagEvent.BAG_CHANGE, SMCardEvent.NEIDAN_STRONG], this.reload);
    this.reload();
  }

  private get pill(): NeiDanEntry {
    return livePill(this._shown) ?? this._shown.ndData;
  }

  private get preview() {
    return strengthPreview(
      this.pill,
      this._picked.reduce((sum, { exp }) => sum + exp, 0),
    );
  }

  private reload(): void {
    this._materials = materialsFor(this.pill);
    this._picked = [];
    this.draw();
  }

  private draw(): void {
    const {
      pill,
      _picked: picked,
      preview: { target, progress, step, reachesCap, lines },
    } = this;
    const milestone = milestonesOf(pill).find(({ level }) => level > (pill.lv ?? 0));
    setNeiDanItemInfo(part(this, 'pfNDItem'), pill, false);
    part(this, 'attrs', AttrListView).show(lines);
    this.grid.setRows(this._materials, this.drawMaterial, { keepPos: true });
    this.slots.children.forEach((item, index) => {
      fill(item, { hint: !picked[index] });
      setItemInfo({
        item,
        id: picked[index]?.item.id,
        lv: picked[index]?.item.lv,
        cb: () => this.toggle(picked[index]),
      });
    });
    fill(this, {
      lbName: { text: getItemNameByID(pill.id), color: nameColorOnPaper(pill.id) },
      lbLevel1: sprintf_g('LYNEIDAN_17', pill.lv ?? 0),
      lbLevel2: reachesCap ? gutil_char('sameless_9') : sprintf_g('LYNEIDAN_17', target),
      bar: { progress: progress / step, text: sprintf_g('sameless_185', progress, step) },
      lbTips: milestone ? sprintf_g('LYNEIDAN_16', milestone.level) : gutil_char('LYNEIDAN_45'),
      btnAdd: { show: !picked.length, click: () => this.autoAdd() },
      btnQH: { show: picked.length > 0, click: () => this.strengthen() },
    });
  }

  private drawMaterial(cell: TileNode, material: Material): void {
    const { item } = material;
    const node = part(cell, 'pfItem');
    setItemInfo({ item: node, id: item.id, lv: item.lv, cb: false });
    fill(node, { mask: this._picked.includes(material) });
    tapOrHold(
      node,
      () => this.toggle(material),
      () => showItemDetail(item, ITEM_DETAIL_TYPE.BAG, item.num),
    );
  }

  private toggle(material: Material): void {
    if (isAtCap(this.pill)) gui.tidTip('LYNEIDAN_46');
    else if (this._picked.includes(material)) this._picked = this._picked.filter((each) => each !== material);
    else if (this._picked.length >= MAX_MATERIALS) gui.tidTip('LYNEIDAN_42', MAX_MATERIALS);
    else if (this.preview.reachesCap) gui.tidTip('LYNEIDAN_43');
    else this._picked.push(material);
    this.draw();
  }

  private autoAdd(): void {
    if (isAtCap(this.pill)) return gui.tidTip('LYNEIDAN_46');
    if (!this._materials.length) return gui.tidTip('LYNEIDAN_74');
    for (const material of this._materials.slice(0, MAX_MATERIALS))
      if (!this.preview.reachesCap) this._picked.push(material);
    // The button that spends them has taken this one's place.
    input.cover();
    this.draw();
  }

  private strengthen(): void {
    if (hasPendingRoll(this.pill)) return gui.tidTip('LYNEIDAN_64');
    if (this.isWaiting) return;
    const body = {
      uniqueId: this._shown.cardUid,
      _id: this.pill._id,
      ids: this._picked.map(({ item }) => item._id ?? String(item.id)),
    };
    this.waitFor(gnet.request(SMCARD_PROTO.NEIDAN_STRONG, body), () => part(this, 'flash', PfShengJi).show());
  }
}

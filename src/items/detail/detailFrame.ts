import { EXlsName, getNumById, gxls } from '@/game';
import { instantiate, type Layout, type Node, tween, UIBase } from '@/ui';
import type { ItemRow } from '@/config/rows/items';
import { BagEvent, type BagItem } from '../bag/bagData';
import type { ItemDetail } from '../cells/showItemDetail';
import { ITEM_DETAIL_TYPE } from '../itemTypes';
import { PfItemDetailBase, type DetailHeader } from './pfItemDetailBase';
import { PfItemDetailBtns, type DetailButton } from './pfItemDetailBtns';
import { PfItemDetailSlider } from './pfItemDetailSlider';

/** A piece of the details: a prefab that takes its place below the one before it. */
export interface DetailSection {
  pfName: string;
  /** Once its prefab is there; null when that can't be loaded. */
  node?: Node | null;
  /** Fills it, when its turn has come. */
  refreshCB(node: Node): void;
}

const UNFOLD_TIME = 0.1;

/** What the dialogs about an item have in common: sections that unfold one below the other, in the order they were added. */
export abstract class ItemDetailFrame extends UIBase {
  /** Stacks the sections. */
  kuangLY!: Layout;

  id = 0;
  num = 0;
  ext: Record<string, unknown> = {};
  detailType = ITEM_DETAIL_TYPE.COMMON;
  /** May lead to where the item can be had. */
  source = true;
  bagInfo: BagItem = { id: 0, num: 0 };
  xlsItem: Partial<ItemRow> = {};

  private readonly items: DetailSection[] = [];
  private prefabNodeIdx = 0;
  private header: PfItemDetailBase | null = null;
  private slider: PfItemDetailSlider | null = null;

  override init({ id, num = 0, ext = {}, detailType, source = true, bagInfo }: ItemDetail): void {
    Object.assign(this, { id, num, ext, source, detailType: detailType || ITEM_DETAIL_TYPE.COMMON });
    this.bagInfo = bagInfo ?? { id, num };
    this.xlsItem = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id) ?? {};
    this.on(BagEvent.BAG_CHANGE, () => this.header?.showNum(getNumById(this.id)));
    this.build();
  }

  /** Adds the sections. */
  protected abstract build(): void;

  // --- Sections

  addSection(pfName: string, refreshCB: (node: Node) => void = () => undefined): void {
    const section: DetailSection = { pfName, refreshCB };
    this.items.push(section);
    this.load(`prefab/node/${pfName}`, 'prefab', null, (_error, prefab) => {
      section.node = prefab && instantiate(prefab);
      if (section.node) this.autoDestroy(section.node);
      this.placeSections();
    });
  }

  private placeSections(): void {
    for (let next = this.items[this.prefabNodeIdx]; next?.node !== undefined; next = this.items[++this.prefabNodeIdx]) {
      if (next.node) this.unfold(next.node, next.refreshCB);
    }
  }

  private unfold(node: Node, refreshCB: (node: Node) => void): void {
    const layout = this.kuangLY;
    layout.node.addChild(node);
    refreshCB(node);
    node.scaleY = 0;
    layout.apply();
    tween(node)
      .to(UNFOLD_TIME, { scaleY: 1 }, { onUpdate: () => layout.apply() })
      .start();
  }

  // --- The usual ones

  addHeader(options: Partial<DetailHeader> = {}): void {
    this.addSection('pfItemDetailBase', (node) => {
      this.header = node.getComponent(PfItemDetailBase)!;
      this.header.init({ id: this.id, bagInfo: this.bagInfo, source: this.source, ...options });
    });
  }

  /** How many uses one request may ask for. */
  addSlider(): void {
    this.addSection('pfItemDetailSlider', (node) => {
      const allowed = this.allowed;
      const limit = gxls.getter.getItemEffeectLimit(this.id, allowed);
      this.slider = node.getComponent(PfItemDetailSlider);
      this.slider!.init({ allowed, max: limit ? Math.min(limit, allowed) : allowed });
    });
  }

  addButtons(buttons: readonly DetailButton[], whenPlaced?: (node: Node) => void): void {
    this.addSection('pfItemDetailBtns', (node) => {
      node.getComponent(PfItemDetailBtns)!.init(buttons);
      whenPlaced?.(node);
    });
  }

  /** For how many uses there is enough. */
  get allowed(): number {
    return Math.floor(this.num / (this.xlsItem.effectSpend || 1));
  }

  /** What the player has chosen on the slider; all that there is without one. */
  get chosen(): number {
    return this.slider?.cur ?? Math.max(1, this.num);
  }
}

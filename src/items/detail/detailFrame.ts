import { EXlsName, gxls } from '@/game';
import { instantiate, type Layout, type Node, tween, UIBase } from '@/ui';
import type { ItemRow } from '@/config/rows/items';
import { BagEvent, type BagItem } from '../bag/bagData';
import type { ItemDetail } from '../cells/showItemDetail';
import { ITEM_DETAIL_TYPE } from '../itemTypes';
import { PfItemDetailBase, type DetailHeader } from './pfItemDetailBase';
import { PfItemDetailBtns, type DetailButton } from './pfItemDetailBtns';
import { PfItemDetailSlider } from './pfItemDetailSlider';

/** A prefab that is placed below the previous section. */
export interface DetailSection {
  pfName: string;
  /** Set when the prefab has loaded; null if loading failed. */
  node?: Node | null;
  /** Fills the section when it is placed. */
  refreshCB(node: Node): void;
}

const UNFOLD_TIME = 0.1;

/** Base class of the item dialogs. Their sections unfold one below the other, in the order they were added. */
export abstract class ItemDetailFrame extends UIBase {
  /** Stacks the sections. */
  kuangLY!: Layout;

  id = 0;
  num = 0;
  ext: Record<string, unknown> = {};
  detailType = ITEM_DETAIL_TYPE.COMMON;
  /** Whether the item's sources may be offered. */
  source = true;
  bagInfo: BagItem = { id: 0, num: 0 };
  xlsItem: Partial<ItemRow> = {};

  private readonly items: DetailSection[] = [];
  private prefabNodeIdx = 0;
  private header: PfItemDetailBase | null = null;
  private slider: PfItemDetailSlider | null = null;

  override init({ id, num = 0, ext = {}, detailType, source = true, bagInfo }: ItemDetail): void {
    this.id = id;
    this.num = num;
    this.ext = ext;
    this.source = source;
    this.detailType = detailType || ITEM_DETAIL_TYPE.COMMON;
    this.bagInfo = bagInfo ?? { id, num };
    this.xlsItem = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id) ?? {};
    this.on(BagEvent.BAG_CHANGE, () => this.header?.showNum());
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

  // --- Common sections

  addHeader(options: Partial<DetailHeader> = {}): void {
    this.addSection('pfItemDetailBase', (node) => {
      this.header = node.getComponent(PfItemDetailBase)!;
      this.header.init({ id: this.id, bagInfo: this.bagInfo, source: this.source, ...options });
    });
  }

  /** Adds the slider for the number of uses. `most` lowers its upper end, and `start` is its first value. */
  addSlider({ allowed = this.allowed, most = Infinity, start = Infinity } = {}): void {
    this.addSection('pfItemDetailSlider', (node) => {
      const limit = gxls.getter.getItemEffeectLimit(this.id, allowed) || allowed;
      this.slider = node.getComponent(PfItemDetailSlider);
      this.slider!.init({ allowed, max: Math.min(limit, allowed, most) });
      this.slider!.cur = start;
    });
  }

  addButtons(buttons: readonly DetailButton[], whenPlaced?: (node: Node) => void): void {
    this.addSection('pfItemDetailBtns', (node) => {
      node.getComponent(PfItemDetailBtns)!.init(buttons);
      whenPlaced?.(node);
    });
  }

  /** How many uses the held count allows. */
  get allowed(): number {
    return Math.floor(this.num / (this.xlsItem.effectSpend || 1));
  }

  /** The slider's count, or 1 if there is no slider. */
  get chosen(): number {
    return this.slider?.cur ?? 1;
  }
}

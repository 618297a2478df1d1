import { UIBase } from '@/ui/frame/base/uiBase';
import { UIComponentBase } from '@/ui/frame/base/uiComponentBase';
import { fill } from '@/ui/frame/helpers/parts';
import { assets, type Kind } from '@/engine/assets/assets';
import type { Component } from '@/engine/component';
import type { EasingName } from '@/engine/easing';
import type { Node } from '@/engine/node';
import type { PrefabElement } from '@/engine/prefab/element';
import { instantiate } from '@/engine/prefab/instantiate';
import { alignAll } from '@/engine/widgets/align';
import { ScrollView } from '@/engine/widgets/scrollView';
import type { TileNode } from '../tile/tileNode';
import type { IListView } from './core/iListView';
import { LayoutUtil } from './core/layoutUtil';
import { alignWithin } from './core/scrollArea';
import {
  ListViewDir,
  type EntryEffect,
  type ListCallbacks,
  type ListGeometry,
  type ListItem,
  type ListOptions,
} from './listOptions';

/** How a list component finds its entry effect: `isShowEffect`, `effectName` or the host's method `effectFunc`. */
export enum ListEffectMode {
  active = 0,
  name = 1,
  funcName = 2,
}

export type ItemSettingInfo = ListGeometry;
/** Maps each callback to the name of a host method: { item_setter: 'onItemSetter' }. */
export type IFuncNames = { [key in keyof ListCallbacks<never>]?: string };

export interface ListValue<Row> {
  data?: Row[];
  /** Options of the list that only code can give, above all `item_setter`. */
  params?: Partial<ListOptions<Row>>;
  keepPos?: boolean | number;
  effect?: boolean;
  loadOnStart?: boolean;
}

export interface RowOptions extends Pick<ListValue<never>, 'keepPos' | 'effect'> {
  /** Replaces the text of the empty note. */
  empty?: string;
}

/**
 * The base of the list components in prefabs. It creates the list from its fields, and the screen supplies the data.
 */
export abstract class EListView<Row = unknown> extends UIComponentBase {
  /** The cell: a node of this prefab, or another prefab, also by its path ("prefab/node/pfItem"). */
  item_tpl: Node | null = null;
  item_pref_tpl: PrefabElement | string | null = null;
  itemSettingInfo: ItemSettingInfo = {};
  funcNames: IFuncNames = {};
  /** The `this` of the callbacks; defaults to the screen or widget that holds the list. */
  host: Component | null = null;
  effect = ListEffectMode.active;
  isShowEffect = true;
  effectName: EasingName | 'none' | '' = '';
  effectFunc = '';
  /** Whether data that is set before the component's first frame waits for that frame. */
  loadOnStart = true;
  auto_render = true;
  /** Shown while the list has no rows. */
  emptyNote: Node | null = null;
  /** Resizes the frame around the list, such as a dialog, before this many rows are shown. */
  fitFrame: ((count: number) => void) | null = null;

  protected _list: IListView<Row, TileNode> | null = null;
  protected _sv: ScrollView | null = null;
  private _params: ListOptions<Row> | null = null;
  private _data: Row[] | null = null;
  private _hasInited = false;
  /** The display options of data deferred to the first frame, or null if there is none. */
  private _waiting: Pick<ListValue<Row>, 'keepPos' | 'effect'> | null = null;

  static needs = ({ item_pref_tpl }: { item_pref_tpl?: unknown }): [path: string, kind: Kind][] =>
    typeof item_pref_tpl === 'string' ? [[item_pref_tpl, 'prefab']] : [];

  protected abstract createList(options: ListOptions<Row>): IListView<Row, TileNode>;

  /** A subclass's default options, which the prefab's and the caller's override. */
  protected ownOptions(): Partial<ListOptions<Row>> {
    return {};
  }

  override start(): void {
    this.begin();
  }

  protected begin(): void {
    this._hasInited = true;
    if (this._waiting) this._loadList(this._waiting.keepPos, this._waiting.effect);
  }

  override onRemove(): void {
    this._clearList();
  }

  /**
   * Shows these rows. `draw` runs with the screen as `this`, and must set every part because cells are reused. Without
   * rows, because the server hasn't sent them yet, the list is empty and doesn't show its note.
   */
  setRows(
    rows: readonly Row[] | null | undefined,
    draw: ListCallbacks<Row>['item_setter'],
    { empty, ...options }: RowOptions = {},
  ): void {
    if (empty !== undefined && this.emptyNote) fill(this.emptyNote, { lb_tip: empty });
    this.setValue({ data: [...(rows ?? [])], params: { item_setter: draw }, ...options });
    if (!rows && this.emptyNote) this.emptyNote.active = false;
  }

  private _updateEmptyNote(count = this.count): void {
    if (this.emptyNote) this.emptyNote.active = !count;
  }

  override setValue({ data, params, keepPos, effect, loadOnStart }: ListValue<Row>): void {
    if (loadOnStart !== undefined) this.loadOnStart = loadOnStart;
    if (data) {
      this._data = data;
      this._updateEmptyNote(data.length);
      this._fitFrame(data.length);
    }
    let isNew = !!data;
    if (params) {
      const options = this._fixValue(params);
      const changed = this._params && changedValues(this._params, options);
      // New callbacks alone don't need new cells.
      if (!changed || changed.some((value) => typeof value !== 'function')) this._clearList();
      else if (changed.length) this._list?.setCallbacks(options);
      isNew ||= changed?.length !== 0;
      this._params = options;
    }
    if (isNew) this._loadList(keepPos, effect);
  }

  private _loadList(keepPos?: boolean | number, effect = true): void {
    if (!this._data) return;
    if (!this._hasInited && this.loadOnStart) {
      this._waiting = { keepPos, effect };
      return;
    }
    this._waiting = null;
    this._params ??= this._fixValue({});
    if (!this._params.item_tpl) {
      this.load(String(this.item_pref_tpl), 'prefab', null, (_error, prefab) => {
        if (!prefab || !this._params) return;
        this._params.item_tpl = prefab;
        this._loadList(keepPos, effect);
      });
      return;
    }
    if (!this._list?.isAlive) this._list = this.createList(this._params);
    this._list.set_data(this._data, keepPos, effect);
  }

  private _clearList(): void {
    this._list?.destroySelf();
    this._list = null;
  }

  private _fixValue(params: Partial<ListOptions<Row>>): ListOptions<Row> {
    this._sv ??= params.scrollview ?? this.node.getOrAddComponent(ScrollView);
    this.updateSvSize();
    return {
      scrollview: this._sv,
      item_tpl: (this.item_tpl ?? this._prefab)!,
      direction: this._sv.horizontal ? ListViewDir.Horizontal : ListViewDir.Vertical,
      cb_host: this._owner,
      auto_render: this.auto_render,
      effect: this.entryEffect(),
      ...this.ownOptions(),
      ...this.itemSettingInfo,
      ...this.hostCallbacks(),
      ...params,
    };
  }

  /** The height that this many rows take. */
  lengthOf(count: number): number {
    const cell = this.item_tpl ?? (this._prefab && instantiate(this._prefab));
    if (!cell || !count) return 0;
    const { gap_x = 0, gap_y = 0, padding_begin = 0, padding_end = 0, column = 1, auto_arrange } = this.itemSettingInfo;
    const { width, height, scaleX, scaleY } = cell;
    if (cell !== this.item_tpl) cell.destroy();
    const columns = auto_arrange ? LayoutUtil.getAutoCol(this.node.width, width * scaleX, gap_x) : column;
    const rows = Math.ceil(count / Math.max(1, columns));
    return padding_begin + rows * (height * scaleY + gap_y) - gap_y + padding_end;
  }

  private _fitFrame(count: number): void {
    if (!this.fitFrame) return;
    const { height } = this.node;
    this.fitFrame(count);
    alignWithin(this.node);
    // A list keeps the size that it was created with.
    if (this.node.height !== height) this._clearList();
  }

  private get _prefab(): PrefabElement | null {
    const { item_pref_tpl: prefab } = this;
    return typeof prefab === 'string' ? assets.get(prefab, 'prefab') : prefab;
  }

  private get _owner(): Component {
    if (this.host) return this.host;
    for (let node: Node | null = this.node; node; node = node.parent) {
      const owner = node.getComponent(UIBase);
      if (owner) return owner;
    }
    return this;
  }

  private entryEffect(): EntryEffect<TileNode> {
    if (this.effect === ListEffectMode.active) return this.isShowEffect;
    if (this.effect === ListEffectMode.name) return this.effectName || true;
    return (this.hostMethod(this.effectFunc) as ((cell: TileNode) => void) | null) ?? true;
  }

  private hostCallbacks(): ListCallbacks<Row> {
    const callbacks: Record<string, unknown> = { item_setter: drawNothing };
    for (const [key, name] of Object.entries(this.funcNames)) {
      if (!name) continue;
      const method = this.hostMethod(name);
      if (method) callbacks[key] = method;
      else console.error(`listview-${key}: ${name} is not a function`);
    }
    return callbacks as unknown as ListCallbacks<Row>;
  }

  private hostMethod(name: string): unknown {
    const method = (this._owner as unknown as Record<string, unknown>)[name];
    return typeof method === 'function' ? method : null;
  }

  /** Stretches the scroll view and what it holds at once, so that their sizes can be read. */
  updateSvSize(): void {
    if (this._sv) alignAll(this._sv.node);
  }

  // --- The operations of the list; without one they do nothing

  on_scrolling(): void {
    this._list?.on_scrolling();
  }
  select_item(index: number): void {
    this._list?.select_item(index);
  }
  clear_items(): void {
    this._list?.clear_items();
  }
  clear_data(): void {
    this._list?.clear_data();
    this._updateEmptyNote(0);
  }
  insert_data(index: number, ...rows: Row[]): void {
    this._list?.insert_data(index, ...rows);
    this._updateEmptyNote();
  }
  append_data(...rows: Row[]): void {
    this._list?.append_data(...rows);
    this._updateEmptyNote();
  }
  remove_data(index: number, count = 1): void {
    this._list?.remove_data(index, count);
    this._updateEmptyNote();
  }
  refresh_item(
    which: number | ((data: Row, index: number) => boolean),
    data?: Row | ((old: Row, index: number) => Row),
  ): void {
    this._list?.refresh_item(which, data);
  }
  center_to(index: number): void {
    this._list?.center_to(index);
  }
  scroll_to(index: number): void {
    this._list?.scroll_to(index);
  }
  scroll_to_end(): void {
    this._list?.scroll_to_end();
  }
  scroll_to_start(): void {
    this._list?.scroll_to_start();
  }

  get isAlive(): boolean {
    return true;
  }
  get datas(): Row[] {
    return this._list?.datas ?? [];
  }
  get listItems(): readonly ListItem<Row>[] {
    return this._list?.listItems ?? [];
  }
  get selected_index(): number {
    return this._list?.selected_index ?? -1;
  }
  get selectd_data(): Row | null {
    return this._list?.selectd_data ?? null;
  }
  get count(): number {
    return this.datas.length;
  }
}

const drawNothing = () => undefined;

/** For each option that differs, its new value, or the old one where it was dropped. */
function changedValues(before: object, after: object): unknown[] {
  const [old, now] = [before, after] as [Record<string, unknown>, Record<string, unknown>];
  return Object.keys({ ...old, ...now })
    .filter((key) => old[key] !== now[key])
    .map((key) => now[key] ?? old[key]);
}

import { UIComponentBase } from '@/ui/frame/base/uiComponentBase';
import { Mask } from '@/engine/draw/mask';
import { BlockInput } from '@/engine/input/blockInput';
import type { Node } from '@/engine/node';
import { copyNode } from '@/engine/prefab/copy';
import { ScrollView } from '@/engine/widgets/scrollView';
import { MixedListView } from './core/mixedListView';

/** An entry of a feed. The cell setter may set its height; otherwise the cell's own height is used. */
export interface FeedEntry {
  /** Index of the template to use. */
  itemPIdx?: number;
  height?: number;
  width?: number;
}

/** The speed in units per second at which the feed scrolls to an end. */
const PACE = 2000;

/** A message feed with entries of different templates and heights. New entries are added at the bottom. */
export class PfTileScrollView<Entry extends FeedEntry = FeedEntry> extends UIComponentBase {
  /** A template for each kind of entry. */
  itemPs: Node[] = [];

  private _list: MixedListView<Entry, Node> | null = null;
  private _setItemCB: ((cell: Node, entry: Entry) => void) | null = null;
  private _onEnd: (() => void) | undefined;
  private _way = 0;
  /** The measured lengths by index. Entries that replace others in place are mostly the same ones. */
  private readonly _lengths: (number | undefined)[] = [];

  /** Without the mask, cells also show where they stick out of the view. */
  init({ setItemCB, isMask = true }: { setItemCB(cell: Node, entry: Entry): void; isMask?: boolean }): void {
    this._setItemCB = setItemCB;
    this.node.getOrAddComponent(BlockInput);
    this.node.getOrAddComponent(Mask).enabled = isMask;
    this.node.on('capture-touch-start', this.stopTween, this);
    this._list?.destroySelf();
    const kindOf = ({ itemPIdx = 0 }: Entry) => itemPIdx;
    this._list = new MixedListView<Entry, Node>({
      scrollview: this._view,
      cb_host: this,
      templates: this.itemPs,
      kindOf,
      makeCell: (template) => {
        const cell = copyNode(template);
        cell.on('size-changed', this._remeasure, this);
        return cell;
      },
      item_setter: (cell, entry) => {
        // A reused cell still has the height of its last entry.
        cell.height = this.itemPs[kindOf(entry)]!.height;
        this._setItemCB?.(cell, entry);
      },
      lengthOf: (entry, cell) => entry.height || cell.height,
      knownLength: (index) => this._lengths[index],
      onMeasured: (index, length) => (this._lengths[index] = length),
    });
  }

  /** A cell can change its height after it was drawn, when a font arrives. A feed that shows its end stays there. */
  private _remeasure(): void {
    this.scheduleOnce(this._settle);
  }

  private readonly _settle = (): void => {
    const view = this._view;
    const { y: end } = view.maxOffset;
    const isAtEnd = view.offset.y >= end;
    this._list?.on_scrolling();
    if (isAtEnd && view.maxOffset.y > end) this._list?.scroll_to_end();
  };

  private get _view(): ScrollView {
    return this.node.getOrAddComponent(ScrollView);
  }

  get listData(): readonly Entry[] {
    return this._list?.datas ?? [];
  }

  /** Replaces the entries and scrolls to the one at `start`; -1 keeps the position. */
  set_list(entries: Entry[], start = 0, done?: () => void): void {
    this.stopTween();
    if (start !== -1) this._lengths.length = 0;
    this._list?.set_data(entries, start);
    done?.();
  }

  /** Adds an entry at the bottom. The feed stays where it is. */
  insert_one(entry: Entry): void {
    this._list?.append_data(entry);
  }

  scrollToTop(): void {
    if (!this._view.isDragging) this._run(-1);
  }

  /** Scrolls to the newest entry. `done` is not called if the player interrupts the movement. */
  scrollToBottom(immediate = false, done?: () => void): void {
    if (this._view.isDragging) done?.();
    else if (!immediate) this._run(1, done);
    else {
      this.stopTween();
      this._list?.scroll_to_end();
      done?.();
    }
  }

  stopTween(): void {
    this._way = 0;
    this.unschedule(this._step);
  }

  private _run(way: 1 | -1, done?: () => void): void {
    this._view.stopAutoScroll();
    this._way = way;
    this._onEnd = done;
    this.schedule(this._step);
  }

  /** Entries are measured only as they scroll in, so the target is recomputed at each step. */
  private readonly _step = (dt: number): void => {
    const view = this._view;
    if (view.isDragging || view.isScrolling) {
      this.stopTween();
      return;
    }
    view.scrollTo({ y: view.offset.y + this._way * PACE * dt });
    const isThere = this._way < 0 ? view.offset.y <= 0 : view.offset.y >= view.maxOffset.y;
    if (!isThere) return;
    this.stopTween();
    this._onEnd?.();
  };
}

import { convertSecondToTime5, gd, gui, gutil_char } from '@/game';
import { copyNode, type ETilePanel, fill, Label, type Node, part, Sprite, UIBase, UIType } from '@/ui';
import { Timer } from '@/core/time/timer';
import { DailyTipEvent } from '../common/commonEvents';
import { uiLink } from '../links/uiLink';
import { LayerUnlockEvent } from '../openings/openingEvents';
import { type DailySource, dailySources, type DailyStanding, DailyState, type DispatchTask } from './dailySources';

interface Entry {
  source: DailySource;
  node: Node;
  unlock: boolean;
  standing: DailyStanding;
}

/** The background frame of each state. */
const grounds = {
  [DailyState.None]: null,
  [DailyState.Doing]: 'ui:row',
  [DailyState.Start]: 'ui:row',
  [DailyState.Finish]: 'ui:row-on',
};

/** A list of what the player can start or collect today, behind a button of the main screen. */
export class LyCommonUIDailyTip extends UIBase {
  protected override _uiType = UIType.INDEPEND;
  /** The mask behind the list. A tap on it hides the list. */
  clickMask!: Node;
  layer!: ETilePanel;
  /** The template of an entry. */
  itemP!: Node;

  private _itemMap: Entry[] = [];
  private clock: Timer | null = null;

  override onInit(): void {
    this.on(DailyTipEvent.DAILY_TIP_CHECK, this._checkNodeActive);
    this.on(DailyTipEvent.DAILY_TIP_OPEN, () => this.show(true));
    this.on([LayerUnlockEvent.OPEN, LayerUnlockEvent.CLOSE], ({ linkID }, name) =>
      this.onUnlock(linkID, name === LayerUnlockEvent.OPEN),
    );
    for (const source of dailySources) this.on(source.news, (data) => this.onNews(source, data));
    this._itemMap = dailySources.map((source) => this.addEntry(source));
    gui.onclick0(this.clickMask, () => this.show(false), false);
    this.clock = Timer.sec().then(() => this.writeClocks());
    this.show(false);
    for (const entry of this._itemMap) this._refreshState(entry, undefined, false);
    this._refreshItems();
    this.clock.start();
  }

  private addEntry(source: DailySource): Entry {
    const tile = this.layer.add(copyNode(this.itemP));
    fill(tile, { itemName: gutil_char(source.headName), icon: { frame: source.icon } });
    gui.onclick(tile.node, () => {
      uiLink.goto(source.linkID);
      this.show(false);
    });
    return { source, node: tile.node, unlock: uiLink.check(source.linkID), standing: { state: DailyState.None } };
  }

  override onClose(): void {
    this.clock?.stop();
  }

  private show(isShown: boolean): void {
    if (this.layer.node.active && !isShown) this.emit(DailyTipEvent.DAILY_TIP_CLOSE);
    this.clickMask.active = isShown;
    this.layer.node.active = isShown;
    if (isShown) this.writeClocks();
  }

  private onUnlock(linkID: number, isOpen: boolean): void {
    const entry = this._itemMap.find(({ source }) => source.linkID === linkID);
    if (!entry) return;
    entry.unlock = isOpen;
    this._refreshState(entry);
    this._refreshItems();
  }

  private onNews(changed: DailySource, data: unknown): void {
    const entry = this._itemMap.find(({ source }) => source === changed);
    if (!entry) return;
    // Only the dispatch source reads the data, and its event carries the task.
    this._refreshState(entry, data as DispatchTask | undefined);
    this._refreshItems();
  }

  private _refreshState(entry: Entry, task?: DispatchTask, reports = true): void {
    if (!entry.unlock) entry.standing = { state: DailyState.None };
    else entry.standing = entry.source.look(task) ?? { state: entry.standing.state };
    if (reports) this._checkNodeActive();
  }

  /** Finished things come first, then what can be started. */
  private _refreshItems(): void {
    this._itemMap.forEach(refreshItem);
    const order = this._itemMap
      .map((_entry, index) => index)
      .sort((a, b) => this._itemMap[b]!.standing.state - this._itemMap[a]!.standing.state || a - b);
    this.layer.sort(order.map((index) => this.placeOf(this._itemMap[index]!.node)));
  }

  private placeOf(node: Node): number {
    let place = 0;
    this.layer.forEach((tile, index) => {
      if (tile.node === node) place = index;
    });
    return place;
  }

  private writeClocks(): void {
    if (!this.layer.node.active) return;
    for (const { standing, node } of this._itemMap) {
      if (standing.state !== DailyState.Doing) continue;
      const { startTime, endTime } = standing;
      const ms = startTime ? gd.sysTs - startTime : endTime ? endTime - gd.sysTs : 0;
      fill(node, { stateLabel: convertSecondToTime5(Math.max(0, Math.floor(ms / 1000))) });
    }
  }

  /** Tells the main screen whether its button is needed. */
  private _checkNodeActive(): void {
    this.emit(DailyTipEvent.DAILY_TIP_REFRESH, {
      active: this._itemMap.some(({ standing }) => standing.state !== DailyState.None),
    });
  }
}

function refreshItem({ node, source, standing: { state } }: Entry): void {
  node.active = state !== DailyState.None;
  part(node, 'ground', Sprite).frame = grounds[state];
  const isFinished = state === DailyState.Finish;
  fill(node, { stateIcon: isFinished, skeletonFinish: isFinished, skeletonStart: state === DailyState.Start });
  const label = part(node, 'stateLabel', Label);
  if (state !== DailyState.Doing) label.text = state === DailyState.Start ? gutil_char(source.startName) : '';
}

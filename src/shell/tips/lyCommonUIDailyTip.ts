import { gd } from '@/core/data/gd';
import { convertSecondToTime5 } from '@/core/text/durations';
import { gutil_char } from '@/core/text/gutil';
import { Timer } from '@/core/time/timer';
import { UIBase } from '@/ui/frame/base/uiBase';
import { UIType } from '@/ui/frame/base/uiType';
import { gui } from '@/ui/frame/gui';
import { Sprite } from '@/engine/draw/sprite';
import type { Node } from '@/engine/node';
import { copyNode } from '@/engine/prefab/copy';
import { Label } from '@/engine/text/label';
import type { ETilePanel } from '@/ui/controls/tile/eTilePanel';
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

/** Grounds by state. */
const grounds = {
  [DailyState.None]: null,
  [DailyState.Doing]: 'ui:row',
  [DailyState.Start]: 'ui:row',
  [DailyState.Finish]: 'ui:row-on',
};

/** A list of what the player can start or collect today, behind a button of the main screen. */
export class LyCommonUIDailyTip extends UIBase {
  protected override _uiType = UIType.INDEPEND;
  /** Behind the list; a tap on it hides all. */
  clickMask: Node | null = null;
  layer: ETilePanel | null = null;
  /** The template of an entry. */
  itemP: Node | null = null;

  private _itemMap: Entry[] = [];
  private clock: Timer | null = null;

  override onInit(): void {
    this.on([
      LayerUnlockEvent.OPEN,
      LayerUnlockEvent.CLOSE,
      DailyTipEvent.DAILY_TIP_CHECK,
      DailyTipEvent.DAILY_TIP_OPEN,
      ...dailySources.flatMap(({ news }) => news),
    ]);
    this._itemMap = dailySources.map((source) => this.addEntry(source));
    gui.onclick0(this.clickMask, () => this.show(false), false);
    this.clock = Timer.sec().then(() => this.writeClocks());
    this.show(false);
    for (const entry of this._itemMap) this._refreshState(entry, undefined, false);
    this._refreshItems();
    this.clock.start();
  }

  private addEntry(source: DailySource): Entry {
    const tile = this.layer!.add(copyNode(this.itemP!));
    tile.link('itemName', Label)!.text = gutil_char(source.headName);
    tile.link('icon', Sprite)!.frame = source.icon;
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
    this.clickMask!.active = isShown;
    this.layer!.node.active = isShown;
    if (isShown) this.writeClocks();
  }

  override onEvents(name: string, data?: unknown): void {
    if (name === DailyTipEvent.DAILY_TIP_CHECK) this._checkNodeActive();
    else if (name === DailyTipEvent.DAILY_TIP_OPEN) this.show(true);
    else {
      const isUnlock = name === LayerUnlockEvent.OPEN || name === LayerUnlockEvent.CLOSE;
      const entry = this._itemMap.find(({ source }) =>
        isUnlock ? source.linkID === (data as { linkID: number }).linkID : source.news.includes(name),
      );
      if (!entry) return;
      if (isUnlock) entry.unlock = name === LayerUnlockEvent.OPEN;
      this._refreshState(entry, isUnlock ? undefined : (data as DispatchTask | undefined));
      this._refreshItems();
    }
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
    this.layer!.sort(order.map((index) => this.placeOf(this._itemMap[index]!.node)));
  }

  private placeOf(node: Node): number {
    let place = 0;
    this.layer!.forEach((tile, index) => {
      if (tile.node === node) place = index;
    });
    return place;
  }

  private writeClocks(): void {
    if (!this.layer!.node.active) return;
    for (const { standing, node } of this._itemMap) {
      if (standing.state !== DailyState.Doing) continue;
      const { startTime, endTime } = standing;
      const ms = startTime ? gd.sysTs - startTime : endTime ? endTime - gd.sysTs : 0;
      node.childByName('stateLabel')!.getComponent(Label)!.text = convertSecondToTime5(
        Math.max(0, Math.floor(ms / 1000)),
      );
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
  node.getComponent(Sprite)!.frame = grounds[state];
  node.childByName('stateIcon')!.active = state === DailyState.Finish;
  const label = node.childByName('stateLabel')!.getComponent(Label)!;
  if (state !== DailyState.Doing) label.text = state === DailyState.Start ? gutil_char(source.startName) : '';
}

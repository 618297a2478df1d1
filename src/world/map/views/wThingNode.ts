/*
 * Draws the state of one thing on the map onto a copy of an info template. The constructor lays
 * out the parts, writes the names and draws everything once. After that, a new task only marks the
 * view as dirty until `showTask` redraws the marks, while a change of the lock state also switches
 * the model at once. The reward is drawn before the status, which depends on it. Hit tests take
 * map positions and compare them with the drawn parts.
 */
import { convertNum, getItemIconByID } from '@/game';
import { SpriteAtlas } from '@/engine/assets/spriteAtlas';
import type { SpriteFrame } from '@/engine/assets/spriteFrame';
import { containsPoint, type Point, type Rect } from '@/engine/math';
import { fill, Node, part, Skeleton, Sprite, stopTweens, TileNode, tween } from '@/ui';
import { PfSpfList } from '@/ui/controls/effects/pfSpfList';
import { WAssetType, WThingNodeType, WThingTaskType as Task } from '../worldConstants';
import { layOutInfo, writeNames } from './infoLayout';
import { WThingModel } from './wThingModel';

/** A model's states, the locked one first: frames of an atlas, or the names of animations. */
export type StatusList = readonly (SpriteFrame | string | null)[];

export interface ThingTask {
  /** Bits of `WThingTaskType`. */
  type: number;
  /**
   * Counts from 1 and picks the light of an event; 0 or nothing counts as 1, and anything above 5
   * as 5.
   */
  quality?: number;
  /** An item id and its number, or empty. */
  reward?: readonly number[];
  /** How much is explored, in percent. */
  pro?: number;
}

/**
 * The view keeps this object and writes `task` and `isUnlock` back into it, so its owner sees the
 * changes.
 */
export interface ThingViewData {
  name?: string;
  name2?: string;
  isUnlock: boolean;
  task?: ThingTask | null;
  pos: Point;
  status: StatusList;
}

/**
 * Splits "shut;open" into two states. For an atlas they become frames, for a spine they stay
 * animation names; any other asset gets an empty list, which leaves the state to a `WThingModel`.
 */
export function statusListOf(asset: object, { rawtype, subraw }: { rawtype: WAssetType; subraw?: string }): StatusList {
  const names = subraw?.split(';') ?? [];
  if (asset instanceof SpriteAtlas) return names.map((name) => asset.frame(name));
  return rawtype === WAssetType.SPINE ? names : [];
}

const QUALITY_ANIMATIONS = ['lv', 'lv', 'zi', 'cheng', 'hong'];
const REWARD_PARTS = ['rewardNode', 'rewardIcon', 'rewardNum', 'rewardNodeSpine'];
const NAME2_PARTS = ['name2', 'name2Bg1', 'name2Bg2', 'name2Protext'];

/** A burst of light for a picture that changes at once, such as a village whose lamp is lit. */
function shineOver(model: Node): void {
  const light = new Node('light');
  model.parent!.addChild(light);
  // Half the drawn height, corrected by the anchor, leads to the picture's middle: with height
  // 200, scale 1 and anchor 0 the light sits 100 above the model's origin.
  light.setPosition(model.x, model.y + model.height * model.scaleY * (0.5 - model.anchorY));
  const burst = light.addComponent(Skeleton, { path: 'spine/fx/burst.gold' });
  burst.onComplete = () => light.destroy();
  burst.play('animation');
}

/** Entries of the parts' frame lists. */
const Status = { LOCKED: 0, SEEN: 1, NEW: 2 };
const StatusBg = { PLAIN: 0, REWARD: 1, DARK: 2 };

/** The view of a thing: its model with name, status, task tag, reward badge and hold bar. The mini map uses it too. */
export class WThingNode {
  private _viewDirty = true;
  /**
   * Written by `showReward`, then read by `showStatus` and `hitTestReward`.
   */
  private _hasReward = false;
  private readonly _originStatusPosX: number;
  private readonly _originTagPosY: number;

  /** `area` is the tap area relative to the view. The model is the first child of "view/node". */
  constructor(
    readonly view: TileNode,
    private readonly _data: ThingViewData,
    private readonly _viewType: WThingNodeType,
    area: Rect,
  ) {
    const { name = '', name2 = '' } = _data;
    layOutInfo(view.node, _viewType, area);
    writeNames(view.node, area, name, name2);
    this.show(['title', 'status', 'statusBg'], !!name);
    this.show(NAME2_PARTS, !!name2);
    // Read after the layout and the names, since both may move the status. Later shifts start from
    // these origins and so don't add up.
    this._originStatusPosX = part(view, 'status').x;
    this._originTagPosY = view.find('tag')?.y ?? 0;
    this.showTask(true);
    this.offhold();
    this._showViewStatus(false);
  }

  get taskInfo(): ThingTask | undefined {
    return this._data.task ?? undefined;
  }
  /**
   * Only an assignment marks the view as dirty; changing a field of the current task doesn't.
   */
  set taskInfo(task: ThingTask | null | undefined) {
    this._data.task = task;
    this._viewDirty = true;
  }

  get isUnlock(): boolean {
    return this._data.isUnlock;
  }
  /**
   * The model changes at once, with a transition only when it unlocks. Status, disc and reward
   * follow at the next `showTask`.
   */
  set isUnlock(isUnlock: boolean) {
    if (isUnlock === this._data.isUnlock) return;
    this._data.isUnlock = isUnlock;
    this._viewDirty = true;
    this._showViewStatus(isUnlock);
  }

  /** Redraws the task state if it was written since the last drawing. */
  showTask(force = false): void {
    if (!this._viewDirty && !force) return;
    this._viewDirty = false;
    const task = this._data.task ?? { type: 0 };
    // The event template has no tag, disc or reward parts, and its status has a single frame, so
    // the drawing ends here.
    if (this._viewType === WThingNodeType.EFFECT) {
      // Quality 3 gives index 2, "zi"; quality 9 is cut to 5 and gives "hong".
      const animation = QUALITY_ANIMATIONS[Math.min(task.quality || 1, QUALITY_ANIMATIONS.length) - 1]!;
      for (const path of ['view/skt1', 'view/skt2']) part(this.view, path, Skeleton).play(animation, true);
      return;
    }
    if (this._viewType === WThingNodeType.CARD) {
      const isBoss = !!(task.type & Task.BOSS);
      for (const path of ['view/bg', 'view/kuang']) this.pick(path, isBoss ? 1 : 0);
      part(this.view, 'view/node').scale = isBoss ? 1 : 0.8;
    }
    this._showTaskTag(task.type);
    // Must come before `showStatus`, which reads `_hasReward`.
    this.showReward(task);
    this.showStatus(task);
  }

  /** Whether a pixel position of the map lies on the name's plaque. */
  hitTest(position: Point): boolean {
    return !!this._data.name && this.covers('title', position);
  }

  hitTestReward(position: Point): boolean {
    return this._hasReward && this.covers('rewardNode', position);
  }

  /** Shows the hold bar; `progress` runs from 0 to 1. */
  onhold(progress: number, text: string): void {
    fill(this.view, { probar: { show: true, progress }, protxt: text });
  }

  offhold(): void {
    fill(this.view, { probar: false, protxt: '' });
  }

  setPosition(x: number, y: number): void {
    this.view.setPosition(x, y);
  }

  get parent(): Node | null {
    return this.view.parent;
  }
  set parent(parent: Node | null) {
    this.view.parent = parent;
  }

  destroy(): void {
    this.view.parent = null;
    this.view.destroy();
  }

  /**
   * The badge needs a template that has one, an item id other than 0 and a reward not yet
   * received. While the thing is locked, the badge is grey and its animation stays hidden.
   */
  private showReward({ type, reward: [id, num = 0] = [] }: ThingTask): void {
    const { isUnlock } = this._data;
    const hasBadge = !!this.view.find('rewardNode');
    const isReceived = hasBadge && !!(type & Task.REWARD_HASRECEIVED);
    this._hasReward = hasBadge && !isReceived && !!id;
    this.show(REWARD_PARTS, this._hasReward);
    // Dark wins over the reward disc, so a locked thing with a reward still gets the dark one.
    this.pick('statusBg', isReceived || !isUnlock ? StatusBg.DARK : this._hasReward ? StatusBg.REWARD : StatusBg.PLAIN);
    if (!this._hasReward) return;
    const grey = !isUnlock;
    fill(this.view, {
      rewardNode: { grey },
      rewardIcon: { frame: getItemIconByID(id!), grey },
      rewardNum: { text: convertNum(num), grey },
      rewardNodeSpine: isUnlock,
    });
    if (isUnlock) part(this.view, 'rewardNodeSpine', Skeleton).play('animation', true);
  }

  private showStatus({ type, pro }: ThingTask): void {
    const { name, isUnlock, pos } = this._data;
    // Test placements and events never look locked, whatever `isUnlock` says.
    const isMarked = !!(type & (Task.TEST | Task.EVENT));
    const isLocked = !isUnlock && !isMarked;
    const status = isLocked ? Status.LOCKED : isMarked || type & Task.FIRST_VIEW ? Status.NEW : Status.SEEN;
    this.pick('status', status);
    part(this.view, 'status').x = this._originStatusPosX + (status === Status.SEEN ? 4 : 0);
    // A visible reward keeps the normal plaque even on a locked thing.
    this.pick('title', isLocked && !this._hasReward ? 1 : 0);
    this.show(['title2'], !!name && !isLocked);
    this.show(['redEffect'], isUnlock && !!(type & Task.RED_EFFECT));
    if (pro !== undefined && this.view.find('name2Protext'))
      fill(this.view, { name2Protext: `${Math.min(pro, 100)}%` });
    // Runs after the names are written, so the cell, such as "3&-4", replaces the name and the
    // plaque appears even for a nameless thing.
    if (type & Task.TEST) fill(this.view, { name: `${pos.x}&${pos.y}`, title: true, status: !this._hasReward });
  }

  /** The tag's frame is chosen only when it appears. */
  private _showTaskTag(type: number): void {
    const tag = part(this.view, 'tag');
    const isShown = !!(type & (Task.TASK | Task.BOSS));
    // An unchanged tag keeps its running bob instead of starting again.
    if (tag.active === isShown) return;
    tag.active = isShown;
    stopTweens(tag);
    if (!isShown) return;
    this.pick('tag', type & Task.TASK ? 0 : 1);
    const y = this._originTagPosY;
    // The stopped tween may have left the tag anywhere between `y` and `y + 30`.
    tag.y = y;
    tween(tag)
      .to(0.9, { y: y + 30 })
      .to(0.9, { y })
      .repeatForever()
      .start();
  }

  private _showViewStatus(animate: boolean): void {
    const model = part(this.view, 'view/node').children[0];
    const { status, isUnlock } = this._data;
    // A single state serves both locked and unlocked.
    const state = status[status.length > 1 && isUnlock ? 1 : 0];
    if (typeof state === 'string') {
      // With "shut" and "open", an animated unlock plays "shut-open|open": the transition first,
      // then the lasting state.
      const opening = animate && status.length > 1 ? `${status.slice(0, 2).join('-')}|` : '';
      model?.getComponent(Skeleton)?.play(opening + state, true);
    } else if (state && model) {
      part(model, '.', Sprite).frame = state;
      if (animate && status.length > 1) shineOver(model);
    } else model?.getComponent(WThingModel)?.showStatus(isUnlock, animate);
  }

  /** Shows or hides those of the parts that the template has. */
  private show(names: readonly string[], isShown: boolean): void {
    for (const name of names) this.view.setActive(isShown, name);
  }

  /**
   * The part needs both a sprite and a frame list. An index beyond the list clears the frame.
   */
  private pick(path: string, index: number): void {
    part(this.view, path, Sprite).frame = part(this.view, path, PfSpfList).list[index] ?? null;
  }

  /**
   * The bounds are relative to the view, so its position is subtracted: for a view at (100, 50),
   * the point (232, 201) is tested as (132, 151).
   */
  private covers(name: string, { x, y }: Point): boolean {
    return containsPoint(part(this.view, name).bounds(), { x: x - this.view.x, y: y - this.view.y });
  }
}

import { EMgr, IManager } from '@/game';
import { BUILDER } from '@/core/constants/assetNames';
import { BEFORE_OTHERS } from '@/core/events/serverData';
import { nodelink } from '@/ui/frame/helpers/nodes';
import { RedPointStyle, setNodeRedPoint } from '@/ui/frame/helpers/redPoint';
import { baseOf, isTile, type Target } from '@/ui/frame/press/tile';
import { isAlive } from '@/engine/component';
import type { Node } from '@/engine/node';
import { copyNode } from '@/engine/prefab/copy';
import { tapServices } from '@/ui/controls/tabs/tapServices';
import { uiLink } from '../links/uiLink';
import { addRedPointRules, redPointFunction, RedPointUpdateNames } from './redPointRules';
import { REDPOINT_, type RedPointData, redPoints } from './redPointTree';

export { RedPointEvent, RedPointNames } from './redPointTree';

declare module '@/core/registry' {
  interface Managers {
    redPoint: RedPointManager;
  }
}

/** The number of dots recounted per tick of 0.1 s. */
const SHARE = 6;
/** A tick passes over more dots than that, since sums and the dots of locked screens need no rule. */
const MOST_PASSED = 2 * SHARE;
const TICKS_TO_CLEAN = 600;

type Names = string | readonly string[];

/** Whether the player can reach the dot's screen, past every link in its name. */
const isOpen = (name: string) => name.split('_').every((piece) => uiLink.check(piece));

/**
 * Manages the red dots of all screens. All dots are recounted in turn, each every few seconds, so none stays out of
 * date. A manager passes a dot to `refresh` if it must follow at once, such as after a reward was claimed.
 */
export class RedPointManager extends IManager {
  /** The dots queued for recounting, in order. */
  private readonly _refreshNames = new Set<string>();
  /** Dots that are recounted once that queue is empty. */
  private readonly afterwards = new Set<string>();
  /** The dots that are still to come in this round. */
  private round = redPoints.keys();
  private readonly _redPointNodes = new Map<string, Set<Node>>();
  /** The name that each dot node is bound to. */
  private readonly followed = new WeakMap<Node, string>();
  private _refreshIdx = 0;

  constructor() {
    super(EMgr.RED_POINT);
    tapServices.redPointMgr = this;
    // Recounting all takes seconds, in which another player would see the dots of the last one.
    this.onLoginData((isNew) => {
      if (isNew) for (const data of redPoints.values()) if (data.num) this.setNum(data, 0);
    }, BEFORE_OTHERS);
  }

  /** Called every second. */
  update(): void {
    this.refresh(RedPointUpdateNames);
  }

  get isRefresh(): boolean {
    return this._refreshNames.size + this.afterwards.size > 0;
  }

  refresh(names: Names): void {
    for (const name of [names].flat()) if (name) this._refreshNames.add(name);
  }

  /**
   * Like `refresh`, but lets the dots that were passed there go first. It is for the many that depend on what the player
   * holds: nearly every action changes that, and the action's own dot must not wait for them.
   */
  refreshAfterwards(names: readonly string[]): void {
    for (const name of names) this.afterwards.add(name);
  }

  /** Like `refresh`, for all leaves below the names. */
  refreshIterChild(names: Names): void {
    for (const name of [names].flat()) {
      const data = this._refreshNames.has(name) ? undefined : redPoints.get(name);
      if (data?.children.length) this.refreshIterChild(data.children.map((child) => child.name));
      else if (data) this.refresh(name);
    }
  }

  getIsShow(name: string): boolean {
    const data = redPoints.get(name);
    return !!data?.isEnable && data.isShow;
  }

  getShowNum(name: string): number {
    const data = redPoints.get(name);
    return data?.isEnable ? data.num : 0;
  }

  setEnable(name: string, isEnable: boolean, deep = false): void {
    const data = redPoints.get(name);
    if (!data || (!deep && data.isEnable === isEnable)) return;
    const set = (one: RedPointData) => {
      one.isEnable = isEnable;
      if (deep) one.children.forEach(set);
    };
    set(data);
    this.refresh(name);
  }

  /** Binds a red dot to a node or cell. It shows in the upper right corner unless an offset is given. */
  setRedPointNode(
    name: string,
    target: Target,
    offset: readonly number[] = [],
    style: RedPointStyle = RedPointStyle.small,
  ): void {
    setNodeRedPoint(target, this.getIsShow(name), offset[0], offset[1], style);
    this.bind(name, nodelink(BUILDER.PFREDPOINT, target));
  }

  /** Like `setRedPointNode`, using a copy of the screen's own dot node. */
  setCustomRedPointNode(name: string, dot: Node, target: Target, offset: readonly number[] = []): void {
    let own = nodelink(dot.name, target);
    if (!own) {
      const { width, height } = baseOf(target)!;
      own = copyNode(dot);
      own.setPosition(offset[0] ?? 0.4 * width, offset[1] ?? 0.4 * height);
      if (isTile(target)) target.add(own);
      else target.addChild(own);
    }
    own.active = this.getIsShow(name);
    this.bind(name, own);
  }

  /** Binds a dot to one name, replacing the old binding, because list cells are reused. */
  private bind(name: string, dot: Node | null): void {
    if (!dot) return;
    this._redPointNodes.get(this.followed.get(dot) ?? '')?.delete(dot);
    this.followed.set(dot, name);
    const dots = this._redPointNodes.get(name);
    if (dots) dots.add(dot);
    else this._redPointNodes.set(name, new Set([dot]));
  }

  /** Called every 0.1 s. */
  refreshOnce(): void {
    this.recountNext();
    if (this._refreshIdx++ < TICKS_TO_CLEAN) return;
    this._refreshIdx = 0;
    for (const dots of this._redPointNodes.values()) for (const dot of dots) if (!isAlive(dot)) dots.delete(dot);
  }

  private recountNext(): void {
    let left = SHARE;
    for (const queue of [this._refreshNames, this.afterwards])
      for (const name of queue) {
        if (!left--) return;
        queue.delete(name);
        this.recount(name);
      }
    for (let passed = 0; left > 0 && passed < MOST_PASSED; passed++) {
      const next = this.round.next();
      if (next.done) this.round = redPoints.keys();
      else if (this.recount(next.value)) left--;
    }
  }

  /** Returns whether a rule was evaluated. */
  private recount(name: string): boolean {
    const data = redPoints.get(name);
    const rule = redPointFunction[name];
    if (!data || !rule || data.children.length) return false;
    const isCounted = data.isEnable && isOpen(name);
    const num = isCounted ? Number(rule()) || 0 : 0;
    if (num !== data.num) {
      this.setNum(data, num);
      this.refreshParentNum(data.parent);
    }
    return isCounted;
  }

  /** Recomputes the sums of a dot's ancestors. */
  private refreshParentNum(data: RedPointData | null): void {
    if (!data) return;
    const sum = data.children.reduce((total, child) => total + child.num, 0);
    if (sum !== data.num) this.setNum(data, sum);
    this.refreshParentNum(data.parent);
  }

  private setNum(data: RedPointData, num: number): void {
    data.num = num;
    data.isShow = num > 0;
    this.emitRedPoint(data);
  }

  private emitRedPoint({ name, isEnable, isShow, num }: RedPointData): void {
    const is = isEnable && isShow;
    this.emit(`${REDPOINT_}${name}`, { is, num });
    for (const dot of this._redPointNodes.get(name) ?? []) if (isAlive(dot)) dot.active = is;
  }
}

export const redPointMgr = new RedPointManager();

const CARD = 'lySMMain_btnShenMo';
const cardPages = [
  `${CARD}_lySMCardDetail_pfSMCardDeTailAttr`,
  `${CARD}_lySMCardDetail_pfSMCardDeTailEquipment`,
  `${CARD}_lySMCardDetail_pfSMCardDeTailUpStar`,
  `${CARD}_lySMCardDetail_pfSMCardDeTailFaQi`,
  `${CARD}_lySMCardDetail_pfSMCardDetailXiRang`,
  `${CARD}_lySMCardDetail_pfSMCardDeTailPotential`,
];
// In the tree, the pages are siblings of their button instead of its children.
addRedPointRules({ [CARD]: () => cardPages.some((page) => redPointMgr.getIsShow(page)) });

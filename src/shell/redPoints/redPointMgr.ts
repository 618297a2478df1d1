import { EMgr, IManager } from '@/game';
import { BUILDER } from '@/core/constants/assetNames';
import { nodelink } from '@/ui/frame/helpers/nodes';
import { RedPointStyle, setNodeRedPoint } from '@/ui/frame/helpers/redPoint';
import { baseOf, isTile, type Target } from '@/ui/frame/press/tile';
import { isAlive } from '@/engine/component';
import type { Node } from '@/engine/node';
import { copyNode } from '@/engine/prefab/copy';
import { tapServices } from '@/ui/controls/tabs/tapServices';
import { UserEvent } from '@/player/userEvents';
import { AccountEvent } from '@/startup/account/accountEvents';
import { uiLink } from '../links/uiLink';
import { TimeTriggerEvent } from '../time/timeTriggerMgr';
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
const TICKS_TO_CLEAN = 600;

type Names = string | readonly string[];

/** Whether the player can reach the dot's screen, past every link in its name. */
const isOpen = (name: string) => name.split('_').every((piece) => uiLink.check(piece));

/**
 * Manages the red dots of all screens. When its data changes, a manager passes the affected dots to `refresh`. A few
 * are recounted in each tick, and their bound nodes are updated. The others take turns.
 */
export class RedPointManager extends IManager {
  /** The dots queued for recounting, in order. */
  private readonly _refreshNames = new Set<string>();
  /** All dots wait here while everything is recounted, so that the dots of what has just changed go first. */
  private _others = new Set<string>();
  /** The round in which dots are recounted while none is queued, once all have been counted. */
  private turns: Iterator<string> | undefined;
  private readonly _redPointNodes = new Map<string, Set<Node>>();
  /** The name that each dot node is bound to. */
  private readonly followed = new WeakMap<Node, string>();
  /** The dots that count nothing because a link in their name is locked. */
  private readonly locked = new Set<string>();
  private _refreshIdx = 0;

  constructor() {
    super(EMgr.RED_POINT);
    tapServices.redPointMgr = this;
    this.on(UserEvent.USERINFO_CHANGE, (keys) => {
      if (keys.includes('lv')) this.refreshOpened();
    });
    this.on(TimeTriggerEvent.H_24, this.refreshOpened);
    // The pushes that would have changed some dots may have been lost with the connection.
    this.on(AccountEvent.LOGIN, () => this.init());
  }

  /** Recounts every dot, when the game starts and after each login. */
  override init(): void {
    this._others = new Set(redPoints.keys());
    this.turns = redPoints.keys();
  }

  /**
   * A new level or day has opened links. Their dots are counted first, then all others, since many rules depend on a
   * level or a link themselves.
   */
  private refreshOpened(): void {
    this.refresh([...this.locked].filter(isOpen));
    this._others = new Set(redPoints.keys());
  }

  /** Called every second. */
  update(): void {
    this.refresh(RedPointUpdateNames);
  }

  get isRefresh(): boolean {
    return this._refreshNames.size + this._others.size > 0;
  }

  refresh(names: Names): void {
    for (const name of [names].flat()) if (name) this._refreshNames.add(name);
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
    for (const queue of [this._refreshNames, this._others]) {
      for (const name of queue) {
        if (!left--) return;
        queue.delete(name);
        this.recount(name);
      }
    }
    // A change of which nobody told must not wait for the next login.
    for (; this.turns && left; left--) {
      const next = this.turns.next();
      if (next.done) this.turns = redPoints.keys();
      else this.recount(next.value);
    }
  }

  private recount(name: string): void {
    const data = redPoints.get(name);
    const rule = redPointFunction[name];
    if (!data || !rule || data.children.length) return;
    if (isOpen(name)) this.locked.delete(name);
    else this.locked.add(name);
    const num = data.isEnable && !this.locked.has(name) ? Number(rule()) || 0 : 0;
    if (num === data.num) return;
    this.setNum(data, num);
    this.refreshParentNum(data.parent);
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

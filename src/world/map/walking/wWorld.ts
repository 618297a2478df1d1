import { eventDispatcher, EXlsName, gd, gui, gutil_char, gxls } from '@/game';
import { env } from '@/core/start/env';
import { FRAME_TIME } from '@/engine/game';
import { distance, overlaps, type Point, type Size } from '@/engine/math';
import { EStow, GuideEvent } from '@/shell/guide/guideTypes';
import { uiLink } from '@/shell/links/uiLink';
import { type Node, part } from '@/ui';
import { WThingManager } from '../../things/wThingManager';
import type { ModelId, WMapConfig } from '../ground/mapConfig';
import { WMap } from '../ground/wMap';
import { WMapParser } from '../ground/wMapParser';
import type { InfoTemplates } from '../views/wThingAssets';
import { BOARD_SIZE, cellOf, EWHitBehaviorType, pixelOf } from '../worldConstants';
import { AStar } from './astar';
import { Avatar } from './avatar';
import { GuideLine } from './guideLine';
import { approachPosition, planRoute } from './route';

type Thing = WThingManager['list'][number];
/** The target to activate on arrival: the thing with a uid, or whatever stands on a cell. It may not be built yet. */
type Goal = string | Point;

/** After a long frame the avatar advances by no more than this many seconds. */
const MAX_STEP = 1.5 * FRAME_TIME;
const CONTACT = { width: 100, height: 130 };
/** The return glide ends this many pixels from the avatar. */
const NEAR_ENOUGH = 20;

/** The scene of a world: it moves the avatar and the camera over the map and activates the things that it reaches. */
export class WWorld {
  /** Pixels a second. */
  speed = BOARD_SIZE * (Number(gxls.getter.getWorldConfig().worldMoveSpeed) || 3);
  /** Without path finding the avatar walks straight across blocked cells. */
  astarOpen = false;
  /** Things are activated only while the world is shown. */
  activeInHierarchy = false;
  /** Whether the camera follows the focus target. A drag turns it off. */
  focus = true;
  /** The camera is returning to the avatar, at `backSpeed` pixels a frame. */
  focusBack = false;
  backSpeed = 30;

  private readonly _map: WMap;
  private readonly _thingMgr: WThingManager;
  private readonly _astar = new AStar();
  private readonly _avatar: Avatar;
  private readonly _line: GuideLine;
  private readonly _tag: Node;
  private _worldId = -1;
  /** The waypoints still to walk, the next one first. */
  private _targetList: Point[] = [];
  private _target?: Goal;
  private _focusTarget: Node;
  /** The camera glides to the focus target instead of sitting on it. */
  private _autoFocus = true;
  private _lastGlide?: Point;
  private _contactId = '';
  /** The thing whose hold the last arrival started. */
  private _holdingThing = '';

  constructor(
    view: Size,
    root: Node,
    private readonly _actor: Node,
  ) {
    this._map = new WMap(view, root);
    this._thingMgr = new WThingManager(view, root, this._map);
    this._avatar = new Avatar(_actor);
    this._line = new GuideLine(part(root, 'panel_line'), part(root, 'line'));
    this._tag = part(root, 'tag');
    this._focusTarget = _actor;
    this.showTag(false);
  }

  // --- Loading

  thingAsset(templates: InfoTemplates): void {
    this._thingMgr.outAsset(templates);
  }

  load(config: WMapConfig, worldId: number): void {
    this._map.load(config);
    this._worldId = worldId;
  }

  /** Entry i holds the open areas of sub-map i + 1. A sub-map without an entry has none. */
  setMask(values: readonly number[]): void {
    this.mapParser.forEachMaps(({ id }) => this.mask(id, values[id - 1] ?? 0));
  }

  mask(mapid: number, openBits: number): void {
    this._map.mask(mapid, openBits);
  }

  /** Puts avatar and camera on a cell, or on `fallback` if the cell is outside the map or blocked. Ends a walk. */
  setPos(cell: Point, fallback = cell): void {
    const start = this.isMask(cell) ? fallback : cell;
    this._targetList = [];
    this._clearTarget(true);
    this.endHold();
    this._actor.position = pixelOf(start);
    this._map.setPos(start);
  }

  /** With `all`, the loaded assets are released too. */
  clear(all = true): void {
    this._map.clear(all);
    this._thingMgr.clear(all);
  }

  /** Streams the map and builds the views whose assets have arrived. Call it once a frame, after `walk`. */
  check(): void {
    this._map.autoFix();
    this._map.check();
    this._thingMgr.check();
  }

  destroy(): void {
    this.clear();
  }

  // --- Queries

  get worldId(): number {
    return this._worldId;
  }
  get size(): Size {
    return this._map.size;
  }
  get anchor(): Point {
    return this._map.anchor;
  }
  get mapParser(): WMapParser {
    return this._map.parser;
  }
  get cameraPos(): Point {
    return this._map.pos;
  }
  get actorPos(): Point {
    return this._actor.position;
  }
  get focusPos(): Point {
    return this._focusTarget.position;
  }
  get isActorMoving(): boolean {
    return this._avatar.isMoving;
  }
  /** Undefined while the avatar stands on a blocked cell. */
  get actorRawPos(): Point | undefined {
    const cell = cellOf(this._actor);
    return this.isMask(cell) ? undefined : cell;
  }
  get curMapId(): number | undefined {
    return this.actorRawPos && this.mapIdByPos(this.actorRawPos);
  }
  get curAreaId(): number | undefined {
    return this.actorRawPos && this.areaIdByPos(this.actorRawPos);
  }
  mapIdByPos(cell: Point): number | undefined {
    return this._map.mapIdByPos(cell);
  }
  areaIdByPos(cell: Point): number {
    return this._map.areaIdByPos(cell);
  }
  isMask({ x, y }: Point): boolean {
    return this._map.isMask(x, y);
  }

  // --- Things

  getThings(): readonly Thing[] {
    return this._thingMgr.list;
  }
  /** Whether a tap on that pixel position of the map hits the thing on the cell. */
  isThingAt(cell: Point, position: Point): boolean {
    const thing = this._thingMgr.rawPosTest(cell);
    return !!thing && thing === this._thingMgr.hitTest(position)?.thing;
  }
  hitThing(position: Point): void {
    this._thingMgr.hitThing(position);
  }
  /** An id of -1 refreshes every thing. */
  refreshThing(npcId: number, cell?: Point): void {
    this._thingMgr.refreshThing(npcId, cell);
  }
  addCustom(npcId: number, modelId: ModelId, cell: Point): string | undefined {
    return this._map.addCustom(npcId, modelId, cell);
  }

  // --- Walking

  /** Reads the next waypoint. Assigning a pixel position acts as a tap there; assigning nothing stops the walk. */
  get target(): Point | undefined {
    return this._targetList[0];
  }
  set target(position: Point | null | undefined) {
    this.endHold();
    this._targetList = [];
    if (!position || !this.tap(this._map.validPos({ x: position.x, y: position.y }))) this._clearTarget();
  }

  /** Walks to a cell, or up to the thing that stands on it. */
  set rawTarget(cell: Point | null | undefined) {
    this._targetList = [];
    if (!cell || !this._map.validTest(pixelOf(cell)) || this.refuseBlocked(cell)) {
      this._clearTarget();
      return;
    }
    const { position, goal } = this.destinationOf(cell);
    if (!this.setOff(position, goal)) this._clearTarget();
  }

  guidePos(cell: Point): void {
    this.rawTarget = cell;
  }

  /** The pixel position that a guided walk to the cell would head for. It does not disturb a walk in progress. */
  rawTargetPos(cell: Point | undefined): Point | undefined {
    return cell && this.destinationOf(cell).position;
  }

  stop(): void {
    this.target = undefined;
  }

  walk(dt: number): void {
    const step = Math.min(dt, MAX_STEP);
    const isOnActor = this._focusTarget === this._actor;
    const isWalking = isOnActor && this._targetList.length > 0;
    if (isWalking) this.move(step);
    if (this.focus && this._autoFocus) this._autoFocus = this._map.autoFocus(this._focusTarget, 0, step);
    else if (this.focus && (isWalking || !isOnActor)) this._map.focus(this._focusTarget);
    this.touchThings(dt);
    if (this.focusBack) this.glideBack();
  }

  showTag(visible: boolean): void {
    this._tag.active = visible;
  }

  showLine(visible: boolean): void {
    if (visible && this._targetList.length) this._line.draw(this._actor, this._targetList);
    this._line.visible = visible;
  }

  showBubble(text: string): void {
    this._avatar.say(text);
  }

  /** Returns whether a walk began. */
  private tap(position: Point): boolean {
    const hit = this._thingMgr.hitTest(position);
    // The plaque or badge of a thing in an open area may hang over water or trees.
    if (this.refuseBlocked(hit?.thing.rawPos ?? cellOf(position))) return false;
    if (env.DEBUG_WORLD) {
      console.log('[world]', 'click pos===>', cellOf(position));
      if (env.DEBUG_WORLD === 2) return false;
    } else if (hit?.behaviour === EWHitBehaviorType.Reward) {
      hit.thing.activeReward();
      return false;
    } else if (hit) {
      position = approachPosition(hit.thing.data.data, this._actor.x, this._map);
    }
    const hasSetOff = this.setOff(position, hit?.thing.uid);
    if (hasSetOff) this.focus = true;
    else gui.showTips(gutil_char('LYWJMAIN_7'));
    return hasSetOff;
  }

  private refuseBlocked(cell: Point): boolean {
    const isBlocked = this.isMask(cell);
    if (isBlocked) gui.showTips(gutil_char('LYWJMAIN_7'));
    return isBlocked;
  }

  private destinationOf(cell: Point): { position: Point; goal: Goal } {
    const thing = this._thingMgr.rawPosTest(cell);
    const item = thing?.data.data ?? this._map.rawPosTest(cell);
    if (!item) return { position: pixelOf(cell), goal: cell };
    const key = thing?.uid ?? WMapParser.formatItemKey(item.mapid, item.id, item.rawRect.x, item.rawRect.y);
    return { position: approachPosition(item, this._actor.x, this._map), goal: key };
  }

  private setOff(position: Point, goal?: Goal): boolean {
    const route = this.astarOpen ? planRoute(this._astar, this._map, this._actor, position) : [position];
    if (!route) return false;
    this._targetList = route;
    this._target = goal;
    return true;
  }

  private move(seconds: number): void {
    const actor = this._actor;
    const next = this._targetList[0]!;
    const share = (this.speed * seconds) / distance(actor, next);
    const { x } = actor;
    if (share < 1) actor.setPosition(x + (next.x - x) * share, actor.y + (next.y - actor.y) * share);
    else actor.position = this._targetList.shift()!;
    if (Math.abs(actor.x - x) > 0.05) this._avatar.face(actor.x - x);

    const destination = this._targetList.at(-1);
    if (!destination) return this.arrive();
    this._tag.position = destination;
    this.showTag(true);
    this.showLine(true);
    this._avatar.setMoving(true);
  }

  /** The walk is cleared first, because activating a thing may begin the next one. */
  private arrive(): void {
    const thing = this._target && this.thingOf(this._target);
    this._clearTarget(true);
    if (!thing) return;
    this._avatar.face(thing.x - this._actor.x);
    if (!this.activeInHierarchy) return;
    if (!uiLink.checkPos({ ...thing.rawPos, worldId: this._worldId })) {
      thing.active();
      if (thing.holding) this._holdingThing = thing.uid;
    }
    if (gd.val('isGuiding'))
      eventDispatcher.dispatchEvent(GuideEvent.stowStep, { type: EStow.READY, stowStep: 'worldEvent' });
  }

  private thingOf(goal: Goal): Thing | undefined {
    return typeof goal === 'string' ? this._thingMgr.getThing(goal) : this._thingMgr.rawPosTest(goal);
  }

  private endHold(): void {
    const thing = this._thingMgr.getThing(this._holdingThing);
    if (thing) thing.holding = false;
    this._holdingThing = '';
  }

  /** Unless `quiet`, the link system is told that the walk was given up. */
  private _clearTarget(quiet = false): void {
    this._target = undefined;
    this.showTag(false);
    this.showLine(false);
    this._avatar.setMoving(false);
    if (!quiet) uiLink.checkPos();
  }

  /** Steps the things, and shows the bubble of one that the avatar has just come to. */
  private touchThings(dt: number): void {
    const contact = { x: this._actor.x - CONTACT.width / 2, y: this._actor.y, ...CONTACT };
    let contactId = '';
    let bubbleId: number | undefined;
    this._thingMgr.walk(dt, (thing) => {
      if (!overlaps(thing.rect, contact)) return;
      contactId = thing.uid;
      bubbleId = gxls.getter.getByIdAndName(EXlsName.WORLD_NPC, thing.id)?.bubble ?? bubbleId;
    });
    const text =
      bubbleId && contactId !== this._contactId && gxls.getter.getByIdAndName(EXlsName.TXT_DESC, bubbleId)?.source;
    if (text) this.showBubble(text);
    this._contactId = contactId;
  }

  // --- Camera

  /** The player drags the map. The camera stops following, and glides back when it follows again. */
  view(position: Point): void {
    this.focus = this.focusBack = false;
    this._autoFocus = true;
    this._map.focus(position);
  }

  /** The node that the camera follows; nothing stands for the avatar. */
  set focusTarget(node: Node | null | undefined) {
    this._focusTarget = node ?? this._actor;
    if (!node && this.focus) this._autoFocus = true;
  }

  /** Glides the camera back to the avatar, without making it follow. */
  focusActor(back: boolean): void {
    if (!back) return;
    this._lastGlide = undefined;
    this.glideBack();
  }

  private glideBack(): void {
    const from = this.cameraPos;
    const remaining = distance(from, this._actor);
    const share = this.backSpeed / remaining;
    const x = Math.floor(from.x + (this._actor.x - from.x) * share);
    const y = Math.floor(from.y + (this._actor.y - from.y) * share);
    // The same step twice means that the world's edge holds the camera.
    this.focusBack = remaining > NEAR_ENOUGH && (x !== this._lastGlide?.x || y !== this._lastGlide.y);
    if (!this.focusBack) return;
    this._lastGlide = { x, y };
    this._map.focus(this._lastGlide);
  }
}

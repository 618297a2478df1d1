import { getItemIconByID, gui, gxls, hasEnoughSpends, sprintf_g } from '@/game';
import { fill, type Node, part, stopTweens, tween, UIBase } from '@/ui';
import { NormalActivityEvent } from '@/activities/activityEvents';
import { EActivityNormalType } from '@/activities/activityTypes';
import { input } from '@/engine/input/input';
import { onDragOrTap } from '@/engine/input/dragOrTap';
import { clamp, distance, type Point } from '@/engine/math';
import { PfPlayerModel } from '@/player/head';
import { AStar } from '@/world/map/walking/astar';
import { DanXueXunBaoMgr as hunt } from '../danXueXunBaoMgr';
import { BLOCKED, cellsOf, getIdByPos, getPosById, type HuntCells, routeOn, SIDE } from '../huntMap';
import { huntParam } from '../huntRules';
import { EHuntBox } from '../huntTypes';
import type { BoxPanel } from './boxPanel';
import type { GroundPanel } from './groundPanel';
import { getAbsPosByPos, getPosByAbsPos } from './huntPlaces';

const FAR = SIDE - 1;
const STEP = 0.3;
/** The player stands beside a closed box, so that it can be seen. */
const BESIDE_BOX: Point = { x: -48, y: -16 };
/** The distance from a cell's middle to the top of its rock. */
const SEAL_HEIGHT = 36;
/** The height of the figure's hop at each step. */
const HOP = 7;
/** How far the outermost cells stay from the edges of the screen. */
const MARGIN = { side: 130, top: 215, bottom: 230 };

/** The maze of the hunt: a tap sends the player there, and a box opens when he has reached it. */
export class PfDXXBMap extends UIBase {
  sv!: Node;
  content!: Node;
  player!: Node;
  ground!: GroundPanel;
  boxes!: BoxPanel;
  btnAuto!: Node;
  btnReset!: Node;

  private _mapData: HuntCells = new Map();
  private _playerPos: Point = { x: 0, y: 0 };
  private _isMove = false;
  private _isAuto = false;
  private _ts1s = 0;
  private readonly _astar = new AStar();
  /** The map and the hunt that are drawn. */
  private shown = '';

  override init(): void {
    part(this.player, 'pfPlayerModel', PfPlayerModel).init();
    this.on(NormalActivityEvent.CHANGE, (kinds) => kinds.includes(EActivityNormalType.XB) && this.refresh());
    this.on(NormalActivityEvent.DATA, this.refresh);
    this.addClickEvent();
    this.refresh();
  }

  override update(dt: number): void {
    this._ts1s += dt;
    if (this._ts1s < 1) return;
    this._ts1s -= 1;
    if (this._isAuto && !this._isMove && !this.isWaiting) this.walkOn();
  }

  /** Draws what the server has changed: some boxes, or the whole maze. */
  private refresh(): void {
    const shown = `${hunt.endTs}-${hunt.mapId}`;
    const isNew = shown !== this.shown;
    const map = gxls.getter.getByIdAndName('dxxbMap', hunt.mapId);
    this._mapData = cellsOf(map, hunt.boxes.values());
    this.showSeal(map?.shrine ?? 0);
    if (isNew) {
      this.shown = shown;
      this.standStill();
      this.initItem();
      const { x, y } = getPosById(hunt.locationId);
      this.boxes.clear();
      this.refreshBox(true);
      this.move(x, y, true);
      this.content.position = this.getContentPos();
    } else this.refreshBox();
  }

  /** The rock before the great box glows brighter with each box that is opened. */
  private showSeal(shrine: number): void {
    const { x, y } = getPosById(shrine);
    const place = getAbsPosByPos(x, y);
    const seal = part(this, 'seal');
    seal.setPosition(place.x, place.y + SEAL_HEIGHT);
    seal.opacity = 70 + (185 * hunt.boxReceivedIds.length) / huntParam('dxxbGetHighBoxTime');
    fill(this, { seal: this._mapData.get(shrine)?.type === BLOCKED });
  }

  private standStill(): void {
    stopTweens(this.player);
    stopTweens(this.content);
    this._isMove = false;
    fill(this, { goal: false });
    this.autoChange(false);
  }

  private initItem(): void {
    this.ground.draw(this._mapData);
  }

  refreshBox(instant = false): void {
    const appeared = this.boxes.draw(this._mapData, hunt.boxReceivedIds, instant);
    if (appeared.some((id) => hunt.getBoxById(id)?.type === EHuntBox.GREAT)) {
      this.ground.redraw(this._mapData);
      gui.tidTip('DXXB_GREAT');
    }
    this.shineOn();
    fill(this, {
      btnReset: hunt.isReset,
      btnAuto: hunt.openBoxCount >= huntParam('dxxbBoxOpenNumber'),
    });
  }

  /** Lifts the fog around the player and the opened boxes. */
  private shineOn(): void {
    const lamp = getPosByAbsPos(this.player.position);
    const opened = hunt.boxReceivedIds.map(getPosById);
    this.ground.shine(lamp, opened);
    this.boxes.shine(lamp, opened);
  }

  // --- Walking

  findRoute(x: number, y: number): Point[] {
    return routeOn(this._mapData, hunt.boxReceivedIds, this._playerPos, { x, y }, this._astar);
  }

  move(x: number, y: number, instant = false): void {
    if (!this._checkCanMove(x, y) || this._isMove) return;
    const done = () => {
      this._playerPos = { x, y };
      if (!instant) this.checkBox(x, y);
    };
    if (instant) {
      this.player.position = this.standOn(x, y);
      this.shineOn();
      return done();
    }
    const route = this.findRoute(x, y);
    if (!route.length) return gui.tidTip('PFDXXBMAIN_7');
    fill(this, { goal: true });
    part(this, 'goal').position = getAbsPosByPos(x, y);
    this.moveAnim(route, done);
  }

  private _checkCanMove(x: number, y: number): boolean {
    const cell = this._mapData.get(getIdByPos(x, y));
    return !cell || cell.type !== BLOCKED;
  }

  private moveAnim(route: readonly Point[], done: () => void): void {
    if (!route.length) return;
    const { player, content } = this;
    this._isMove = true;
    stopTweens(player);
    const to = this.getContentPos();
    const walk = tween(player);
    if (distance(content.position, to) > 1) {
      tween(content).to(STEP, to, { easing: 'quadOut' }).start();
      walk.delay(STEP);
    }
    const model = part(player, 'pfPlayerModel', PfPlayerModel);
    let { x: before } = player;
    const onUpdate = (_player: Node, ratio: number) => {
      model.node.y = HOP * Math.sin(Math.PI * ratio);
      if (player.x !== before) model.setValue({ dirX: player.x < before ? -1 : 1 });
      before = player.x;
      this.setContentPos();
      this.shineOn();
    };
    for (const { x, y } of route.slice(1)) walk.to(STEP, this.standOn(x, y), { onUpdate });
    walk
      .call(() => {
        this._isMove = false;
        fill(this, { goal: false });
        done();
      })
      .start();
  }

  private standOn(x: number, y: number): Point {
    const place = getAbsPosByPos(x, y);
    const hasBox = hunt.curBoxs.some(({ id }) => id === getIdByPos(x, y));
    return hasBox ? { x: place.x + BESIDE_BOX.x, y: place.y + BESIDE_BOX.y } : place;
  }

  /** Where the map lies when the player is in the middle of the screen, or as near to it as the map's edges allow. */
  private getContentPos(): Point {
    return this.clamped({ x: -this.player.x, y: -this.player.y });
  }

  private clamped({ x, y }: Point): Point {
    const { width, height } = this.sv;
    const { x: across } = getAbsPosByPos(FAR, 0);
    const { y: up } = getAbsPosByPos(FAR, FAR);
    const reach = Math.max(0, across + MARGIN.side - width / 2);
    const [least, most] = [height / 2 - MARGIN.top - up, MARGIN.bottom - height / 2];
    return { x: clamp(x, -reach, reach), y: least < most ? clamp(y, least, most) : (least + most) / 2 };
  }

  private setContentPos(): void {
    this.content.position = this.getContentPos();
  }

  // --- Boxes

  /** Opens the box that the player has reached. */
  private checkBox(x: number, y: number): void {
    const id = getIdByPos(x, y);
    const box = hunt.curBoxs.find((each) => each.id === id);
    if (!box) {
      if (id !== hunt.locationId) hunt.sendSaveLocation(id);
      return;
    }
    const isUseKey = box.type !== EHuntBox.GREAT;
    if (isUseKey && !hunt.keyNum) return this.tellNoKeys();
    if (!isUseKey) this.autoChange(false);
    if (!this.isWaiting) this.waitFor(hunt.sendOpenBox(id, isUseKey));
  }

  private tellNoKeys(): void {
    this.autoChange(false);
    gui.tidTip('PFDXXBMAIN_3');
  }

  private autoChange(on: boolean): void {
    this._isAuto = on;
    fill(this.btnAuto, { txt: { tid: on ? 'DXXB_STOP' : 'DXXB_AUTO' }, halo: on });
  }

  /** Sends the player to the nearest box that he can open. */
  private walkOn(): void {
    const boxes = hunt.curBoxs.filter(({ type }) => hunt.keyNum || type === EHuntBox.GREAT);
    if (!boxes.length) {
      if (hunt.curBoxs.length) return this.tellNoKeys();
      this.autoChange(false);
      return gui.tidTip('PFDXXBMAIN_6');
    }
    const [nearest] = boxes
      .map(({ id }) => getPosById(id))
      .map(({ x, y }) => ({ x, y, steps: this.findRoute(x, y).length }))
      .filter(({ steps }) => steps)
      .sort((a, b) => a.steps - b.steps);
    if (nearest) this.move(nearest.x, nearest.y);
    else this.autoChange(false);
  }

  // --- Touches

  private addClickEvent(): void {
    gui.onclick(this.btnAuto, () => this.toggleAuto(), true);
    gui.onclick(this.btnReset, () => this.askForReset(), true);
    onDragOrTap(
      this.sv,
      (delta) => this.drag(delta),
      (location) => this.tap(location),
    );
  }

  private toggleAuto(): void {
    // A double click sets off, and doesn't stop again.
    input.cover();
    if (this._isAuto) return this.autoChange(false);
    if (!hunt.curBoxs.length) return gui.tidTip('PFDXXBMAIN_6');
    if (!hunt.keyNum) return gui.tidTip('PFDXXBMAIN_3');
    this.autoChange(true);
  }

  private askForReset(): void {
    if (this._isMove || this._isAuto) return gui.tidTip('PFDXXBMAIN_4');
    const costs = huntParam('dxxbResetExpend');
    const [item, num] = costs[0]!;
    const reset = () => {
      if (hasEnoughSpends(costs) && !this.isWaiting) this.waitFor(hunt.sendResetBox());
    };
    gui.confirm(sprintf_g('PFDXXBMAIN_5', `'${getItemIconByID(item)}'`, num), reset, 'pfDXXBMap');
  }

  private drag(delta: Point): void {
    if (this._isMove) return;
    stopTweens(this.content);
    const { x, y } = this.content;
    this.content.position = this.clamped({ x: x + delta.x, y: y + delta.y });
  }

  private tap(location: Point): void {
    if (this._isAuto) return this.autoChange(false);
    if (this._isMove || this.isWaiting) return;
    const at = getPosByAbsPos(this.content.toLocal(location));
    const [x, y] = [Math.round(at.x), Math.round(at.y)];
    if (this._checkCanMove(x, y)) this.move(x, y);
    else gui.tidTip('PFDXXBMAIN_7');
  }
}

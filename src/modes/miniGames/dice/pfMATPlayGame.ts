import {
  EXlsName,
  gd,
  getItemIconByID,
  getNumById,
  getTxt,
  gui,
  gutil_char,
  gxls,
  hasEnoughSpends,
  showRewardsByLY,
  showRewardsByTips,
  sprintf_g,
} from '@/game';
import { showRewardsTwoRow } from '@/ui/frame/helpers/rewards';
import { copyNode, fill, ink, type Node, part, stopTweens, TapPage, tween } from '@/ui';
import { tasksOfPart } from '@/activities/template/templateLists';
import { tempActivityMgr } from '@/activities/template/tempActivityMgr';
import { TemplateActivityEvent } from '@/activities/template/templateEvents';
import { goodsOf } from '@/config/lookups/tableRows';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import type { Success } from '@/core/events/reply';
import { BagEvent } from '@/items/bag/bagData';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { showItemDetail } from '@/items/cells/showItemDetail';
import type { CostButtonView } from '@/items/kit';
import { poolOdds } from '@/items/previews/odds';
import type { PfPlayerModel } from '@/player/head';
import { closed, type Script, type Steps } from '@/world/buildings/run/script';
import {
  boardPool,
  EMATGridDir,
  EMATGridNum,
  floorRow,
  getOpenGridConsumeItem,
  type Grid,
  gridsOf,
  isComplete,
  isLastOfRing,
  lastFloor,
  resetCost,
  revealOrder,
  walkTo,
} from './latticeRules';
import { matInfo, matMgr, MATPart, matPart } from './matMgr';
import { XJRHDEvent, type XJRHDProto } from './matProto';

/** The positions of the previous, current and next floor's prizes, and of an invisible one that moves up. */
export const SLOTS = [
  { x: -150, scale: 0.8 },
  { x: 0, scale: 1 },
  { x: 150, scale: 0.8 },
  { x: 250, scale: 0.6 },
];
const INTERVAL = 107;
/** Where the figure's feet are on a stone. */
const STANDING = 14;
/** How many stones fit side by side at their own size. Smaller floors have larger ones, up to twice as large. */
const FITTING = 6;
/** Seconds a step, from the innermost ring outwards. */
const STEP_TIMES = [0.14, 0.09, 0.06];
/** The arrow of a special stone points inwards. */
const ANGLES = { [EMATGridDir.Up]: 0, [EMATGridDir.Right]: -90, [EMATGridDir.Down]: 180, [EMATGridDir.Left]: 90 };
const SKIP_KEY = 'MATJumpAni';

type Opening = Success<typeof XJRHDProto.OPENLATTICE>;

/** The board: a floor of stones in the clouds, which dice light one after the other. */
export class PfMATPlayGame extends TapPage {
  script!: Script;
  grids!: Node;
  figure!: PfPlayerModel;
  slots!: Node;
  one!: CostButtonView;
  all!: CostButtonView;

  private _curFloor = 1;
  /** The opened stones that the board shows. The server's list may be ahead of it while the figure walks. */
  private _openBoxList: number[] = [];
  private _specialBoxList: number[] = [];
  private _lastRoleIndex = 1;
  private floorGrids: Grid[] = [];
  /** What has been paid while the figure is still on its way. */
  private unshown: Opening | undefined;

  override init(): void {
    const { roleClothes } = gxls.getter.getMiniFestiBaseConfig();
    this.figure.init(roleClothes ? { clothes: roleClothes } : undefined);
    fill(this, {
      btnPreview: () => gui.openLayer('lyMATRewardPreview', {}),
      btnOdds: () => this.showOdds(),
      btnPortal: () => this.leaveFloor(),
      btnSkip: () => {
        gd.user.set(SKIP_KEY, !this.skips);
        this.refreshControls();
      },
    });
    this.loadFloor();
    this.on(TemplateActivityEvent.CHANGE_INFO, this.catchUp);
    this.on(BagEvent.BAG_CHANGE, this.refreshControls);
    this.on(XJRHDEvent.OPENLATTICE, (reply) => this.script.play(this.showOpening(reply)));
    this.on(XJRHDEvent.TONEXT, () => this.script.play(this.showNextFloor()));
  }

  private get skips(): boolean {
    return gd.user.get(SKIP_KEY, false);
  }

  private get isFull(): boolean {
    return isComplete(this._curFloor, this._openBoxList);
  }

  // --- The floor

  /** Takes the floor as the server has it. */
  private loadFloor(): void {
    const { layer = 1, receivedIds = [], specialIds = [] } = matInfo().lattice ?? {};
    this._curFloor = layer;
    this._openBoxList = [...receivedIds];
    this._specialBoxList = specialIds;
    this.floorGrids = gridsOf(floorRow(layer)?.num ?? 0);
    this.grids.scale = Math.min(2, FITTING / Math.sqrt(this.floorGrids.length));
    this.figure.node.scale = Math.sqrt(this.grids.scaleX);
    this._lastRoleIndex = receivedIds.at(-1) ?? 1;
    this.drawGrids();
    this.place(this._lastRoleIndex);
    this._refreshTopRewards();
    this.refreshControls();
  }

  private drawGrids(): void {
    const { grids, floorGrids } = this;
    while (grids.children.length < floorGrids.length) grids.addChild(copyNode(grids.children[0]!));
    grids.children.forEach((node, index) => {
      const grid = floorGrids[index];
      node.active = !!grid;
      if (grid) this.drawGrid(node, grid);
    });
    const { isFull } = this;
    fill(this, {
      portal: isFull,
      btnPortal: { tid: this._curFloor < lastFloor() ? 'MAT_PORTAL' : 'MAT_AGAIN' },
    });
    this.figure.node.active = !isFull;
  }

  /** An opened stone leaves a lamp behind, so that the way is drawn by walking. */
  private drawGrid(node: Node, { index, circle, run }: Grid): void {
    const isOpen = this._openBoxList.includes(index);
    const { length } = this.floorGrids;
    const look = length === EMATGridNum.Grid_4 ? 2 * (circle - 1) : length === EMATGridNum.Grid_6 ? circle - 1 : 0;
    const arrow = part(node, 'arrow');
    node.name = `grid_${index}`;
    node.position = this.centreOf(index);
    fill(node, {
      stone: { show: !isOpen, frame: `dice:stone${look}` },
      lamp: isOpen,
      arrow: !isOpen && this._specialBoxList.includes(index),
      flash: false,
      prize: false,
    });
    arrow.angle = ANGLES[run];
  }

  private centreOf(index: number) {
    const { row, column } = this.floorGrids[index - 1]!;
    const middle = (Math.sqrt(this.floorGrids.length) - 1) / 2;
    return { x: INTERVAL * (column - middle), y: INTERVAL * (middle - row) };
  }

  /** Where the figure stands on a stone. */
  private standingOn(index: number) {
    const { x, y } = this.centreOf(index);
    const { scaleX } = this.grids;
    return { x: x * scaleX, y: (y + STANDING) * scaleX };
  }

  private place(index: number): void {
    if (this.floorGrids[index - 1]) this.figure.node.position = this.standingOn(index);
  }

  // --- Opening

  private _openGrid(isMultiOpen: boolean): void {
    if (this.isWaiting || this.script.isPlaying || this.isFull) return;
    this.waitFor(matMgr.openLattice(isMultiOpen), undefined, () => this.catchUp());
  }

  /** Draws the board anew if the record tells of another floor or of stones that it doesn't show. */
  private catchUp(): void {
    const { layer = 1, receivedIds = [] } = matInfo().lattice ?? {};
    const isBehind = layer !== this._curFloor || receivedIds.length !== this._openBoxList.length;
    if (isBehind && !this.isWaiting && !this.script.isPlaying) this.loadFloor();
    else this.refreshControls();
  }

  private *showOpening(reply: Opening): Steps {
    const { openLattices: opened = [], lotteryNum = 1, reward = [] } = reply.data;
    const { layer = 1, receivedIds = [] } = matInfo().lattice ?? {};
    if (!opened.length) return;
    this.unshown = reply;
    // The answer to a request of long ago may belong to a floor that the player has left.
    if (layer !== this._curFloor) this.loadFloor();
    else {
      this._openBoxList = receivedIds.filter((index) => !opened.includes(index));
      this.drawGrids();
      const opening = { opened, lotteryNum, specials: this._specialBoxList };
      const { order, inRing } = revealOrder(this.floorGrids, opening);
      if (!this.skips) yield* this.throwDie();
      this._lastRoleIndex = yield* this.showRoleMove(order[0]!);
      for (const [place, index] of order.slice(0, inRing).entries()) {
        this.showGridOpen(index, reward[place]);
        yield 0.2;
      }
      yield 0.8;
      this._openBoxList.push(...opened);
      this.drawGrids();
    }
    this.unshown = undefined;
    const popUp = this.showPrizes(reply);
    if (popUp) yield closed(popUp);
    this._refreshTopRewards();
    this.refreshControls();
  }

  /** Whoever leaves during the walk still sees what the stones held. */
  override onClose(): void {
    if (this.unshown) this.showPrizes(this.unshown);
  }

  /** The prizes of a single roll float by. All others have a pop-up, whose name it returns. */
  private showPrizes({ data, body }: Opening): string | undefined {
    const { lotteryNum = 1, reward = [], coreReward = [] } = data;
    if (!coreReward.length && !body?.isMultiOpen) return void showRewardsByTips(reward);
    if (!coreReward.length) {
      const dice = getOpenGridConsumeItem(this._curFloor)?.[1] ?? 1;
      showRewardsByLY(reward, undefined, sprintf_g('MINIACTIVITYTEMPLATE_20', lotteryNum * dice));
      return 'lyShowReward';
    }
    const [title1, title2] = [gutil_char('MINIACTIVITYTEMPLATE_8'), gutil_char('MINIACTIVITYTEMPLATE_9')];
    showRewardsTwoRow({ rewards1: coreReward, rewards2: reward, title1, title2 });
    return 'lyShowReward2';
  }

  /** The die flies from the player's hand to the middle of the board. */
  private *throwDie(): Steps {
    const die = part(this, 'die');
    Object.assign(die, { active: true, opacity: 255, y: -420, angle: 0, scale: 0.4 });
    tween(die)
      .to(0.5, { y: 0, angle: 540, scale: 1 }, { easing: 'cubicOut' })
      .delay(0.2)
      .to(0.15, { opacity: 0 })
      .call(() => void (die.active = false))
      .start();
    yield 0.7;
  }

  /** A lap around the ring, unless nothing is left to choose there or the player skips the walks. */
  private *showRoleMove(target: number): Generator<number, number> {
    const { floorGrids } = this;
    const isShort = this.skips || isLastOfRing(floorGrids, this._openBoxList.length);
    const rings = floorGrids.at(-1)!.circle;
    const seconds = STEP_TIMES[rings - floorGrids[target - 1]!.circle] ?? STEP_TIMES[0]!;
    for (const index of isShort ? [] : walkTo(floorGrids, this._lastRoleIndex, target)) {
      const goal = this.standingOn(index);
      this.figure.setValue({ dirX: goal.x < this.figure.node.x ? -1 : 1 });
      stopTweens(this.figure.node);
      tween(this.figure.node).to(seconds, goal).start();
      yield seconds;
    }
    this.place(target);
    return target;
  }

  private showGridOpen(index: number, reward: { id?: number; num?: number } | undefined): void {
    const grid = this.grids.children[index - 1]!;
    const flash = part(grid, 'flash');
    Object.assign(flash, { active: true, opacity: 0, scale: 0.4 });
    tween(flash).to(0.15, { opacity: 255, scale: 1 }).to(0.35, { opacity: 90 }).start();
    fill(grid, { arrow: false, prize: !!reward });
    if (reward?.id) setItemInfo({ item: part(grid, 'prize'), id: reward.id, num: reward.num });
  }

  // --- Floors

  private leaveFloor(): void {
    if (this.isWaiting || this.script.isPlaying || !this.isFull) return;
    const go = () => void (this.isWaiting || this.waitFor(matMgr.toNext(), undefined, () => this.catchUp()));
    if (this._curFloor < lastFloor()) return go();
    const price = resetCost();
    const icon = getItemIconByID(price[0]);
    const question = sprintf_g('MINIACTIVITYTEMPLATE_16', typeof icon === 'string' ? icon : '', price[1]);
    gui.confirm(question, () => hasEnoughSpends([price], true) && go());
  }

  private *showNextFloor(): Steps {
    const before = this._curFloor;
    const portal = part(this, 'portal');
    tween(portal).to(0.6, { opacity: 0 }).start();
    yield 0.6;
    portal.opacity = 255;
    const isHigher = (matInfo().lattice?.layer ?? 1) > before;
    if (isHigher) yield* this.shiftSlots();
    this.grids.opacity = 0;
    this.loadFloor();
    tween(this.grids).to(0.6, { opacity: 255 }).start();
    yield 0.6;
  }

  /** Every prize moves one place to the left. */
  private *shiftSlots(): Steps {
    const nodes = [...this.slots.children];
    nodes.forEach((node, index) => {
      const goal = SLOTS[index - 1];
      const opacity = goal ? 255 : 0;
      tween(node)
        .to(0.6, { x: goal?.x ?? SLOTS[0]!.x - 120, scale: goal?.scale ?? 0.5, opacity })
        .start();
    });
    yield 0.6;
    nodes.forEach((node, index) => Object.assign(node, SLOTS[index]));
  }

  /** The previous floor, the current one and those that follow. */
  private _refreshTopRewards(): void {
    const { resetCount = 0 } = matInfo().lattice ?? {};
    this.slots.children.forEach((slot, index) => {
      const row = floorRow(this._curFloor + index - 1);
      slot.opacity = row && index < SLOTS.length - 1 ? 255 : 0;
      if (!row) return;
      const [goods] = goodsOf(row.reward);
      const isTaken = resetCount > 0 || row.id < this._curFloor || (row.id === this._curFloor && this.isFull);
      fill(slot, {
        floor: sprintf_g('MINIACTIVITYTEMPLATE_4', row.id),
        prize: !!goods,
        light: !!goods && !isTaken,
        taken: !!goods && isTaken,
      });
      const open = () => gui.openLayer('lyMATRewardPreview', { floor: row.id });
      if (goods) setItemInfo({ item: part(slot, 'prize'), id: goods[0], num: goods[1], cb: open });
    });
  }

  // --- Buttons

  private refreshControls(): void {
    const [item, price] = getOpenGridConsumeItem(this._curFloor) ?? [0, 1];
    const closedNum = Math.max(1, this.floorGrids.length - this._openBoxList.length);
    const most = Math.min(closedNum, Math.max(1, Math.floor(getNumById(item) / price)));
    const { click, skip } = gxls.getter.getMiniFestiBaseConfig();
    const text = getTxt(EXlsName.TXT_DESC, click) || gutil_char('MINIACTIVITYTEMPLATE_1');
    this.one.show({ costs: [[item, price]], text, onPay: () => this._openGrid(false) });
    this.all.show({ costs: [[item, price * most]], onPay: () => this._openGrid(true) });
    // On a finished floor the portal is the only way on.
    this.one.node.active = this.all.node.active = !this.isFull;
    fill(this, {
      btnSkip: this._curFloor >= skip,
      check: this.skips,
    });
    this._refreshTaskData();
  }

  private _refreshTaskData(): void {
    const { activityId, subId } = matPart(MATPart.BOARD_TASKS);
    const tasks = tasksOfPart(activityId, subId);
    const task = tasks.find(({ status }) => status !== EReceiveStatus.RECEIVED) ?? tasks.at(-1);
    const panel = part(this, 'task');
    panel.active = !!task;
    if (!task) return;
    const { id, text, cur, total, status } = task;
    const isReached = cur >= total;
    const isDone = status === EReceiveStatus.RECEIVED;
    fill(panel, {
      '.': {
        dot: status === EReceiveStatus.FINISHED,
        click: () => {
          if (!isReached || this.isWaiting) return;
          if (isDone) return gui.tidTip('MINIACTIVITYTEMPLATE_15');
          this.waitFor(tempActivityMgr.receivedPointTask({ activityId, subActivityId: subId, taskId: id }));
        },
      },
      desc: text,
      progress: { text: `${Math.min(cur, total)}/${total}`, color: isReached ? ink.good : ink.bad },
      done: isDone,
    });
    const [goods] = goodsOf(gxls.getter.getByIdAndName(EXlsName.TEMPLATE_POINT_TASK, id)?.itemReward);
    part(panel, 'prize').active = !!goods;
    if (goods)
      setItemInfo({ item: part(panel, 'prize'), id: goods[0], num: goods[1], cb: () => showItemDetail(goods[0]) });
  }

  private showOdds(): void {
    const pool = boardPool()?.rewards ?? [];
    const odds = poolOdds(pool);
    const data = pool.map(([id, num], index) => ({ id, num, per: odds[index] }));
    gui.openLayer('lyRewardGeneralShow', { title: gutil_char('LYWKWISHCARDTITLE6'), data });
  }
}

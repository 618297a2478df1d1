/*
 * Runs the page where the player picks a recipe, fills its material slots, and starts, watches,
 * stops or collects a batch. The shelf owns the selected recipe; this page owns `choice`, which
 * starts anew whenever the shelf reports a selection. Selections, picker changes, chosen materials
 * and game events all end in draw, which rebuilds the page from those two and the job in the
 * furnace. The actions send requests and leave this state alone; the events subscribed to in init
 * bring the results back.
 */
import {
  colorStr,
  convertNum,
  convertSecondToTime,
  EXlsName,
  gd,
  getItemIconByID,
  getNumById,
  gnet,
  type Goods,
  gui,
  gutil_char,
  gxls,
  isItemsEnough,
  PRIORITY,
  qualityColorHex,
  sprintf_g,
} from '@/game';
import { formatColor } from '@/core/text/richText';
import { UserEvent } from '@/player/userEvents';
import { type CountSliderView, fill, type Node, part, TapPage } from '@/ui';
import { BagEvent } from '../../bag/bagData';
import { getItemNameByID } from '../../cells/itemLooks';
import { setItemInfo } from '../../cells/setItemInfo';
import { gotoItemSource } from '../../cells/showItemDetail';
import { EBagUseType, ITEM_QUALITY } from '../../itemTypes';
import type { CostLineView } from '../../kit/costLine';
import { pillsTaken } from '../../playerStanding';
import { MAX_BATCH, piecesDone, slotsOf } from '../makeRules';
import { EMakeType, MakeEvent, MakeProto, type RecipeRow } from '../makeTypes';
import { offerSpeedUp } from '../speedUp';
import { productChances } from './productChances';
import { furnaceJob, isLearned, type RecipeShelf } from './recipeShelf';

const type = EMakeType.LIAN_DAN;
/**
 * No alternative has this index, so looking it up finds nothing and the slot is drawn empty.
 * productChances raises it to 0 and so counts the first alternative.
 */
const UNCHOSEN = -1;
const SLOT_STEP = 160;

const itemOf = (id: number) => gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id);

/** Whether the player has taken as many of a pill as it allows. */
function isAtLimit(pill: number): boolean {
  const effect = itemOf(pill)?.effect;
  const { taken, limit } = pillsTaken(pill);
  // Pills with another effect are never at their limit here, whatever the counts say.
  return (effect === EBagUseType.XIU_LIAN || effect === EBagUseType.DAN_YAO) && taken >= limit;
}

/** The alchemy page: learning a recipe, choosing its materials, and the batch in the furnace. */
export class PfMakeLianDan extends TapPage {
  shelf!: RecipeShelf;
  picker!: CountSliderView;
  cost!: CostLineView;

  /** The chosen alternative of each material slot. */
  private choice: number[] = [];

  override init(): void {
    const { UNLOCKMAKETUZHI, MAKE_LIAN_DAN_STATE_CHANGE } = MakeEvent;
    // The shelf is refreshed without a new selection, so the materials chosen so far survive a
    // change in the bag.
    this.on([UNLOCKMAKETUZHI, MAKE_LIAN_DAN_STATE_CHANGE, BagEvent.BAG_CHANGE, UserEvent.USERINFO_CHANGE], () => {
      this.shelf.refresh();
      this.draw();
    });
    fill(this, { btnStop: () => this.askToStop(), btnSpeedUp: () => offerSpeedUp(type) });
    // Set before the shelf opens, because open reports its first selection at once and that
    // already draws the page.
    this.picker.onChange = () => this.draw();
    this.shelf.open(() => {
      const { selected } = this.shelf;
      // Returning to the recipe in the furnace restores the materials of its job; another recipe
      // starts with empty slots.
      this.choice = selected ? slotsOf(selected).map((_, slot) => this.runningChoice?.[slot] ?? UNCHOSEN) : [];
      this.picker.count = 1;
      this.draw();
    });
    // Moves the countdown and the bar between events without redrawing the whole page.
    this.schedule(this.drawJob, 0.1);
  }

  /**
   * Defined only while the selected recipe is the one in the furnace, finished or not. A job
   * without `idxArr` gives an empty array, which is still truthy, so callers can use this as the
   * test for a running job.
   */
  private get runningChoice(): number[] | undefined {
    const { curTuZhiId, idxArr = [] } = furnaceJob();
    return curTuZhiId && curTuZhiId === this.shelf.selected?.id ? idxArr : undefined;
  }

  /** Returns the cost of one piece, or undefined until every slot has a material. */
  private costsOfPiece(recipe: RecipeRow): Goods[] | undefined {
    if (this.choice.includes(UNCHOSEN)) return undefined;
    const { spends } = gxls.getter.getMakeInfo(type, recipe.id, 1, this.choice);
    // Drops materials with an amount of 0, since draw divides what is held by the amount and 0 / 0
    // would spoil the maximum.
    return gxls.getter.addXlsGoods(spends.map(({ id, num }): Goods => [id, num])).filter(([, num]) => num);
  }

  private draw(): void {
    const recipe = this.shelf.selected;
    const isRunning = !!this.runningChoice;
    fill(this, {
      product: !!recipe,
      chances: !!recipe,
      work: !!recipe,
      noRecipe: !recipe,
      start: !isRunning,
      job: isRunning,
    });
    // Comes before the early return so that the fire goes out even when no recipe is selected.
    this.drawJob();
    if (!recipe) return;
    const learned = isLearned(recipe);
    // How many pieces each material allows: holding 25 and 9 at a cost of 10 and 2 gives 2 and 4,
    // so the picker stops at 2 unless `MAX_BATCH` is lower. With a slot still empty the maximum is
    // 0.
    const batches = this.costsOfPiece(recipe)?.map(([id, num]) => Math.floor(getNumById(id) / num)) ?? [0];
    this.picker.show(Math.min(MAX_BATCH, ...batches));
    // A running job shows the amounts of its whole batch. Otherwise a count of 0 is raised to 1,
    // so that the price of one piece stays visible.
    const pieces = isRunning ? (furnaceJob().num ?? 1) : learned ? this.picker.count || 1 : 1;
    this.cost.show(learned ? gxls.getter.arrayMultiplyByTimes(recipe.spend, pieces) : recipe.itemUnlock);
    this.drawProduct(recipe);
    part(this, 'slots').children.forEach((cell, slot) => this.drawSlot(cell, slot, recipe, pieces));
    fill(this, {
      picker: learned,
      scroll: { show: !learned, text: getItemNameByID(recipe.itemUnlock[0][0]) },
      btnMake: {
        text: gutil_char<string[]>('LYLDLQMain_0')[learned ? 0 : 1],
        dot: !learned && isItemsEnough(recipe.itemUnlock),
        click: () => (learned ? this.askToMake(recipe) : this.askToLearn(recipe)),
      },
    });
  }

  private drawProduct(recipe: RecipeRow): void {
    const [[pill]] = recipe.product;
    const click = () => gui.openLayer('lyLDLQList', { type, id: recipe.id, isProduct: true, idxArr: this.choice });
    const chances = productChances(type, recipe, this.choice);
    setItemInfo({ item: part(this, 'product/pfItem'), id: pill, cb: click });
    fill(this, { productName: { text: getItemNameByID(pill), color: qualityColorHex[itemOf(pill)?.quality ?? 0] } });
    part(this, 'chances').children.forEach((label, index) => {
      // The first label stands for green and each next one for the quality above. A quality that
      // the recipe does not yield finds no product, so its label is dimmed, reads 0 and has no
      // pill.
      const { id, chance = 0 } = chances.find((one) => itemOf(one.id)?.quality === ITEM_QUALITY.GREEN + index) ?? {};
      label.opacity = chance ? 255 : 120;
      fill(label, {
        '.': { click, text: chance ? `${chance}%` : '0' },
        pill: { frame: id ? getItemIconByID(id) : null },
      });
    });
  }

  private drawSlot(cell: Node, slot: number, recipe: RecipeRow, pieces: number): void {
    const slots = slotsOf(recipe);
    cell.active = slot < slots.length;
    if (!cell.active) return;
    const isRunning = !!this.runningChoice;
    // The job's materials win over the player's choice. An empty slot falls back to id 0, which
    // the lines below test as "nothing chosen".
    const [id = 0, each = 0] = slots[slot][(this.runningChoice ?? this.choice)[slot]] ?? [];
    const cb = (index: number) => {
      this.choice[slot] = index;
      this.draw();
    };
    // The list counts slots from 1, hence the added 1; `cb` keeps the index from 0.
    const choose = () => gui.openLayer('lyLDLQList', { type, id: recipe.id, isProduct: false, idx: slot + 1, cb });
    // Enough for one piece is all that is asked, of at least one alternative.
    const canFill = isLearned(recipe) && slots[slot].some((material) => isItemsEnough([material]));
    const needed = convertNum(each * pieces);
    // Centres the slots: two stand at -80 and 80, a single one at 0.
    cell.x = SLOT_STEP * (slot - (slots.length - 1) / 2);
    setItemInfo({ item: part(cell, 'pfItem'), id, cb: isRunning ? undefined : choose });
    fill(cell, {
      ...(!id && { pfItem: choose }),
      plus: !id && !canFill,
      pulse: !id && canFill,
      change: !!id && !isRunning,
      amount: !id ? '' : isRunning ? needed : `${formatColor(each * pieces, getNumById(id))}/${needed}`,
    });
  }

  private drawJob(): void {
    const recipe = this.shelf.selected;
    const { endTs = 0, num = 0 } = furnaceJob();
    // Milliseconds, held at 0 once the end has passed; 0 is what marks the batch as ready to
    // collect.
    const left = Math.max(0, endTs - gd.sysTs);
    fill(this, { fire: !!this.runningChoice && left > 0 });
    if (!recipe || !this.runningChoice) return;
    // `time` is in seconds for one piece. With 60 seconds and 5 pieces the batch takes 300000 ms,
    // so 75000 left gives a progress of 0.75. Rounding the seconds up keeps the countdown from
    // reading zero before the batch is done.
    fill(this, {
      batch: sprintf_g('LYLDLQMain_5', num),
      left: left ? convertSecondToTime(Math.ceil(left / 1000)) : gutil_char('LYLDLQMain_8'),
      'job/bar': { progress: 1 - left / (1000 * recipe.time * num), text: `${piecesDone(recipe, num, left)}/${num}` },
      running: left > 0,
      btnReceive: { show: !left, text: gutil_char<string[]>('LYLDLQMain_0')[2], click: () => this.receive() },
    });
  }

  private askToLearn({ id, itemUnlock: [[scroll, num]] }: RecipeRow): void {
    // Tests the cost line, which draw has set to the scroll for a recipe not yet learned.
    if (!this.cost.check()) return;
    gui.alert({
      content: sprintf_g('LYLDLQMain_9', `'${itemOf(scroll)?.icon}'`, colorStr(num, '#65c363')),
      ok: { cb: () => gnet.send(MakeProto.UNLOCKMAKETUZHI, { type, id }) },
      cancel: {},
    });
  }

  private askToMake(recipe: RecipeRow): void {
    const cb = () => this.make(recipe);
    // The limit is judged by the recipe's first product and does not forbid the batch; the player
    // is merely asked to confirm.
    if (!isAtLimit(recipe.product[0][0])) return cb();
    const alert = {
      content: gutil_char('LYLDLQMain_16'),
      noTipKey: 'PFMAKELIANDAN_DAN_YAO_MAKE',
      ok: { cb },
      cancel: {},
    };
    gui.alert(alert, PRIORITY.ALERT, 'PFMAKELIANDAN_MAKE');
  }

  private make(recipe: RecipeRow): void {
    const costs = this.costsOfPiece(recipe);
    if (!costs) return gui.tidTip('LYLDLQMain_14');
    // Takes the last material that is short and opens its sources instead of sending the request.
    const short = costs.findLast((cost) => !isItemsEnough([cost]));
    if (short) return gotoItemSource({ id: short[0] });
    // Keeps a second tap from starting another batch while a request is under way.
    if (this.isWaiting) return;
    // Sends a copy of the choice, so that a slot changed later cannot alter the request.
    this.waitFor(
      gnet.request(MakeProto.STARTMAKE, { type, id: recipe.id, num: this.picker.count, idxArr: [...this.choice] }),
    );
  }

  private askToStop(): void {
    // The words are stored from 0 while the types count from 1.
    gui.alert({
      content: sprintf_g('LYLDLQMain_7', gutil_char<string[]>('LYLDLQMain_10')[type - 1]),
      ok: { cb: () => gnet.send(MakeProto.STOPMAKE, { type }) },
      cancel: {},
    });
  }

  private receive(): void {
    if (!this.isWaiting) this.waitFor(gnet.request(MakeProto.RECEIVEMAKE, { type }));
  }
}

/*
 * Lets the player choose jades, shows the chance, cost and result of fusing them, and sends the
 * request. The choice lives in `showJadesMap` and `_lockId`; taps, autofill, bag changes and
 * replies all change it through `setSlots`, which drops the lock and redraws everything, while the
 * lock button sets `_lockId` itself. Recipe, chance and costs are derived from the slots on each
 * draw and stored nowhere. Nothing is taken out of the slots on sending: they are emptied by the
 * reply event, or by comparing them with the bag after a change or a new login.
 */
import { EXlsName, getNumById, gnet, gui, gutil_char, gxls } from '@/game';
import type { EquipmentEntry } from '@/cards/gear/gearTypes';
import { EBagType } from '@/core/constants/bagTypes';
import { formatColor } from '@/core/text/richText';
import { holdToRepeat } from '@/growth/treasures/holdToRepeat';
import { type ETileListView, fill, type Node, part, TapPage, type TileNode } from '@/ui';
import { input } from '@/engine/input/input';
import { AccountEvent } from '@/startup/account/accountEvents';
import { BagEvent, type BagItem } from '../../bag/bagData';
import { bagMgr } from '../../bag/bagMgr';
import { getItemSpriteFrameById } from '../../cells/itemLooks';
import { setItemInfo } from '../../cells/setItemInfo';
import { gotoItemSource, showItemDetail } from '../../cells/showItemDetail';
import type { CostLineView } from '../../kit/costLine';
import { makeMgr } from '../makeMgr';
import { inheritedSkills, jadeChance, jadeCosts, jadeRecipeOf, MAX_JADES, MIN_JADES } from '../makeRules';
import { type JadeMakeRow, MakeEvent, MakeProto } from '../makeTypes';

type Jade = BagItem & EquipmentEntry;

const HOLD_SECONDS = 0.5;

/**
 * Jades without a recipe can't be fused further and are left out, so neither the grid nor autofill
 * offers them.
 */
const makeableJades = (): Jade[] => bagMgr.getBagList(EBagType.JADE).filter(({ id }) => jadeRecipeOf(id));
const qualityOf = ({ id }: Jade) => gxls.getter.getByIdAndName(EXlsName.JADE_BASE, id)?.quality ?? 0;

/** The jade page: two to five jades of one kind are fused into a better one. */
export class PfMakeLianYu extends TapPage {
  grid!: ETileListView<Jade>;
  cost!: CostLineView;

  /** The slots; they may have gaps. */
  private showJadesMap: (Jade | undefined)[] = [];
  /**
   * Holds the `_id` of the locked jade and not its slot; it is empty while none is locked.
   */
  private _lockId = '';

  override init(): void {
    // An empty reward list only changes the tip. The slots are cleared in both cases, since the
    // jades in them were used.
    this.on(MakeEvent.MAKEJADE, ({ data }) => {
      gui.tidTip(data.reward?.length ? 'PFMAKELIANYU_5' : 'PFMAKELIANYU_6');
      this.setSlots([]);
      this.grid.scroll_to_start();
    });
    this.on(MakeEvent.REFLASHJADEJIFEN, this.drawPoints);
    // If the reply to a fusion was lost, its event never comes, so after a login the slots and the
    // points are both read again.
    this.on(AccountEvent.LOGIN, () => {
      this.dropMissingJades();
      this.drawPoints();
    });
    this.on(BagEvent.BAG_CHANGE, ({ keys }) => {
      if (keys.includes(bagMgr.getBagKeyByType(EBagType.JADE))) this.dropMissingJades();
    });
    fill(this, {
      tips: `${gutil_char('PFMAKELIANYU_1')}\n${gutil_char('PFMAKELIANYU_2')}`,
      btnAllAdd: () => this.autoFill(),
      btnCompound: () => this.make(),
      btnShowSkills: () => gui.openLayer('lyFuBaoSkillYuLan', { tuJianType: 1 }),
    });
    this.drawPoints();
    this.setSlots([]);
  }

  private get jades(): Jade[] {
    return this.showJadesMap.filter((jade) => !!jade);
  }

  private get recipe(): JadeMakeRow | undefined {
    // The first jade stands for all, which holds because `toggle` and `autoFill` admit only one
    // kind at a time. With no jade chosen there is no recipe.
    return jadeRecipeOf(this.jades[0]?.id);
  }

  private slotOf({ _id }: Jade): number {
    // Compares by `_id`, so a jade is found even if the bag hands out a new object for it; -1
    // means not chosen.
    return this.showJadesMap.findIndex((jade) => jade?._id === _id);
  }

  /** Any change of the selection clears the lock. */
  private setSlots(jades: readonly (Jade | undefined)[]): void {
    // Brings the list to exactly `MAX_JADES` entries: of eight jades from `autoFill` only the
    // first five go in. Missing entries become real `undefined` values, which `toggle` needs, as
    // `indexOf` skips the holes of a sparse array.
    this.showJadesMap = Array.from({ length: MAX_JADES }, (_, slot) => jades[slot]);
    this._lockId = '';
    this.draw();
  }

  private dropMissingJades(): void {
    // Each jade is looked up again at its own index, so one that has gone leaves a gap and the
    // others keep their places.
    this.setSlots(
      this.showJadesMap.map((jade) => (jade?._id ? bagMgr.getItemBy_id(EBagType.JADE, jade._id) : undefined)),
    );
  }

  private toggle(jade: Jade): void {
    const slots = this.showJadesMap;
    const [taken, free] = [this.slotOf(jade), slots.indexOf(undefined)];
    // A double click doesn't take its choice back.
    input.cover();
    // The order of the cases matters: a chosen jade is taken out before the ring is checked for
    // space, so a full ring can still be changed. A new jade goes into the first gap, so with
    // slots 0 and 2 taken it lands in slot 1.
    if (this.jades.some(({ id }) => id !== jade.id)) {
      gui.tidTip(free < 0 ? 'PFMAKELIANYU_8' : 'PFMAKELIANYU_7');
      this.setSlots(slots);
    } else if (taken >= 0) this.setSlots(slots.with(taken, undefined));
    else if (free < 0) gui.tidTip('PFMAKELIANYU_8');
    else this.setSlots(slots.with(free, jade));
  }

  /** Takes the plainest kind of which the player has enough. */
  private autoFill(): void {
    const jades = makeableJades();
    // Sorts a copy by rising quality and takes the first kind held at least `MIN_JADES` times.
    // With one jade of quality 1 and five of quality 3, the latter are chosen.
    const first = jades.toSorted((a, b) => qualityOf(a) - qualityOf(b)).find(({ id }) => getNumById(id) >= MIN_JADES);
    if (!first) return gui.tidTip('PFMAKELIANYU_4');
    this.setSlots(jades.filter(({ id }) => id === first.id));
    // The index fits the grid because `draw` fills it from the same unsorted list.
    this.grid.scroll_to(jades.indexOf(first));
  }

  private draw(): void {
    const { recipe, jades } = this;
    const chance = recipe ? jadeChance(recipe, jades.length) : 0;
    this.grid.setRows(makeableJades(), this.drawListJade, { keepPos: true });
    part(this, 'ownJadesLayout').children.forEach((cell, slot) => this.drawSlot(cell, this.showJadesMap[slot]));
    // The cost stays empty until the number of jades gives some chance; a lock is passed on
    // because it changes the price.
    this.cost.show(recipe && chance ? jadeCosts(recipe, jades.length, !!this._lockId) : []);
    setItemInfo({ item: part(this, 'compoundJade'), id: recipe?.finalJade, cb: () => this.preview() });
    fill(this, {
      percent: `${gutil_char('PFMAKELIANYU_0')}${chance}%`,
      compoundJade: jades.length >= MIN_JADES,
      unknown: jades.length < MIN_JADES,
      btnShow: { show: !!this._lockId, click: () => this.preview() },
    });
  }

  private drawListJade(cell: TileNode, jade: Jade): void {
    this.drawJade(cell, jade);
    fill(cell, { picked: this.slotOf(jade) >= 0 });
  }

  private drawSlot(cell: Node, jade: Jade | undefined): void {
    const isLocked = !!jade && jade._id === this._lockId;
    const click = () => {
      input.cover();
      this._lockId = isLocked ? '' : (jade?._id ?? '');
      // Redraws directly, since `setSlots` would clear the lock that was just set.
      this.draw();
    };
    if (jade) this.drawJade(part(cell, 'pfItem'), jade);
    fill(cell, {
      pfItem: !!jade,
      lock: {
        show: !!this.recipe?.lockSpend && this.jades.length === MAX_JADES,
        frame: isLocked ? 'ui:round-on' : 'ui:round',
        click,
      },
      'lock/sign': { frame: isLocked ? 'ui:icon-padlock.ink' : 'ui:icon-padlock-open' },
    });
  }

  /** A tap puts the jade in or takes it out; holding shows its details. */
  private drawJade(cell: Node | TileNode, jade: Jade): void {
    const onHold = () => {
      showItemDetail(jade);
      return false;
    };
    // No callback is given here, because the next call handles both tapping and holding.
    setItemInfo({ item: cell, id: jade.id, cb: false });
    holdToRepeat(part(cell, '.'), () => this.toggle(jade), onHold, HOLD_SECONDS);
  }

  private preview(): void {
    // Without a lock no jade is found, and the preview is built from `undefined` skills.
    const attrSkills = inheritedSkills(this.jades.find(({ _id }) => _id === this._lockId)?.attrSkills);
    if (this.recipe) showItemDetail({ id: this.recipe.finalJade, num: 1, attrSkills });
  }

  private make(): void {
    const { recipe, jades } = this;
    if (!recipe) return gui.tidTip('PFMAKELIANYU_3');
    if (jades.length < MIN_JADES) return gui.tidTip('LYITEMDETAIL_5');
    // If something is missing, the callback names the item and leads the player to its source, and
    // nothing is sent.
    const canPay = this.cost.check((missing) => {
      gui.tidTip('sameless_121');
      gotoItemSource(missing);
    });
    if (!canPay || this.isWaiting) return;
    // The ids go out without the gaps between slots. The selection stays as it is until an event
    // arrives, so after a refusal the player can simply try again.
    this.waitFor(
      gnet.request(MakeProto.MAKEJADE, { id: recipe.id, _ids: jades.map(({ _id = '' }) => _id), lockId: this._lockId }),
    );
  }

  private drawPoints(): void {
    // Missing data counts as 0 points. The bar is capped at 1, so 105 of 100 points just fill it,
    // and `|| 1` avoids a division by zero where no target is set.
    const curJifen = makeMgr.getMakeJadeData()?.jiFen ?? 0;
    const needjiFen = gxls.getter.getGlobalParamById('makeJadeJiFen') ?? 0;
    const rewards = gxls.getter.accIdNumByXlsGoods(gxls.getter.getGlobalParamById('makeJadeItem'));
    fill(this, {
      integral: {
        show: rewards.length > 0,
        dot: makeMgr.isLianYuRedPoint(),
        // The dialog gets the figures of the last draw. No `cb` is passed, as the page redraws its
        // points on `REFLASHJADEJIFEN`.
        click: () => gui.openLayer('lyMakeLianyuRewards', { curJifen, needjiFen, rewards }),
      },
      'integral/num': `${formatColor(needjiFen, curJifen)} / ${needjiFen}`,
      'integral/bar': { progress: Math.min(1, curJifen / (needjiFen || 1)) },
      'integral/icon': { frame: getItemSpriteFrameById(rewards[0]?.id ?? 0) },
    });
  }
}

import { EReceiveStatus } from '@/core/constants/gameCodes';
import { ERechargeType } from '@/core/constants/recharge';
import {
  EXlsName,
  getTxt,
  goodsOf,
  gui,
  gutil_char,
  gxls,
  type RewardItem,
  showRewardsByLY,
  sortByStatus,
  sprintf,
  sprintf_g,
} from '@/game';
import {
  type ETapButtonGroup,
  type ETileListView,
  fill,
  type Node,
  part,
  type ProgressBar,
  showRows,
  type Skeleton,
  tween,
  UIBase,
  UIType,
} from '@/ui';
import { attrLook } from '@/ui/kit';
import { jadeSkillLook } from '@/cards/gear/fuBao/jadeLooks';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { showItemDetail } from '@/items/cells/showItemDetail';
import { type CostLineView, TaskRowView } from '@/items/kit';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { ChongZhiEvent } from '@/recharge/rechargeProto';
import { priceText } from '@/recharge/rechargeUtils';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { uiLink } from '@/shell/links/uiLink';
import type { PointTask } from '../../kit/pointTasks';
import { tempActivityMgr } from '../../template/tempActivityMgr';
import { TemplateActivityEvent } from '../../template/templateEvents';
import { tasksOfPart } from '../../template/templateLists';
import { filledLength } from '../filledLength';
import { GrowingTreeView } from './growingTree';
import { customizeMgr, treeInfo, treePart } from './customizeMgr';
import { CustomizeChoice, YFDZEvent } from './everTreeProto';
import { candidatesOf, FIRST_SKILL, SLOTS, yuFuRow } from './yuFuRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyFestivalActivityEverTree: void;
  }
}

enum Tab {
  TASKS,
  COMPOSE,
  PASS,
}

const [FIRST_STEP, BETWEEN_STEPS] = [45, 98];
/** Seconds of the light in the hollow before the jade is handed over. */
const REVEAL = 0.8;

type Chosen = { id: number };

/** The ever tree: its tasks, the two passes on its growth, and the jade that the player composes leaf by leaf. */
export class LyFestivalActivityEverTree extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  tabs!: ETapButtonGroup;
  list!: ETileListView<PointTask>;
  bar!: ProgressBar;
  /** Holds the steps of the free pass. */
  steps!: Node;
  tree!: Node;
  burst!: Skeleton;
  cost!: CostLineView;

  private _tab = Tab.TASKS;
  /** The jade that is about to be handed over. */
  private _jade: readonly RewardItem[] | undefined;

  override init(): void {
    this.on([TemplateActivityEvent.CHANGE, TemplateActivityEvent.CHANGE_INFO, ChongZhiEvent.RECHARGE_SUCCEED], () =>
      this.refresh(true),
    );
    this.on(CustomizeChoice.FESTIVAL_ACTIVITY_SELECT_ATTR, ({ index }) => this.settle(index));
    this.on(CustomizeChoice.FESTIVAL_ACTIVITY_SELECT_SKILL, ({ index }) => this.settle(index));
    this.on(YFDZEvent.CUSTOMIZE_YUFU, ({ reward = [] }) => this.reveal(reward as RewardItem[]));
    fill(this, { btnCompose: () => this.compose(), btnPass: () => this.buyPass() });
    redPointMgr.setRedPointNode('lyFestivalActivityEverTree_customize', part(this, 'btnCompose'));
    this.tabs.setTabs(
      [
        { text: gutil_char('LYFESTIVALACTIVITY_13'), dot: 'lyFestivalActivityEverTree_task' },
        { text: gutil_char('LYFESTIVALACTIVITY_14'), dot: 'lyFestivalActivityEverTree_customize' },
        { text: gutil_char('LYFESTIVALACTIVITY_15'), dot: 'lyFestivalActivityEverTree_bp' },
      ],
      (tab) => {
        this._tab = tab;
        this.refresh(false);
      },
    );
  }

  /** The jade is also shown if the player leaves before the light has faded. */
  override onRemove(): void {
    this.handOver();
  }

  private refresh(keepPos: boolean): void {
    const isComposing = this._tab === Tab.COMPOSE;
    fill(this, { compose: isComposing, rows: !isComposing, growing: !isComposing });
    this.drawTrack();
    if (isComposing) this.drawTree();
    else this.drawRows(keepPos);
  }

  private claim(part: string, taskId: number): void {
    const { activityId, subId: subActivityId } = treePart(part);
    if (!this.isWaiting) this.waitFor(tempActivityMgr.receivedPointTask({ activityId, subActivityId, taskId }));
  }

  // --- The free pass

  private drawTrack(): void {
    const { activityId, subId } = treePart('battlePassFree');
    const steps = tasksOfPart(activityId, subId);
    const growth = steps[0]?.cur ?? 0;
    const placeOf = (index: number) => FIRST_STEP + BETWEEN_STEPS * index;
    const { width } = this.steps;
    fill(this, { growth: sprintf_g('EVER_GROWTH', growth) });
    part(this, 'growing', GrowingTreeView).show(Math.min(1, growth / (steps.at(-1)?.total || 1)));
    this.bar.progress = filledLength(growth, steps.map(({ total }, index) => ({ para: total, place: placeOf(index) }))) / width; // prettier-ignore
    const rows = tempActivityMgr.getPointTaskList(activityId, subId);
    showRows(this.steps, steps, (cell, { id, total, status }, index) => {
      cell.x = placeOf(index) - width / 2;
      const [item = 0, num] = goodsOf(rows[index]?.itemReward)[0] ?? [];
      const isDue = status === EReceiveStatus.FINISHED;
      setItemInfo({
        item: part(cell, 'pfItem'),
        id: item,
        num,
        cb: () => (isDue ? this.claim('battlePassFree', id) : showItemDetail(item)),
      });
      fill(cell, { para: total, received: status === EReceiveStatus.RECEIVED, due: isDue });
    });
  }

  // --- The tasks and the paid pass

  private drawRows(keepPos: boolean): void {
    const isPass = this._tab === Tab.PASS;
    const { isBought, pay } = customizeMgr.pass;
    fill(this, {
      btnPass: { show: isPass && !isBought, text: sprintf_g('LYFESTIVALACTIVITY_16', priceText(chongZhiMgr.getPrice(pay))) },
      bought: isPass && isBought,
      hint: !isPass,
    }); // prettier-ignore
    const name = isPass ? 'battlePassPay' : 'task';
    const { activityId, subId } = treePart(name);
    const tasks = tasksOfPart(activityId, subId);
    const growth = new Map(tempActivityMgr.getPointTaskList(activityId, subId).map(({ id, value }) => [id, value]));
    const stepText = getTxt(EXlsName.TXT_DESC, gxls.getter.getGreatFestiBase().yuFuTxt, 'desc');
    const next = tasks.findIndex(({ status }) => status !== EReceiveStatus.RECEIVED);
    this.list.setRows(
      isPass ? tasks : sortByStatus(tasks),
      (cell, task) => {
        part(cell, 'task', TaskRowView).show({
          ...task,
          text: isPass ? sprintf(stepText, task.total) : sprintf_g('EVER_ADDS', task.text, growth.get(task.id) ?? 0),
          onClaim: () => (isPass && !isBought ? this.buyPass() : this.claim(name, task.id)),
          onGo: !isPass && task.link ? () => uiLink.goto(task.link!) : undefined,
        });
        fill(cell, { lock: isPass && !isBought });
      },
      { keepPos: keepPos || (isPass && Math.max(0, next)) },
    );
  }

  private buyPass(): void {
    const { activityId, subId } = treePart('battlePassPay');
    chongZhiMgr.openNewBattlePassBuy({
      rechargeId: customizeMgr.pass.pay,
      rechargeType: ERechargeType.YFDZ_PASS,
      passId: 0,
      activityId,
      subActivityID: subId,
    });
  }

  // --- The jade

  private get chosen(): Chosen[] {
    return treeInfo().yuFu?.attrSkills ?? [];
  }

  private get isMade(): boolean {
    return !!treeInfo().yuFu?.isGenerate;
  }

  private drawTree(): void {
    const { chosen, isMade } = this;
    const row = yuFuRow();
    for (let slot = 0; slot < SLOTS; slot++) this.drawLeaf(slot, chosen[slot]?.id ?? 0);
    const isShown = isMade && !this._jade;
    fill(this, { jade: isShown, made: isMade, btnCompose: !isMade, cost: !isMade });
    if (!row) return;
    if (isShown) setItemInfo({ item: part(this.tree, 'jade/pfItem'), id: row.jade, num: 0 });
    this.cost.show(row.consume);
  }

  private drawLeaf(slot: number, id: number): void {
    const isSkill = slot >= FIRST_SKILL;
    const leaf = part(this.tree, `leaf${slot}`);
    const choice = candidatesOf(slot).find((entry) => entry.id === id);
    const { icon, line } = choice ? (isSkill ? skillFace(id) : attrFace(id, choice.num ?? 0)) : emptyFace(isSkill);
    fill(leaf, {
      blade: { frame: `everTree:leaf${choice ? '-on' : ''}` },
      icon: { frame: icon },
      line,
      '.': () => this.choose(slot),
    });
    part(this.tree, `rune${slot}`).opacity = choice ? 255 : 0;
  }

  private choose(slot: number): void {
    const { chosen } = this;
    if (this.isMade) return gui.tidTip('EVER_MADE');
    if (slot >= FIRST_SKILL) return gui.openLayer('lyFestivalActivitySkillCustomize', { index: slot - FIRST_SKILL });
    gui.openLayer('lyFestivalActivityAttrCustomize', {
      data: candidatesOf(slot).map(({ id, num = 0 }): [number, number] => [id, num]),
      attrId: chosen[slot]?.id,
      index: slot,
    });
  }

  /** A new leaf swings in, and its scar flares up in the bark. */
  private settle(slot: number): void {
    if (this._tab !== Tab.COMPOSE) return;
    const [leaf, rune] = [part(this.tree, `leaf${slot}`), part(this.tree, `rune${slot}`)];
    leaf.scale = 0.7;
    tween(leaf).to(0.35, { scale: 1 }, { easing: 'backOut' }).start();
    rune.scale = 2.4;
    tween(rune).to(0.5, { scale: 1 }, { easing: 'quadOut' }).start();
  }

  private compose(): void {
    const { chosen } = this;
    const row = yuFuRow();
    if (!row || this.isWaiting) return;
    const entries = Array.from({ length: SLOTS }, (_, slot) =>
      candidatesOf(slot).find(({ id }) => id === chosen[slot]?.id),
    );
    if (entries.includes(undefined)) return gui.tidTip('LYFESTIVALACTIVITY_24');
    if (!this.cost.check()) return;
    gui.openLayer('lyFestivalActivityCustomizeSure', {
      itemId: row.consume[0]![0],
      attrList: entries.slice(0, FIRST_SKILL).map((entry): [number, number] => [entry!.id, entry!.num ?? 0]),
      skillList: chosen.slice(FIRST_SKILL),
      sureCb: () => this.isWaiting || this.waitFor(customizeMgr.compose()),
    });
  }

  private reveal(jade: readonly RewardItem[]): void {
    this._jade = jade;
    if (this._tab !== Tab.COMPOSE) return this.handOver();
    this.drawTree();
    this.burst.node.active = true;
    this.burst.play('animation', false);
    this.scheduleOnce(() => this.handOver(), REVEAL);
  }

  private handOver(): void {
    const jade = this._jade;
    this._jade = undefined;
    if (!jade?.length) return;
    if (this.isValid && this._tab === Tab.COMPOSE) this.drawTree();
    showRewardsByLY(jade);
  }
}

const attrFace = (id: number, value: number) => {
  const { name, icon, format } = attrLook(id);
  return { icon, line: sprintf_g('LYFESTIVALACTIVITY_20', name, format(value)) };
};

const skillFace = (id: number) => {
  const { name, icon } = jadeSkillLook(id);
  return { icon, line: sprintf_g('LYFESTIVALACTIVITY_21', '#ffe9a8', name) };
};

const emptyFace = (isSkill: boolean) => ({
  icon: 'ui:sign-plus',
  line: gutil_char(isSkill ? 'LYFESTIVALACTIVITY_19' : 'LYFESTIVALACTIVITY_18'),
});

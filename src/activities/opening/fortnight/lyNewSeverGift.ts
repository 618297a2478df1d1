import {
  convertNum,
  convertSecondToTime4,
  gd,
  getDayStartTime,
  getServerOpenDay,
  goodsOf,
  gui,
  gutil_char,
  gxls,
  iconNameOf,
  type PendingRequest,
  showRewardsByLY,
  sprintf_g,
} from '@/game';
import { addDays } from '@/core/time/days';
import {
  type CountdownView,
  type ETapButtonGroup,
  type ETileListView,
  fill,
  ink,
  type Node,
  part,
  showRows,
  type Sprite,
  type TileNode,
  UIBase,
  UIType,
} from '@/ui';
import { endWithRows } from '@/ui/controls/list/endWithRows';
import { FigureView } from '@/cards/kit';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { getItemNameByID } from '@/items/cells/itemLooks';
import { GiftRowView, GoodsRowView, TaskRowView } from '@/items/kit';
import type { MilestoneBarView } from '@/ui/kit/marks/milestoneBar';
import { shangHuiMgr } from '@/items/shop/shangHuiMgr';
import { goodRowOf, goodsOnSale, type ShopGood, unmetLimit } from '@/items/shop/shopTerms';
import { EShopItemLimitType, EShopType, ShangHuiEvent } from '@/items/shop/shopTypes';
import { vipLevel } from '@/items/playerStanding';
import { payMultiPoint } from '@/recharge/rechargeRules';
import { uiLink } from '@/shell/links/uiLink';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { serverOpenTs } from '@/shell/time/serverOpening';
import type { ListRecord } from '@/social/tasks/records/taskLists';
import { renWuMgr } from '@/social/tasks/renWuMgr';
import { RenWuEvent } from '@/social/tasks/taskEvents';
import { taskRowOf } from '@/social/tasks/taskRules';
import { numToChn } from '@/core/text/chineseNumber';
import { weeks } from './fortnightRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyNewSeverGift: void;
  }
}

const WEEK_DAYS = 7;
const SHOP_TAB = 3;
/** The monkey who began below, and the one who has flown past the clouds. */
const looks = [
  { scene: 'foothills', card: 1101, dot: 'lyNewSeverGift_seven' },
  { scene: 'cloudSteps', card: 2401, dot: 'lyNewSeverGift_fourteen' },
] as const;

type Entry = { task: ListRecord } | { good: ShopGood };

/** The server day from which a good is sold, and under which it is listed. */
const dayOfGood = ({ row }: ShopGood) => row.limit?.find(([kind]) => kind === EShopItemLimitType.SERVER_DAY)?.[1] ?? 0;

/** The tasks, chests and offers of a new server's first two weeks. */
export class LyNewSeverGift extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  scene!: Sprite;
  countdown!: CountdownView;
  chests!: MilestoneBarView;
  tabs!: ETapButtonGroup;
  list!: ETileListView<Entry>;

  private weekIndex = 0;
  /** A day of the server, from 1. */
  private day = 1;
  private tab = 0;

  override init(): void {
    endWithRows(this.list);
    this.on([RenWuEvent.UPDATE_BAOXIANG, RenWuEvent.UPDATE_ALL], () => this.refresh());
    this.on(ShangHuiEvent.BUY, ({ body }) => {
      if (body.shopId !== this.week.shopId) return;
      showRewardsByLY(goodRowOf(body.id ?? 0)?.items);
      this.refresh();
    });
    const names = gutil_char<string[]>('LYNEWSEVERGIFT_WEEKS');
    weeks.forEach((_, index) => {
      fill(this, { [`week${index}/txt`]: names[index]!, [`week${index}`]: () => this.chooseWeek(index) });
      redPointMgr.setRedPointNode(looks[index]!.dot, part(this, `week${index}`));
    });
    this.countdown.until(this.endTs, {
      template: gutil_char('LYNEWSEVERGIFT_5'),
      format: convertSecondToTime4,
      ended: gutil_char('LYNEWSEVERGIFT_7'),
    });
    this.tabs.setTabs(gutil_char<string[]>('LYNEWSEVERGIFT_0'), (index) => {
      this.tab = index;
      this.refresh(false);
    });
    this.drawWeek();
  }

  private get week() {
    return weeks[this.weekIndex]!;
  }

  private get activeDays(): number {
    return gxls.getter.getActivityParam().fourteenDayCloseTime || WEEK_DAYS;
  }

  private get endTs(): number {
    return addDays(getDayStartTime(serverOpenTs()), this.activeDays);
  }

  private get today(): number {
    return getServerOpenDay(serverOpenTs());
  }

  private get isSecondWeekOpen(): boolean {
    return gd.sysTs > addDays(this.endTs, -WEEK_DAYS);
  }

  private chooseWeek(index: number): void {
    if (index === this.weekIndex) return;
    if (index && !this.isSecondWeekOpen) return gui.tidTip('LYNEWSEVERGIFT_8');
    this.weekIndex = index;
    this.day = this.week.firstDay;
    this.drawWeek();
    this.refresh(false);
  }

  private drawWeek(): void {
    const { scene, card } = looks[this.weekIndex]!;
    this.scene.frame = `sprite/landscape/${scene}`;
    part(this, 'art', FigureView).show(card);
    fill(this, { motto: gutil_char<string[]>('LYNEWSEVERGIFT_MOTTOS')[this.weekIndex]! });
  }

  // --- What a day holds

  private get tasks(): ListRecord[] {
    return renWuMgr.getRWItems(this.week.taskType);
  }

  private get goods(): ShopGood[] {
    return goodsOnSale(shangHuiMgr.getShopItem(EShopType.ACTIVITY, this.week.shopId));
  }

  private entriesOf(day: number, tab: number): Entry[] {
    if (tab === SHOP_TAB) return this.goods.filter((good) => dayOfGood(good) === day).map((good) => ({ good }));
    return this.tasks
      .filter(({ id }) => taskRowOf(id)?.day === day && taskRowOf(id)?.subType === tab + 1)
      .map((task) => ({ task }));
  }

  /** Whether a tab of a day has something to claim. */
  private hasNews(day: number, tab: number): boolean {
    const isNew = (entry: Entry) =>
      'task' in entry ? entry.task.status === EReceiveStatus.FINISHED : !entry.good.row.price && !entry.good.isSoldOut;
    return day <= this.today && this.entriesOf(day, tab).some(isNew);
  }

  // --- Drawing

  private refresh(keepPos = true): void {
    this.list.setRows(this.entriesOf(this.day, this.tab), (cell, entry) => this.drawEntry(cell, entry), { keepPos });
    this.drawChests();
    this.drawDays();
    for (let tab = 0; tab <= SHOP_TAB; tab++) this.tabs.setDot(tab, this.hasNews(this.day, tab));
    weeks.forEach((_, index) => {
      const isOn = index === this.weekIndex;
      const isLocked = index > 0 && !this.isSecondWeekOpen;
      fill(this, {
        [`week${index}`]: { frame: isOn ? 'ui:tab-on' : 'ui:tab', grey: isLocked },
        [`week${index}/txt`]: { color: isOn ? ink.onGold : ink.gold },
        [`week${index}/lock`]: isLocked,
      });
    });
  }

  private drawDays(): void {
    const first = this.week.firstDay;
    const count = Math.min(this.activeDays, WEEK_DAYS);
    const days = Array.from({ length: count }, (_, index) => first + index);
    showRows(part(this, 'days'), days, (cell, day) => {
      const isOn = day === this.day;
      const isLocked = day > this.today;
      fill(cell, {
        '.': {
          frame: isOn ? 'ui:round-on' : 'ui:round',
          dot: [0, 1, 2, SHOP_TAB].some((tab) => this.hasNews(day, tab)),
          click: () => this.chooseDay(day),
        },
        num: { text: numToChn(day), color: isOn ? ink.onGold : isLocked ? ink.faint : ink.text },
        lock: isLocked,
      });
    });
  }

  private chooseDay(day: number): void {
    if (day === this.day) return;
    if (day > this.today) return gui.tidTip('LYNEWSEVERGIFT_1');
    this.day = day;
    this.refresh(false);
  }

  private drawChests(): void {
    const { taskType, chests } = this.week;
    const points = renWuMgr.getHuoYueVal(taskType);
    const claimed = renWuMgr.getRankIds(taskType);
    const stops = (gxls.getter.getActivityParam()[chests] ?? []).map(([activity, reward]) => ({ activity, reward }));
    fill(this, { points });
    this.chests.show(points, stops, (cell: Node, { activity, reward }) => {
      const isClaimed = claimed.includes(activity);
      const isDue = points >= activity && !isClaimed;
      const claim = () => this.send(() => renWuMgr.claimChests({ id: activity, type: taskType }));
      const prize = goodsOf(reward).slice(0, 1);
      part(cell, 'prize', GoodsRowView).show(prize, { received: isClaimed, onTap: isDue ? claim : undefined });
      fill(cell, { '.': { dot: isDue }, needed: { text: activity, color: points >= activity ? ink.gold : ink.faint } });
    });
  }

  private drawEntry(cell: TileNode, entry: Entry): void {
    const isTask = 'task' in entry;
    const isRecharge = isTask && entry.task.point === payMultiPoint();
    fill(cell, { task: isTask, gift: !isTask, was: '', btnReward: isRecharge });
    if (isTask) this.drawTask(cell, entry.task);
    else this.drawGood(cell, entry.good);
  }

  private drawTask(cell: TileNode, { id, detail, rwd, cur, total, status, linkId }: ListRecord): void {
    const { taskType } = this.week;
    part(cell, 'task', TaskRowView).show({
      text: detail,
      rewards: rwd,
      cur,
      total,
      status,
      onClaim: () => this.whileOn(() => this.send(() => renWuMgr.claimTasks({ id }))),
      onGo: linkId ? () => this.whileOn(() => uiLink.goto(linkId)) : undefined,
    });
    fill(cell, { btnReward: { click: () => this.whileOn(() => gui.openLayer('lyNewSeverGiftReward', { taskType })) } });
  }

  private drawGood(cell: TileNode, good: ShopGood): void {
    const { row, bought } = good;
    const [former, amount = 0] = row.originPrice?.[0] ?? [];
    part(cell, 'gift', GiftRowView).show({
      title: getItemNameByID(row.items[0]?.[0] ?? 0),
      goods: row.items,
      price: row.price?.[0],
      limit: row.maxNum,
      bought,
      onBuy: () => this.whileOn(() => this.buy(good)),
    });
    if (former) fill(cell, { was: sprintf_g('LYNEWSEVERGIFT_3', iconNameOf(former), convertNum(amount)) });
  }

  // --- Actions

  private whileOn(act: () => void): void {
    if (gd.sysTs < this.endTs) act();
    else gui.tidTip('LYJZFYMAIN_23');
  }

  private send(request: () => PendingRequest | undefined): void {
    if (!this.isWaiting) this.waitFor(request());
  }

  private buy({ row }: ShopGood): void {
    const unmet = unmetLimit(row, { vipLv: vipLevel(), serverDay: this.today });
    if (unmet) {
      const [kind, value] = unmet;
      gui.tidTip(kind === EShopItemLimitType.VIP ? 'LYNEWSEVERGIFT_9' : 'LYNEWSEVERGIFT_10', value);
    } else this.send(() => shangHuiMgr.buy({ shopId: this.week.shopId, id: row.id, num: 1 }));
  }
}

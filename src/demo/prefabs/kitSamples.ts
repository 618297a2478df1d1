/*
 * Fills two sample pages with made-up data, one with task and gift rows and one with upgrade costs
 * and draws. Each component keeps its state in private fields and sets the fixed parts once in
 * start. Everything that can change is drawn by _draw, and every handler changes the state first
 * and then calls _draw again. The views are found by part name, so the page's prefab must contain
 * parts with these names.
 */
import { byLanguage } from '@/core/text/byLanguage';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { sortByStatus } from '@/core/data/receiveStatus';
import { gd } from '@/core/data/gd';
import { assign } from '@/core/data/objects';
import type { Goods } from '@/game';
import { CostButtonView, DrawPanelView, GiftRowView, TaskRowView } from '@/items/kit';
import { ActivityHeaderView, AttrListView, Component, fill, part } from '@/ui';

const { UNFINISHED, FINISHED, RECEIVED } = EReceiveStatus;
/**
 * Pairs each id with an amount: 500 for ids below 1000, otherwise 1 to 5 from the id itself. So
 * 202 gives [202, 500] and 1004 gives [1004, 5], as 1004 % 5 is 4.
 */
const goods = (...ids: number[]) => ids.map((id): Goods => [id, id < 1000 ? 500 : (id % 5) + 1]);

/** Fills the page of rows. Tasks can be claimed and packs bought. */
export class RowSamples extends Component {
  /**
   * One task for each status, changed in place by the row handlers. The finished one has more
   * progress than needed, 4 of 3, and the unfinished one has the longest list of rewards.
   */
  private readonly _tasks = [
    { status: RECEIVED, text: byLanguage('登录游戏', 'Enter the game'), cur: 1, total: 1, rewards: goods(201, 1001) },
    {
      status: FINISHED,
      text: byLanguage('挑战幻境3次', 'Fight in the dream realm 3 times'),
      cur: 4,
      total: 3,
      rewards: goods(202, 1003, 1101),
    },
    {
      status: UNFINISHED,
      text: byLanguage('召唤神魔10次', 'Summon 10 gods or demons'),
      cur: 6,
      total: 10,
      rewards: goods(1004, 1201, 3001, 3002, 3101, 3102),
    },
  ];
  /**
   * The two gifts cover both forms of price, a ready text and an item with its amount, and a row
   * with and without a tag. The cast is needed because the literal would otherwise be taken as a
   * plain array of numbers.
   */
  private readonly _gifts = [
    {
      title: byLanguage('龙吟礼包', 'Dragon’s hoard'),
      goods: goods(202, 1004, 1202, 1303),
      price: '¥68',
      limit: 2,
      bought: 0,
      tag: byLanguage('超值 800%', '800% value'),
    },
    {
      title: byLanguage('每日赠礼', 'Daily gift'),
      goods: goods(201, 1002),
      price: [202, 60] as Goods,
      limit: 1,
      bought: 0,
    },
  ];

  override start(): void {
    fill(this, { 'titleBar/title': byLanguage('龙门庆典', 'Dragon Gate') });
    part(this, 'header', ActivityHeaderView).show({
      title: byLanguage('鱼跃龙门', 'Leap the Falls'),
      text: byLanguage(
        '完成每日历练，赢取<color=#ffd98f>上古龙魂</color>。',
        'Finish the daily trials and win the <color=#ffd98f>soul of an ancient dragon</color>.',
      ),
      endTs: gd.sysTs + 53 * 3600_000,
      rules: { des: byLanguage('每日零点重置。', 'Tasks reset at midnight.') },
    });
    this._draw();
  }

  private _draw(): void {
    // Wraps an action so that the whole page is drawn again after it. A claim can change the order
    // of the tasks, so updating just the tapped row would not do.
    const change = (action: () => unknown) => () => {
      action();
      this._draw();
    };
    // The index is the place after sorting, not the one in _tasks, so a row may show another task
    // after a redraw. The handlers therefore hold on to the task object, and their changes last
    // only if sorting hands back the same objects. Going to a task completes it at once: 6 of 10
    // becomes 10 of 10.
    sortByStatus(this._tasks).forEach((task, index) =>
      part(this, `task${index}`, TaskRowView).show({
        ...task,
        onClaim: change(() => (task.status = RECEIVED)),
        onGo: change(() => assign(task, { status: FINISHED, cur: task.total })),
      }),
    );
    // Gifts keep their order. The row gets a copy, so buying has to raise the count on the gift
    // itself for the next drawing to show it.
    this._gifts.forEach((gift, index) =>
      part(this, `gift${index}`, GiftRowView).show({ ...gift, onBuy: change(() => gift.bought++) }),
    );
  }
}

/** Fills the page of upgrades and draws. */
export class DrawSamples extends Component {
  /**
   * Starts above 5, and only rises, which keeps the second cost of level - 5 positive.
   */
  private _level = 11;
  private _free = 1;

  override start(): void {
    fill(this, { 'titleBar/title': byLanguage('九转丹炉', 'Elixir Furnace') });
    this._draw();
  }

  private _draw(): void {
    const level = this._level;
    // At level 11 attack goes from 1320 to 1440 and mDefPer from 550 to 600. The entry for hp has
    // no next value and does not depend on the level.
    part(this, 'attrs', AttrListView).show([
      { attr: 'attack', value: level * 120, next: (level + 1) * 120 },
      { attr: 'mDefPer', value: level * 50, next: (level + 1) * 50 },
      { attr: 'hp', value: 8400 },
    ]);
    // At level 11 this asks for 2200 of item 201 and 6 of item 3001; after paying, level 12 asks
    // for 2400 and 7. Nothing is deducted here, paying just raises the level.
    part(this, 'costButton', CostButtonView).show({
      costs: [
        [201, level * 200],
        [3001, level - 5],
      ],
      onPay: () => {
        this._level++;
        this._draw();
      },
    });
    part(this, 'draw', DrawPanelView).show({
      single: [[1201, 1]],
      ten: [[1201, 10]],
      free: this._free ? byLanguage('本次免费', 'This one is free') : '',
      note: byLanguage(
        '再抽<color=#63e172>8</color>次必得仙品',
        'A legendary prize within <color=#63e172>8</color> draws',
      ),
      // Any draw, single or ten, uses up the free one, and the redraw then leaves out its text.
      onDraw: () => {
        this._free = 0;
        this._draw();
      },
    });
  }
}

/*
 * Draws the sign-in calendar and its milestone boxes from fuLiMgr's record, and sends the signs
 * and claims that taps ask for. A reply makes fuLiMgr emit an event, which brings the page back to
 * refresh; the page keeps no sign-in state of its own.
 */
import { type Goods, gui, gutil_char, sprintf_g } from '@/game';
import { ActivityHeaderView, type ETileListView, fill, type Node, part, TapPage, type TileNode } from '@/ui';
import { MilestoneBarView } from '@/ui/kit';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { showItemDetail } from '@/items/cells/showItemDetail';
import { GoodsRowView } from '@/items/kit';
import { uiLink } from '@/shell/links/uiLink';
import { PointEvent, pointMgr } from '@/shell/points/pointMgr';
import { drawDayCell } from '../../kit/dayCell';
import { RechargeLink } from '../../rechargeTypes';
import { fuLiMgr } from '../fuLiMgr';
import { FuLiEvent } from '../fuLiTypes';
import { doubleSignPoint, signedDays, signRewardsOf } from '../welfareRules';

/**
 * The index is the slot in the full cycle, counted from 0.
 */
type Day = { index: number; goods: Goods };
type Box = ReturnType<typeof fuLiMgr.getSignBoxes>[number];

/** The daily sign-in: a calendar of rewards, below boxes for the number of days signed. */
export class PfFLQianDao extends TapPage {
  grid!: ETileListView<Day>;
  boxes!: MilestoneBarView;

  /**
   * The first draw passes today's slot as the position; later ones pass true to stay where the
   * player has scrolled.
   */
  override init(): void {
    this.on([FuLiEvent.DAILY_SIGN, FuLiEvent.DAILY_SIGN_ACC_REWARD], () => this.refresh(true));
    // Only a change of the double-sign point matters here, since it decides whether a second sign
    // is possible.
    this.on(PointEvent.CHANGE, () => pointMgr.isChanged(doubleSignPoint()) && this.refresh(true));
    this.refresh(fuLiMgr.dailySign.day);
  }

  private refresh(keepPos: true | number): void {
    // The index is taken before slots without goods are filtered out, so it can still be compared
    // with today's slot.
    const days = signRewardsOf(fuLiMgr.dailySign).map((goods, index) => ({ index, goods }));
    const count = signedDays(fuLiMgr.dailySign);
    this.grid.setRows(
      days.filter(({ goods }) => goods[0]),
      this.drawDay,
      { keepPos },
    );
    // The box's id goes in as its activity, which is in signed days like the count beside it.
    const boxes = fuLiMgr.getSignBoxes().map((box) => ({ ...box, activity: box.id }));
    this.boxes.show(count, boxes, (cell, box) => this.drawBox(cell, box));
    part(this, 'header', ActivityHeaderView).show({ text: sprintf_g('LYFLQIANDAO_1', count, `/${days.length}`) });
  }

  /**
   * With day 4, one sign and two allowed, slot 3 is ticked, slot 4 is lit, dimmed and marked
   * double, and slot 5 is still ahead. With one sign allowed, slot 4 is ticked instead.
   */
  private drawDay(cell: TileNode, { index, goods }: Day): void {
    const { day, signNum } = fuLiMgr.dailySign;
    const isToday = index === day;
    const isDone = index < day || (isToday && signNum >= fuLiMgr.signsAllowed);
    const isLit = isToday && !isDone;
    drawDayCell(cell, {
      day: index + 1,
      goods,
      isLit,
      isDimmed: index < day || (isToday && signNum > 0),
      isTicked: isDone,
      isDouble: isLit && signNum === 1,
      // A finished day gives a tip, today signs, and a day ahead shows its item.
      onTap: () => (isDone ? gui.tidTip('LYFLQIANDAO_2') : isToday ? this.sign() : showItemDetail(goods[0])),
    });
  }

  private sign(): void {
    if (this.isWaiting) return;
    // Once the record has loaded, a refusal here means that the second sign lacks its point, so
    // the alert offers the way to the daily deal.
    if (fuLiMgr.canSign) return this.waitFor(fuLiMgr.signToday());
    gui.alert({
      content: gutil_char('LYFLQIANDAO_3'),
      enableClose: true,
      ok: { text: gutil_char('LYCZFIRSTCHARGE_2'), cb: () => uiLink.open(RechargeLink.DAILY_DEAL) },
      cancel: {},
    });
  }

  /**
   * A box that is due claims its reward, a received one gives a tip, and one still ahead passes no
   * tap handler.
   */
  private drawBox(cell: Node, { id, reward, status }: Box): void {
    const isDue = status === EReceiveStatus.FINISHED;
    const received = status === EReceiveStatus.RECEIVED;
    const claim = () => this.isWaiting || this.waitFor(fuLiMgr.claimSignBox(id));
    const onTap = isDue ? claim : received ? () => gui.tidTip('LYFLQIANDAO_2') : undefined;
    part(cell, 'prize', GoodsRowView).show(reward.slice(0, 1), { received, onTap });
    fill(cell, { glow: isDue, dot: isDue, value: sprintf_g('LYFLQIANDAO_0', id) });
  }
}

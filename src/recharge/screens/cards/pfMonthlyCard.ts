import { EReceiveStatus } from '@/core/constants/gameCodes';
import { convertSecondToTime4, goodsOf, gui, gutil_char, sprintf_g } from '@/game';
import { ActivityHeaderView, CountdownView, fill, type Node, part } from '@/ui';
import { GoodsRowView } from '@/items/kit';
import { uiLink } from '@/shell/links/uiLink';
import { chongZhiMgr } from '../../chongZhiMgr';
import type { MonthCardRow } from '../../rechargeRows';
import { RechargeLink } from '../../rechargeTypes';
import { MonthCardPage } from './monthCardPage';

const { UNFINISHED, FINISHED, RECEIVED } = EReceiveStatus;

/** The two month cards that are earned by recharging. */
export class PfMonthlyCard extends MonthCardPage {
  protected readonly slots = ['superCard', 'supremeCard'] as const;

  override init(): void {
    part(this, 'header', ActivityHeaderView).show({ text: gutil_char('PFMONTHLYCARD_TEXT') });
    super.init();
  }

  protected isListed({ needPay }: MonthCardRow): boolean {
    return !!needPay;
  }

  protected drawCard(slot: Node, row: MonthCardRow): void {
    const { id, needPay = 1, reward } = row;
    const { endTs, pay } = chongZhiMgr.getMonthCard(id);
    const status = chongZhiMgr.getMonthCardStatus(id);
    const isActive = status !== UNFINISHED;
    part(slot, 'goods', GoodsRowView).show(goodsOf(reward), { received: status === RECEIVED });
    fill(slot, {
      requirement: sprintf_g('PFMONTHLYCARD_1', needPay),
      active: isActive,
      countdown: isActive,
      bar: { show: !isActive, progress: Math.min(1, pay / needPay), text: `${pay}/${needPay}` },
      btnClaim: {
        tid: isActive ? 'sameless_2' : 'LYCZFIRSTCHARGE_2',
        grey: status === RECEIVED,
        dot: status === FINISHED,
        click: () => this.onButton(row),
      },
    });
    const countdown = { format: convertSecondToTime4, ended: '', onEnd: () => this.refresh() };
    if (isActive) part(slot, 'countdown', CountdownView).until(endTs, countdown);
  }

  private onButton({ id, linkId = RechargeLink.RECHARGE }: MonthCardRow): void {
    const status = chongZhiMgr.getMonthCardStatus(id);
    if (status === FINISHED) this.claim(id);
    else if (status === RECEIVED) gui.tidTip('PFACTIVITYJJGJ_3');
    else uiLink.goto(linkId);
  }
}

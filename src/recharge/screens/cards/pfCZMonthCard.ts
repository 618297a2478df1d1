import { EReceiveStatus } from '@/core/constants/gameCodes';
import { convertSecondToTime3, gd, goodsOf, gui, gutil_char, sprintf_g } from '@/game';
import { fill, type Node, part, stopTweens, tween } from '@/ui';
import { GoodsRowView } from '@/items/kit';
import { chongZhiMgr } from '../../chongZhiMgr';
import type { MonthCardRow } from '../../rechargeRows';
import { rechargeRow } from '../../rechargeRules';
import { MonthCardPage } from './monthCardPage';

const { UNFINISHED, FINISHED, RECEIVED } = EReceiveStatus;
const ENTRANCE_SECONDS = 0.55;
const STEP = 0.035;

function wobble(button: Node, isOn: boolean, delay = ENTRANCE_SECONDS): void {
  stopTweens(button);
  button.angle = 0;
  if (!isOn) return;
  const turn = tween(button).delay(delay);
  for (const angle of [-5, 5, 5, 0]) turn.to(STEP, { angle });
  turn.delay(0.25);
  for (const angle of [-5, 0]) turn.to(STEP, { angle });
  turn.call(() => wobble(button, true, 1)).start();
}

/** The two month cards that are bought: goods at once, and more on each day until the card ends. */
export class PfCZMonthCard extends MonthCardPage {
  protected readonly slots = ['moonCard', 'sunCard'] as const;

  protected isListed({ pay }: MonthCardRow): boolean {
    return !!pay;
  }

  protected drawCard(slot: Node, { id, pay = 0, payReturn, reward, days }: MonthCardRow): void {
    const sale = rechargeRow(pay);
    const status = chongZhiMgr.getMonthCardStatus(id);
    const isRunning = status !== UNFINISHED;
    const secondsLeft = (chongZhiMgr.getMonthCard(id).endTs - gd.sysTs) / 1000;
    const price = sprintf_g('LYACTIVITYMRSC_0', chongZhiMgr.getPrice(pay));
    part(slot, 'now', GoodsRowView).show(goodsOf(payReturn));
    part(slot, 'daily', GoodsRowView).show(goodsOf(reward), { received: status === RECEIVED });
    fill(slot, {
      title: sale?.name ?? '',
      motes: status === FINISHED,
      // A card whose sale has closed can still be claimed by those who paid for it.
      btnBuy: {
        show: !!sale?.isOpen,
        text: isRunning ? price + gutil_char('LYCZMAIN_11') : price,
        click: () => chongZhiMgr.chong(pay, id),
      },
      btnClaim: { grey: status !== FINISHED, dot: status === FINISHED, click: () => this.onClaim(id) },
      days: isRunning
        ? sprintf_g('LYCZMAIN_12', convertSecondToTime3(secondsLeft))
        : sprintf_g('LYCZMAIN_9', days) + gutil_char('DAY'),
    });
    wobble(part(slot, 'btnClaim'), status === FINISHED);
  }

  private onClaim(id: number): void {
    const status = chongZhiMgr.getMonthCardStatus(id);
    if (status === FINISHED) this.claim(id);
    else gui.tidTip(status === RECEIVED ? 'LYDZXLMAIN_7' : 'LYCZMAIN_13');
  }
}

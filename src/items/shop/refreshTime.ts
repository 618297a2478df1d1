import { gutil_char } from '@/game';
import type { CountdownView } from '@/ui';
import { isExchangeShop } from '../kit';
import { shangHuiMgr } from './shangHuiMgr';

/** Counts down to a shop's next goods and asks for them at the end. It is hidden for a shop without a timed refresh. */
export function showRefreshTime(countdown: CountdownView, shopId: number): void {
  const { refreshTs } = shangHuiMgr.getShop(shopId);
  countdown.node.active = !!refreshTs;
  if (!refreshTs) return;
  const template = isExchangeShop(shopId)
    ? gutil_char('PFACTIVITYEXCHANGE_4')
    : `${gutil_char('LYSHANGHUISELECT_4')}%s`;
  countdown.until(refreshTs, { template, ended: '', onEnd: () => shangHuiMgr.refreshAuto() });
}

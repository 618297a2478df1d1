import { PRIORITY } from '@/core/constants/layers';
import { config } from '@/core/start/config';
import { gutil_char } from '@/core/text/gutil';
import { sprintf } from '@/core/text/sprintf';
import { gui } from '@/ui/frame/gui';
import { http } from '@/net/http';
import { CASHIER_PATH } from './testOrder';

/** Asks the player, and settles the order with the local game server. */
export function payAtTestCashier(
  orderId: string,
  productName: string,
  price: number,
  done: (isError: boolean) => void,
): void {
  const pay = () =>
    http.lzsend<{ ok?: boolean }>(config.HOST + CASHIER_PATH, { orderId }, (error, reply) => {
      const isPaid = !error && reply?.ok === true;
      // Without an answer it may have been paid. The goods then come all the same, at the latest with the next login.
      if (!isPaid) gui.tidTip(error ? 'NET_UNSTABLE_TO_CHECK' : 'TESTPAY_3');
      done(!isPaid);
    });
  gui.alert(
    {
      title: gutil_char('TESTPAY_0'),
      content: sprintf(gutil_char('TESTPAY_1'), productName, price),
      ok: { text: gutil_char('TESTPAY_2'), cb: pay },
      cancel: { cb: () => done(true) },
    },
    PRIORITY.SHOP,
    'SHOP',
  );
}

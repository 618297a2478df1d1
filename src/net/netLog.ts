import { LOGIGNORE } from '@/core/constants/serverRoutes';
import { env } from '@/core/start/env';
import { glog } from '@/core/start/log';

/** Orders and deliveries: their content is never logged. */
const PAYMENT = /^main\.giftHandler\.|^pay$/;
/** `param` is text that may hold any of the others; as a push it is logged by itself. */
const SECRET_KEY = /token|orderId|^(recharge|param)$/i;
const hide = (key: string, value: unknown) => (SECRET_KEY.test(key) ? '…' : value);

/** Logs network traffic in debug runs, without login tokens and payment data. */
export function netLog(route: string, label: string, record: unknown): void {
  if (!env.GAME_DEBUG || LOGIGNORE.includes(route)) return;
  glog(label, PAYMENT.test(route) ? '…' : JSON.parse(JSON.stringify(record ?? null, hide)));
}

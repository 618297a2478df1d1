import { LOGIGNORE } from '@/core/constants/serverRoutes';
import { env } from '@/core/start/env';
import { glog } from '@/core/start/log';

/** Orders and deliveries: their content is never logged. */
const PAYMENT = /^main\.giftHandler\.|^pay$/;
const SECRET_KEY = /token/i;

/** Network traffic, in debug runs. Login tokens and what belongs to payments are left out. */
export function netLog(route: string, label: string, record: unknown): void {
  if (!env.GAME_DEBUG || LOGIGNORE.includes(route)) return;
  const hide = (key: string, value: unknown) => (SECRET_KEY.test(key) ? '…' : value);
  glog(label, PAYMENT.test(route) ? '…' : JSON.parse(JSON.stringify(record ?? null, hide)));
}

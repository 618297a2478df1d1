/** Whatever a player's clients send again after a lost connection is carried out once and answered as before. */
import { EStatusCode } from '@/core/constants/statusCode';
import { clone } from '@/core/data/objects';
import type { Player } from './player';
import { type Refusal, refuse } from './system';

/** A battle's answer takes 30 KB, and a lost connection leaves few requests without theirs. */
const ANSWERS_KEPT = 20;
/** Another tab may send many more before the first one is back. */
const REQUESTS_KEPT = 300;

/** What tells a request from all others. */
export interface RequestKey {
  route: string;
  /** Set on a request that the client may send again. */
  id: string;
  /** When the client first made it, in the server's time. */
  ts: number;
}

interface DoneRequest extends RequestKey {
  answer?: object;
}

/** The last requests, in turn, each as a member of its own, so that a further one writes only itself. */
interface DoneRequests {
  [slot: number]: DoneRequest | undefined;
  count: number;
  /** When the latest of those that are no longer known was carried out. */
  forgottenTs: number;
}

declare module './system' {
  interface SharedRecords {
    [name: `done-${string}`]: DoneRequests;
  }
}

const slotOf = (count: number): number => (count + REQUESTS_KEPT) % REQUESTS_KEPT;

/** The answer to a request that was carried out before, or a refusal if that is no longer known. */
export function earlierAnswer({ realm, uid }: Player, { id, route, ts }: RequestKey): object | undefined {
  const done = id ? realm.view(`done-${uid}`) : undefined;
  if (!done) return undefined;
  for (let slot = 0; slot < REQUESTS_KEPT; slot++)
    if (done[slot]?.id === id && done[slot]!.route === route) return done[slot]!.answer ?? tooOld();
  // After a restart with the device's clock set back, the game may repeat some hours.
  const isForgotten = ts < done.forgottenTs && done.forgottenTs <= realm.now();
  return isForgotten ? tooOld() : undefined;
}

const tooOld = (): Refusal => refuse(EStatusCode.REQUEST_TOO_OLD);

export function keepAnswer({ realm, uid }: Player, { id, route }: RequestKey, answer: object): void {
  const done = realm.record(`done-${uid}`, { count: 0, forgottenTs: 0 });
  const slot = slotOf(done.count);
  done.forgottenTs = done[slot]?.ts ?? 0;
  done[slot] = { id, route, ts: realm.now(), answer: clone(answer) };
  delete done[slotOf(done.count - ANSWERS_KEPT)]?.answer;
  done.count++;
}

import { createHash, randomBytes } from 'node:crypto';
import type { Realm } from '../server/realm';

declare module '../server/system' {
  interface RealmRecord {
    /** The logged-in accounts, keyed by the digest of their token. */
    tokens: Record<string, string>;
  }
}

/** Besides these, the latest token of each account is kept: its browser may come back with it after months. */
const TOKENS_KEPT = 200;

const digest = (token: string) => createHash('sha256').update(token).digest('hex');

export function issueToken(realm: Realm, account: string): string {
  const token = randomBytes(24).toString('hex');
  const issued = Object.entries(realm.shared.tokens);
  const latest = new Map(issued.map(([key, owner]) => [owner, key]));
  const played = new Set([...realm.players.values()].map(({ view }) => view.account));
  const kept = issued.filter(
    ([key, owner], index) => index >= issued.length - TOKENS_KEPT || (latest.get(owner) === key && played.has(owner)),
  );
  realm.shared.tokens = { ...Object.fromEntries(kept), [digest(token)]: account };
  return token;
}

/** The account that is logged in with this token. */
export const accountOf = (realm: Realm, token: string): string | undefined => realm.shared.tokens[digest(token)];

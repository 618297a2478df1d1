import { createHash, randomBytes } from 'node:crypto';
import type { Realm } from '../server/realm';

declare module '../server/system' {
  interface RealmRecord {
    /** The logged-in accounts, keyed by the digest of their token. */
    tokens: Record<string, string>;
  }
}

const TOKENS_KEPT = 200;

const digest = (token: string) => createHash('sha256').update(token).digest('hex');

export function issueToken(realm: Realm, account: string): string {
  const token = randomBytes(24).toString('hex');
  const older = Object.entries(realm.shared.tokens).slice(-TOKENS_KEPT);
  realm.shared.tokens = { ...Object.fromEntries(older), [digest(token)]: account };
  return token;
}

/** The account that is logged in with this token. */
export const accountOf = (realm: Realm, token: string): string | undefined => realm.shared.tokens[digest(token)];

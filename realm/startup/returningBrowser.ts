/**
 * A browser can lose the account that it has stored: some delete what a site stores after a week without a visit, and none
 * finds it at another port, to which the server moves while the usual one is taken. A cookie lasts longer and serves all
 * ports, so it leads players back to their characters.
 */
import { isUniqueText } from '@/sdk/uniqueText';
import type { Browser } from '../server/http';
import type { Realm } from '../server/realm';
import { accountOf } from './tokens';

declare module '../server/system' {
  interface RealmRecord {
    /** The port at which a browser last logged in. */
    lastPort: string;
  }
}

/**
 * The account with which a browser goes on that has generated a new one: the one that its cookie names or, if it has none and
 * the server has moved, that of whoever played last on this machine.
 */
export function accountAt(realm: Realm, generated: string, { port }: URL, { note, isLocal }: Browser): string {
  if (!isUniqueText(generated) || realm.charactersOf(generated).length) return generated;
  // Older cookies have a port before the token.
  const noted = accountOf(realm, note.split('.').pop()!);
  const account = noted ?? (isLocal && port !== realm.shared.lastPort ? lastAccount(realm) : undefined);
  return account && realm.charactersOf(account).length ? account : generated;
}

/** Notes the login in the browser's cookie. An account that was named in the address is reached by its name again. */
export function noteLogin(realm: Realm, account: string, token: string, { port }: URL, browser: Browser): void {
  if (!isUniqueText(account)) return;
  browser.note = token;
  realm.shared.lastPort = port;
}

function lastAccount(realm: Realm): string | undefined {
  const players = [...realm.players.values()].filter(({ view }) => isUniqueText(view.account));
  const [last] = players.sort((a, b) => b.view.visits.lastTs - a.view.visits.lastTs);
  // Whoever is playing now isn't the one who opens another browser.
  return last && !realm.isOnline(last.uid) ? last.view.account : undefined;
}

/**
 * A browser stores its account for one port, and has none at any other. But while the usual port is taken, the server moves
 * to the next one, and players should find their characters there.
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
 * The account with which a browser goes on that has generated a new one: its own from another port or, if it has noted none,
 * that of whoever played last on this machine. At the port that it knows, it is to have a new one.
 */
export function accountAt(realm: Realm, generated: string, { port }: URL, { note, isLocal }: Browser): string {
  if (!isUniqueText(generated) || realm.charactersOf(generated).length) return generated;
  const [notedPort, token = ''] = note.split('.');
  const noted = accountOf(realm, token);
  const account = noted ?? (isLocal ? lastAccount(realm) : undefined);
  const isMoved = port !== (noted ? notedPort : realm.shared.lastPort);
  return isMoved && account && realm.charactersOf(account).length ? account : generated;
}

/** Notes where the browser has logged in. An account that was named in the address is reached by its name again. */
export function notePort(realm: Realm, account: string, token: string, { port }: URL, browser: Browser): void {
  if (!isUniqueText(account)) return;
  browser.note = `${port}.${token}`;
  realm.shared.lastPort = port;
}

function lastAccount(realm: Realm): string | undefined {
  const players = [...realm.players.values()].filter(({ view }) => isUniqueText(view.account));
  const [last] = players.sort((a, b) => b.view.visits.lastTs - a.view.visits.lastTs);
  // Whoever is playing now isn't the one who opens another browser.
  return last && !realm.isOnline(last.uid) ? last.view.account : undefined;
}

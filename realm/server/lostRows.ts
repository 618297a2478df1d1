import { setTimeout } from 'node:timers/promises';
import type { Player } from './player';
import type { Realm } from './realm';
import type { System } from './system';

/** The milliseconds before each player's check, which can take 5 ms. In these the realm answers requests. */
const PAUSE = 10;

/**
 * Names what saved players own although the tables no longer have it. These players can't log in, and no test tells, since
 * only saves have what is gone. It runs beside the game, so that no start waits for it.
 */
export async function reportLostRows(realm: Realm, systems: readonly System[]): Promise<void> {
  const owners = new Map<string, Player[]>();
  // Whoever has deleted his account no longer logs in.
  const players = [...realm.players.values()].filter(({ isDeleted }) => !isDeleted);
  for (const player of players) {
    await setTimeout(PAUSE, undefined, { ref: false });
    if (realm.isClosed) return;
    try {
      for (const system of systems) system.check?.(player);
    } catch (error) {
      const { message } = error as Error;
      owners.set(message, [...(owners.get(message) ?? []), player]);
    }
  }
  if (!owners.size) return;
  const lines = [...owners].map(
    ([message, { length, 0: first }]) => `  ${message} (players: ${length}, such as ${first!.view.name})`,
  );
  console.error(
    `Some players can't log in, because the tables lack what they own:\n${lines.join('\n')}\n` +
      'Put it back, or change their records with a step; see "Ids" in content/README.md.',
  );
}

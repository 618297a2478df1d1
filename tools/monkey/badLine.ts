import { setTimeout as sleep } from 'node:timers/promises';
import type { Page } from 'playwright-core';
import { between, random } from './dice';

/** Seconds by which a late message holds up itself and all that follow it. */
const [SHORTEST, LONGEST] = [0.2, 6];
/** The share of the mishaps after which the connection is dead, although neither side has closed it. */
const DEADLY = 0.2;

/**
 * Makes a share of the game's messages late or lost. As on a real line, messages never overtake each other, and nothing
 * arrives after a lost one until the client connects anew.
 */
export async function spoilLine(page: Page, share: number, note: (mishap: string) => void): Promise<void> {
  await page.routeWebSocket(/socket\.io/, (client) => {
    const server = client.connectToServer();
    let isDead = false;
    const carryTo = (receiver: Pick<typeof client, 'send'>) => {
      let last: Promise<unknown> = Promise.resolve();
      return (message: string | Buffer) => {
        let delay = 0;
        if (!isDead && random() < share) {
          isDead = random() < DEADLY;
          delay = between(SHORTEST, LONGEST);
          note(isDead ? 'the connection dies silently' : `a message is ${delay.toFixed(1)} s late`);
        }
        if (isDead) return;
        last = last.then(async () => {
          await sleep(1000 * delay);
          receiver.send(message);
        });
      };
    };
    client.onMessage(carryTo(server));
    server.onMessage(carryTo(client));
  });
}

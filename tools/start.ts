/**
 * Starts the game: `npm start`, or `npm start -- --built` for the production build. `--port=N` asks for a port.
 * `--day=8` and `--at=20:00` move the realm's clock forward, which is saved.
 */
import { parseArgs } from 'node:util';
import { startGameServer } from './server/gameServer';

const { built, port, day, at } = parseArgs({
  strict: false,
  options: { built: { type: 'boolean' }, port: { type: 'string' }, day: { type: 'string' }, at: { type: 'string' } },
}).values as { built?: boolean; port?: string; day?: string; at?: string };
console.log('Starting the game. The first start also builds its tables and art …');
try {
  const { url } = await startGameServer({ built, port: Number(port) || undefined, startAt: { day, at } });
  console.log(`\nThe game is at ${url}\nTo look around with full pockets: ${url}?account=rich\n`);
} catch (error) {
  // The realm loads its modules apart from these, so its class can't be compared.
  const isExpected = error instanceof Error && error.name === 'StartError';
  console.error(isExpected ? error.message : error);
  process.exit(1);
}

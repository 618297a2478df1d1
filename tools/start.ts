/** Starts the game. See `USAGE`. */
import { isatty } from 'node:tty';
import { readOptions } from './lib/options';
import { startGameServer } from './server/gameServer';

const USAGE = `Usage: npm start -- [options]

  --built       serves the production build
  --port=7300   asks for a port; default 7200, or the next that is free
  --day=8       moves the realm's clock forward to a day of the new server, which is saved
  --at=20:00    moves it forward to a time, or to YYYY-MM-DDT20:00`;

const { built, port, day, at } = readOptions(USAGE, {
  built: { type: 'boolean' },
  port: { type: 'string' },
  day: { type: 'string' },
  at: { type: 'string' },
});
// People play on when the owner's terminal is closed ("nohup", see run.mjs), or nobody reads the output any more.
if (!isatty(0)) process.on('SIGHUP', () => {});
for (const output of [process.stdout, process.stderr]) output.on('error', () => {});
console.log('Starting the game. The first start also builds its tables and art, which can take a minute …');
try {
  const { url } = await startGameServer({ built, port: Number(port) || undefined, startAt: { day, at } });
  console.log(`\nThe game is at ${url}\nTo look around with full pockets, on another server: ${url}?account=rich\n`);
} catch (error) {
  const { name, code = '', message } = error as NodeJS.ErrnoException;
  // The realm loads its modules apart from these, so its class can't be compared. The codes are those of a folder that
  // this user can't write to, and of a full disk.
  const isExpected = name === 'StartError' || ['EACCES', 'EPERM', 'EROFS', 'ENOSPC'].includes(code);
  console.error(isExpected ? message : error);
  process.exit(1);
}

/**
 * Random play in a real browser, on a realm with fresh saves:
 *
 *     npm run monkey -- [--seconds 30] [--seed 1] [--account rich-monkey] [--lang zh|en]
 *                       [--day 8] [--at 20:00] [--during wmzb] [--game .cache/week/…/day-12.json] [--loss 3]
 *
 * An account whose name begins with "rich" has everything; any other is a beginner's. `--game` goes on with the player of
 * `npm run week` after one of its days, who is in mid-game and has a sect. The realm's clock can begin on a day of the
 * newest server, at a time, or in an activity's next turn. `--loss` is the percentage of messages that come late or not
 * at all.
 *
 * The monkey enters as a player does, then taps, drags, holds, types, uses two fingers and cuts the connection. With a
 * rich account it also opens the layers that no tap has led to, with their examples.
 *
 * It finds errors of page and realm, raw texts, a mask or lock that stays, a missing way back, a missing reconnection and
 * a page that hangs. Each finding comes with the last actions and a picture in shots/, and makes the exit status 1.
 * Replies arrive in real time, so a seed repeats a run only roughly. Odd seeds play in English, even ones in Chinese.
 */
import '@/engine/headless';
import { readFileSync } from 'node:fs';
import { basename } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';
import { format, parseArgs } from 'node:util';
import type { SavedGame } from '../play/session';
import type { SavedDay } from '../play/week/saves';
import { NEW_SERVER, RICH_SERVER } from '#realm/server/gameServers';
import { Database } from '#realm/server/storage/database';
import { openBrowser } from './lib/browser';
import { filesBelow } from './lib/files';
import { spoilLine } from './monkey/badLine';
import { Journal } from './monkey/journal';
import type { Setup, Stretch } from './monkey/messages';
import { bundleClient } from './server/bundle';
import { type GameServerOptions, startGameServer, temporaryFolder } from './server/gameServer';

/** Milliseconds without a heartbeat after which the page counts as hung. */
const SILENCE = 45_000;
const MOST_PICTURES = 10;
/** The layers of the start, the frame and the guide are not made to be opened over the main screen, nor are its tabs. */
const NO_JUMP = /^(startup|ui\/frame|shell\/guide\/(runner|hints))\/|lyCommonUI|ly(DF|LL|WJ|SM|XL)Main\./;
/** Forwards the page's errors and warnings. It runs before any module, so it is plain text. */
const FORWARD_CONSOLE = `
  const show = (part) => part instanceof Error ? part.stack : typeof part === 'object' ? JSON.stringify(part) : String(part);
  const forward = (kind, title) => (...parts) => void tell(kind, [title, ...parts].map(show).join(' '));
  Object.assign(console, { log() {}, warn: forward('note', 'warning:'), error: forward('finding', 'console error:') });`;

const text = { type: 'string' } as const;
const { values: args } = parseArgs({
  options: {
    seconds: text,
    seed: text,
    account: text,
    lang: text,
    day: text,
    at: text,
    during: text,
    game: text,
    loss: text,
  },
});
const seed = Number(args.seed ?? 1);
const { seconds = '30', lang = seed % 2 ? 'en' : 'zh', day, at, during, loss } = args;
/** A game of the scripted player, whose account is called "new". */
const game = args.game && (JSON.parse(readFileSync(args.game, 'utf8')) as SavedDay).game;
const { account = game ? 'new' : 'rich-monkey' } = args;
const isRich = account.startsWith('rich');

const layerFiles = filesBelow('src').filter(
  (file) => /\/ly[A-Z]\w*\.prefab\.tsx$/.test(file) && !file.startsWith('demo/'),
);
const nameOf = (file: string) => basename(file, '.prefab.tsx');
let jumps = isRich ? layerFiles.filter((file) => !NO_JUMP.test(file)).map(nameOf) : [];

// From a bundle, the page loads layers and restarts several times faster, which leaves more time for play.
const bundle = await bundleClient({ monkey: 'tools/monkey/monkey.ts' });
const monkeyModule = bundle ? '/bundle/monkey.js' : '/tools/monkey/monkey.ts';
const server = await startGameServer({
  port: 0,
  quiet: true,
  bundle,
  startAt: { day, at, during, sid: isRich ? RICH_SERVER : NEW_SERVER },
  ...(game && continueGame(game)),
});
const browser = await openBrowser();
const journal = new Journal();
const { tell } = journal;
// The realm runs in this process.
console.error = console.warn = (...parts) => tell('finding', `realm: ${format(...parts)}`);
process.on('unhandledRejection', (error) => console.error(error));

// Small, since frames are drawn without a graphics card.
const page = await browser.newPage({ viewport: { width: 234, height: 506 } });
await page.exposeFunction('tell', tell);
const device = game ? Object.fromEntries(game.device) : {};
const stored = JSON.stringify({ ...device, ACCOUNT: account, LAN_CODE: lang, agreement_xy: 'true' });
await page.addInitScript(`for (const [key, value] of Object.entries(${stored})) localStorage[key] ??= value;`);
await page.addInitScript(`{${FORWARD_CONSOLE}}`);
page.on('pageerror', (error) => tell('finding', `page error: ${error.stack}`));
page.on('response', (answer) => answer.status() >= 400 && tell('finding', `${answer.status()} for ${answer.url()}`));
page.on('popup', (popup) => void popup.close());
page.on('dialog', (dialog) => void dialog.dismiss());
// Block all requests to other hosts.
await page.context().route(
  ({ hostname }) => !['localhost', '127.0.0.1'].includes(hostname),
  (route) => route.abort(),
);

if (loss) await spoilLine(page, Number(loss) / 100, (mishap) => tell('act', mishap));

/** Copies the game's records, and starts the clock where it stopped. */
function continueGame({ records, ts }: SavedGame): Pick<GameServerOptions, 'saves' | 'now'> {
  const saves = temporaryFolder();
  const database = Database.open(saves);
  database.write(records);
  database.close();
  // A client ignores a server time that lies before its own.
  const ahead = Math.max(0, ts - Date.now());
  return { saves, now: () => Date.now() + ahead };
}

let lives = 0;
async function enter(): Promise<void> {
  await page.goto(server.url, { waitUntil: 'commit' });
  for (const end = Date.now() + 150_000; !(await page.evaluate('document.documentElement.dataset.scene'));) {
    if (Date.now() > end) throw new Error('the first scene does not come');
    tell('alive');
    await sleep(100);
  }
  const setup: Setup = { seed: seed + 7919 * lives++, jumps };
  await page.evaluate(
    `import('${monkeyModule}').then(({ Monkey }) => void (globalThis.monkey = new Monkey(${JSON.stringify(setup)})))`,
  );
  for (const end = Date.now() + 60_000; !(await page.evaluate('monkey.enter()'));)
    if (Date.now() > end) throw new Error('it does not get into the game');
}

async function takePictures(): Promise<void> {
  for (const [index, finding] of [...journal.findings.values()].slice(0, MOST_PICTURES).entries()) {
    if (finding.picture) continue;
    finding.picture = `shots/monkey-${seed}-${index + 1}.png`;
    await page.evaluate('monkey.render()');
    await page.screenshot({ path: finding.picture });
  }
}

let gameTime = 0;
/** Plays half a second. Returns false when the monkey has to enter anew. */
async function playStretch(): Promise<boolean> {
  try {
    const { stuck, jumped, ...stretch } = await page.evaluate<Stretch>('monkey.play(500)');
    jumps = stretch.jumps;
    gameTime += stretch.time;
    // A layer that was opened directly may count on its opener to close it.
    const kind = jumped && !stuck?.includes('mask') ? 'note' : 'finding';
    if (stuck) tell(kind, `stuck: ${stuck}${jumped && ` (after opening ${jumped} directly)`}`);
    await takePictures();
    return !stuck;
  } catch (error) {
    // The game may restart itself.
    if (/context was destroyed|monkey is not defined|navigat/.test(String(error))) return false;
    throw error;
  }
}

async function run(): Promise<void> {
  await enter();
  for (const end = Date.now() + 1000 * Number(seconds); Date.now() < end; tell('alive'))
    if (!(await playStretch()) && Date.now() < end) await enter();
}

async function watch(): Promise<never> {
  while (Date.now() - journal.lastSign < SILENCE) await sleep(1000);
  throw new Error('the page hangs');
}

await Promise.race([run(), watch()]).catch((error: Error) => tell('finding', `the run broke off: ${error.message}`));
journal.print(
  layerFiles.map(nameOf).sort(),
  `${seconds} s, ${Math.round(gameTime / 60)} min of game time, seed ${seed}, ${lang}`,
);
await Promise.race([Promise.allSettled([browser.close(), server.close()]), sleep(4000)]);
process.exit(journal.findings.size ? 1 : 0);

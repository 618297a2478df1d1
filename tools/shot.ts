/**
 * Pictures of the client: `npm run shot -- lyBag --size 390x844 --lang en --open '{"id":3}'` writes shots/lyBag.png.
 * A name is that of a layer or any other prefab. Several names, and several sizes or languages with commas between them,
 * give a picture of each combination. `--wait 3` takes it after three seconds of game time, `--dense 1` with one pixel for
 * each point.
 */
import { mkdirSync } from 'node:fs';
import { parseArgs } from 'node:util';
import { openClientPage } from './lib/clientPage';
import type * as PlayOn from './lib/playOn';

const { values, positionals: names } = parseArgs({
  allowPositionals: true,
  options: {
    size: { type: 'string', default: '390x844' },
    lang: { type: 'string', default: 'zh' },
    open: { type: 'string', default: '' },
    account: { type: 'string', default: '' },
    wait: { type: 'string', default: '1.5' },
    dense: { type: 'string', default: '2' },
    out: { type: 'string' },
  },
});
const sizes = values.size.split(',');
const languages = values.lang.split(',');
if (!names.length || !sizes.every((size) => /^\d+x\d+$/.test(size))) {
  console.error(
    "Usage: npm run shot -- NAME … [--size 390x844,…] [--lang zh,en,zh-tw] [--open '{…}'] [--account NAME] [--wait SECONDS] [--dense 1|2] [--out NAME]",
  );
  process.exit(2);
}

const client = await openClientPage({ width: 390, height: 844 }, Number(values.dense));
const { page } = client;
let failed = false;
page.on('console', (message) => {
  if (message.type() !== 'error' && message.type() !== 'warning') return;
  console.log(`${message.type()}: ${message.text()}`);
  failed ||= message.type() === 'error';
});
page.on('pageerror', (error) => {
  console.log(`error: ${error.stack ?? error.message}`);
  failed = true;
});

async function shoot(name: string, size: string, lang: string): Promise<void> {
  const [width, height] = size.split('x').map(Number);
  await page.setViewportSize({ width: width!, height: height! });
  try {
    await page.goto(
      `${client.url}?${new URLSearchParams({ prefab: name, lang, open: values.open, account: values.account })}`,
    );
    // The page says so when it shows what was asked for.
    await page.waitForFunction(() => document.documentElement.dataset.shown, undefined, { timeout: 60_000 });
    const playOn = { module: '/tools/lib/playOn.ts', seconds: Number(values.wait) };
    await page.evaluate(
      async ({ module, seconds }) => ((await import(module)) as typeof PlayOn).playOn(seconds),
      playOn,
    );
  } catch (error) {
    console.log(`error: ${String(error)}`);
    failed = true;
  }
  const parts = [values.out ?? name.replace(/[^\w-]+/g, '-'), sizes.length > 1 && size, languages.length > 1 && lang];
  const file = `shots/${parts.filter(Boolean).join('-')}.png`;
  await page.screenshot({ path: file });
  console.log(file);
}

mkdirSync('shots', { recursive: true });
for (const name of names) for (const size of sizes) for (const lang of languages) await shoot(name, size, lang);
await client.close();
process.exit(failed ? 1 : 0);

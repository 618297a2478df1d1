/** Makes the README's picture: five screens side by side. It keeps the old picture if anything goes wrong. */
import { mkdirSync } from 'node:fs';
import { dirname } from 'node:path';
import sharp from 'sharp';
import { steadyClock } from './lib/steadyClock';
import { random } from './monkey/dice';
import { Studio } from './shot/studio';
import { parseSubject } from './shot/subject';

const FILE = 'docs/screens.webp';
const SCREEN = { width: 360, height: 780 };
/** Screens are drawn at twice their size and scaled down, which smooths their edges. */
const DENSITY = 2;
const GAP = 12;
const CORNER = 20;
/** Game seconds for the main screen's pop-ups and notices to come and go. */
const SETTLE = 15;

async function shoot(studio: Studio): Promise<Buffer[]> {
  /** Takes a subject in the notation of `npm run shot`. */
  async function open(subject: string): Promise<void> {
    studio.current = subject;
    await studio.inPage('seedLuck', 1);
    await studio.inPage('open', parseSubject(subject), '');
  }

  await studio.logIn('rich', 'en');
  await studio.inPage('rename', 'Yunhe');
  await open('scmain');
  await studio.inPage('dismissPopUps', SETTLE);
  const screens = [await studio.capture()];

  // The map is pictured alone, with fewer buttons than it has as a tab.
  // The example battle has a fixed seed. At 8.2 seconds its first big skill is on the way to all six enemies.
  for (const subject of ['lyWJMain+3s', 'lyFight+8.2s', 'lyDFRecruitLiHui+3s', 'lyLPMain+3s']) {
    await open(subject);
    screens.push(await studio.capture());
  }
  return screens;
}

/** Puts the screens in a row, with rounded corners, on a transparent ground that suits light and dark pages. */
async function writeRow(screens: Buffer[]): Promise<number> {
  const { width, height } = SCREEN;
  const outline = Buffer.from(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">` +
      `<rect width="${width}" height="${height}" rx="${CORNER}"/></svg>`,
  );
  const parts = await Promise.all(
    screens.map(async (png, index) => ({
      input: await sharp(png)
        .resize(width, height)
        .composite([{ input: outline, blend: 'dest-in' }])
        .toBuffer(),
      left: index * (width + GAP),
      top: 0,
    })),
  );
  mkdirSync(dirname(FILE), { recursive: true });
  const { size } = await sharp({
    create: { width: screens.length * (width + GAP) - GAP, height, channels: 4, background: '#0000' },
  })
    .composite(parts)
    .webp({ quality: 72, effort: 6, smartSubsample: true })
    .toFile(FILE);
  return size;
}

// The realm runs in this process, so this seeds its luck.
Math.random = random;
const studio = await Studio.open(SCREEN, DENSITY, { now: steadyClock() });
const screens = await shoot(studio).finally(() => studio.close());
if (studio.failed) process.exit(1);
console.log(`${FILE}: ${Math.round((await writeRow(screens)) / 1000)} kB`);
process.exit(0);

/** Pictures of the client, written to shots/. See `USAGE`. */
import { mkdirSync } from 'node:fs';
import { parseArgs } from 'node:util';
import { type Picture, writePicture, writeSheet } from './shot/sheet';
import { Studio } from './shot/studio';
import { parseSubject } from './shot/subject';

const USAGE = `Usage: npm run shot -- SUBJECT … [options]

A subject is a layer, "scmain" or any other prefab, followed by steps:
  lyBag@1             its tab 1, counted from 0
  lyBag+pfItem:2+Use  taps by node name or text; ":2" takes the third, "grid/pfItem" looks below "grid"
  scmain+360,700+2s   a tap in design units from the top left corner; two seconds pass
Subjects share one login for each language, so what a tap changes stays. Several pictures go on sheets of eight.

  --out NAME          writes shots/NAME.png, NAME-2.png, …; by default named after the first subject
  --lang zh,en,zh-tw  default zh
  --size 390x844,…    window sizes
  --tabs              a picture of every tab
  --frames 8          a series over game time, --every 0.25 seconds apart
  --wait 1.5          game seconds until the (first) picture; 0 for a series
  --account new       a new character; default "rich", which has everything
  --level 60          sets the rich character's level
  --open '{"id":3}'   the layer's parameters, in place of its example
  --per 4             pictures on a sheet; fewer are easier to read
  --day 8 --at 20:00  moves the realm's clock forward: to a day of the new server, to a time or to YYYY-MM-DDT20:00
  --during sxsl       moves it to an activity's next turn, by its name in content/activities/timetable.ts
  --single            a file for each picture
  --dense 2           pixels for each point; default 2, on sheets 1`;

const COLUMNS = 4;

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    out: { type: 'string' },
    lang: { type: 'string', default: 'zh' },
    size: { type: 'string', default: '390x844' },
    tabs: { type: 'boolean', default: false },
    frames: { type: 'string', default: '1' },
    every: { type: 'string', default: '0.25' },
    wait: { type: 'string' },
    account: { type: 'string', default: 'rich' },
    level: { type: 'string' },
    open: { type: 'string', default: '' },
    per: { type: 'string', default: '8' },
    day: { type: 'string' },
    at: { type: 'string' },
    during: { type: 'string' },
    single: { type: 'boolean', default: false },
    dense: { type: 'string' },
    help: { type: 'boolean', default: false },
  },
});
const sizes = values.size.split(',');
const languages = values.lang.split(',');
const frames = Number(values.frames);
if (values.help || !positionals.length || !(frames >= 1) || !sizes.every((size) => /^\d+x\d+$/.test(size))) {
  console.error(USAGE);
  process.exit(2);
}
const perSheet = Number(values.per) || 8;
const wait = Number(values.wait ?? (frames > 1 ? 0 : 1.5));
const isSheet = !values.single && (values.tabs || positionals.length * sizes.length * languages.length * frames > 1);

const studio = await Studio.open(viewportOf(sizes[0]!), Number(values.dense ?? (isSheet ? 1 : 2)), {
  startAt: { day: values.day, at: values.at, during: values.during, sid: values.account === 'new' ? 201 : 101 },
});

function viewportOf(size: string): { width: number; height: number } {
  const [width, height] = size.split('x').map(Number);
  return { width: width!, height: height! };
}

async function shoot(subject: string, variant: string): Promise<Picture[]> {
  const pictures: Picture[] = [];
  const current = (studio.current = [subject, variant].join(' ').trim());
  const capture = async (caption: string) => pictures.push({ caption, png: await studio.capture() });
  try {
    await studio.inPage('open', parseSubject(subject), values.open);
    for (let frame = 0; frame < frames; frame++) {
      await studio.inPage('play', frame ? Number(values.every) : wait);
      await capture(frames > 1 ? `${current} ${+(wait + frame * Number(values.every)).toFixed(2)}s` : current);
    }
  } catch (error) {
    studio.report('error', (error as Error).message.replace(/^page.evaluate: (Error: )?/, '').split('\n')[0]!);
    await capture(`${current} FAILED`).catch(() => {});
  }
  return pictures;
}

async function shootTabs(subject: string, variant: string): Promise<Picture[][]> {
  const series = [await shoot(subject, variant)];
  const others = values.tabs ? await studio.inPage('otherTabs') : [];
  for (const tab of others) series.push(await shoot(`${subject}@${tab}`, variant));
  return series;
}

/** By subject and tab, so that the languages and sizes of one screen lie side by side. */
const taken: Picture[][][] = positionals.map(() => []);
try {
  for (const [index, lang] of languages.entries()) {
    // Each language has an account of its own, so that all begin in the same state.
    await studio.logIn(values.account + (index ? index + 1 : ''), lang);
    if (values.level) await studio.inPage('setLevel', values.level);
    for (const size of sizes) {
      await studio.page.setViewportSize(viewportOf(size));
      if (sizes.length > 1) await studio.inPage('resized');
      const variant = [sizes.length > 1 && size, languages.length > 1 && lang].filter(Boolean).join(' ');
      for (const [at, subject] of positionals.entries()) {
        (await shootTabs(subject, variant)).forEach((series, tab) => (taken[at]![tab] ??= []).push(...series));
      }
    }
  }
} catch (error) {
  studio.report('error', `The client does not start: ${(error as Error).message}`);
}
await studio.close();

const pictures = taken.flat(2);
const fileName = (text: string) => text.replace(/[^\w.-]+/g, '-');
mkdirSync('shots', { recursive: true });
if (isSheet) {
  for (let sheet = 0; sheet * perSheet < pictures.length; sheet++) {
    const file = `shots/${fileName(values.out ?? positionals[0]!)}${sheet ? `-${sheet + 1}` : ''}.png`;
    await writeSheet(pictures.slice(sheet * perSheet, (sheet + 1) * perSheet), COLUMNS, file);
    console.log(file);
  }
} else {
  for (const picture of pictures) {
    const name = values.out && pictures.length === 1 ? values.out : [values.out, picture.caption].join(' ').trim();
    await writePicture(picture, `shots/${fileName(name)}.png`);
    console.log(`shots/${fileName(name)}.png`);
  }
}
process.exit(studio.failed ? 1 : 0);

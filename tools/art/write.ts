/** Draws what the sources declare and writes it, with the index, into a folder. Run by `buildArt` in a process of its own. */
import { existsSync, readFileSync } from 'node:fs';
import { readdir, readFile, rm, stat, utimes } from 'node:fs/promises';
import { join } from 'node:path';
import type { AssetEntry, AssetIndex, AssetKind, AtlasFile } from '@/engine/assets/format';
import type { AliasSource, AtlasSource, PictureSource, SoundSource, Source } from '#content/art/source';
import { writeAtomically } from '../lib/files';
import { hash } from '../lib/hash';
import { mapLimited } from '../lib/mapLimited';
import { drawAtlas, frameBitmap } from './atlas';
import { decode, encodePng, type Bitmap } from './bitmap';
import { rasterise, svgDocument } from './draw';
import { encodeMp3 } from './mp3';
import { encodeWave } from './wave';

/** Increment this when the build's own drawing changes, to invalidate the cache. */
const version = 7;
const keepUnused = 30 * 60_000;
/** From so many seconds on, a sound is compressed. Shorter ones gain little, and must not start late. */
const LONG_SOUND = 1;
/** An atlas needs up to 80 MB while it is drawn. All of them at once would need several gigabytes. */
const DRAWN_AT_ONCE = 12;

type DrawnSource = Exclude<Source, AliasSource>;

/** The last build's output for each source. */
interface Memory {
  version: number;
  made: Record<string, Made>;
}

interface Made {
  /** The digest of everything that the output depends on. */
  digest: string;
  entry: AssetEntry;
  /** All files written, relative to the folder. */
  files: string[];
  /** The digest of each frame of an atlas; the next build copies unchanged frames instead of drawing them. */
  frames?: Record<string, string>;
}

export interface Folders {
  /** The folder of the assets served to the client. */
  assets: string;
  /** The folder of the build cache. */
  memory: string;
}

export interface Outcome {
  made: string[];
  kept: number;
  problems: string[];
}

/** `soundDigest` stands for the code that synthesises and compresses the sounds. */
export async function writeAssets(sources: Source[], folders: Folders, soundDigest: string): Promise<Outcome> {
  const memoryFile = join(folders.memory, 'memory.json');
  const before = readMemory(memoryFile).made;
  const outcome: Outcome = { made: [], kept: 0, problems: [] };
  const aliases = sources.filter((source) => source.kind === 'alias');
  const drawn = mergeAtlases(
    sources.filter((source) => source.kind !== 'alias'),
    outcome.problems,
  );
  const update = async ([key, source]: [string, DrawnSource]): Promise<[string, Made | undefined]> => {
    const digest = digestOf(source, soundDigest);
    const known = before[key];
    if (known?.digest === digest && known.files.every((file) => existsSync(join(folders.assets, file)))) {
      outcome.kept++;
      return [key, known];
    }
    outcome.made.push(source.path);
    try {
      return [key, { digest, ...(await make(source, folders, known)) }];
    } catch (error) {
      outcome.problems.push(`${source.path} cannot be drawn: ${String(error)}`);
      return [key, known];
    }
  };
  const entries = await mapLimited([...drawn], DRAWN_AT_ONCE, update);
  const made = Object.fromEntries(entries.filter((entry): entry is [string, Made] => !!entry[1]));
  writeAtomically(join(folders.assets, 'index.json'), JSON.stringify(indexOf(made, aliases, outcome.problems)));
  writeAtomically(memoryFile, JSON.stringify({ version, made } satisfies Memory));
  await removeUnused(folders.assets, filesOf(made), filesOf(before));
  return outcome;
}

async function make(source: DrawnSource, folders: Folders, before?: Made): Promise<Omit<Made, 'digest'>> {
  switch (source.kind) {
    case 'atlas':
      return makeAtlas(source, folders, before);
    case 'picture':
      return makePicture(source, folders.assets);
    case 'audio':
      return makeSound(source, folders.assets);
    default:
      return makeSingle(source, folders.assets, 'json', Buffer.from(JSON.stringify(source.value)));
  }
}

async function makeAtlas(source: AtlasSource, folders: Folders, before?: Made): Promise<Omit<Made, 'digest'>> {
  const frames = Object.fromEntries(
    Object.entries(source.frames).map(([name, drawing]) => [name, hash(JSON.stringify([source.scale, drawing]))]),
  );
  const unchanged = Object.keys(frames).filter((name) => before?.frames?.[name] === frames[name]);
  const known = unchanged.length ? await readFrames(folders, before!, unchanged) : new Map<string, Bitmap>();
  const atlas = await drawAtlas(source, (name) => known.get(name));
  const images = await Promise.all(
    atlas.pages.map(async (page) => writeNamed(folders.assets, source.path, 'png', await encodePng(page))),
  );
  const file: AtlasFile = { images, ...atlas.file };
  const json = writeNamed(folders.assets, source.path, 'json', Buffer.from(JSON.stringify(file)));
  return { entry: entryOf(source, json), files: [json, ...images], frames };
}

async function makePicture(source: PictureSource, folder: string) {
  const made = makeSingle(source, folder, 'png', await encodePng(await rasterise(source.drawing, source.scale)));
  if (source.scale !== 1) made.entry.scale = source.scale;
  return made;
}

async function makeSound(source: SoundSource, folder: string) {
  const { loops, rate } = source;
  const samples = source.synthesise();
  const seconds = samples.length / rate;
  if (!loops && seconds < LONG_SOUND) return makeSingle(source, folder, 'wav', encodeWave(samples, rate));
  const made = makeSingle(source, folder, 'mp3', await encodeMp3(samples, rate, loops));
  made.entry.seconds = seconds;
  return made;
}

function makeSingle(source: DrawnSource, folder: string, extension: string, data: Buffer) {
  const file = writeNamed(folder, source.path, extension, data);
  return { entry: entryOf(source, file), files: [file] };
}

async function readFrames(folders: Folders, before: Made, names: string[]): Promise<Map<string, Bitmap>> {
  const known = new Map<string, Bitmap>();
  try {
    const atlas = JSON.parse(await readFile(join(folders.assets, before.entry.file), 'utf8')) as AtlasFile;
    const pages = await Promise.all(atlas.images.map((page) => decode(join(folders.assets, page))));
    for (const name of names) known.set(name, frameBitmap(pages, atlas.frames[name]));
  } catch {
    // The previous build is missing or corrupt, so redraw everything.
    known.clear();
  }
  return known;
}

/**
 * Groups the sources by kind and path, merging an atlas's sources from several files. On a duplicate name, the first
 * wins.
 */
function mergeAtlases(sources: DrawnSource[], problems: string[]): Map<string, DrawnSource> {
  const merged = new Map<string, DrawnSource>();
  for (const source of sources) {
    const key = `${source.kind} ${source.path}`;
    const first = merged.get(key);
    if (!first) merged.set(key, source.kind === 'atlas' ? { ...source, frames: { ...source.frames } } : source);
    else if (first.kind !== 'atlas' || source.kind !== 'atlas') problems.push(`${key} is declared twice`);
    else addFrames(first, source, problems);
  }
  return merged;
}

function addFrames(to: AtlasSource, from: AtlasSource, problems: string[]) {
  if (to.scale !== from.scale) problems.push(`${to.path} is declared with two scales`);
  for (const [name, drawing] of Object.entries(from.frames)) {
    if (to.frames[name]) problems.push(`${to.path} has two frames "${name}"`);
    else to.frames[name] = drawing;
  }
}

function digestOf(source: DrawnSource, soundDigest: string): string {
  switch (source.kind) {
    case 'audio':
      return soundDigest;
    case 'picture':
      return hash(`${source.scale} ${svgDocument(source.drawing)}`);
    default:
      return hash(JSON.stringify(source));
  }
}

function indexOf(made: Memory['made'], aliases: AliasSource[], problems: string[]): AssetIndex {
  const main: Record<string, AssetEntry[]> = {};
  for (const [key, { entry }] of Object.entries(made)) (main[key.slice(key.indexOf(' ') + 1)] ??= []).push(entry);
  for (const { path, of } of aliases) {
    if (main[of] && !main[path]) main[path] = main[of];
    else problems.push(`${path} cannot be another path to ${of}`);
  }
  return { bundles: { main } };
}

function entryOf({ kind, path }: { kind: AssetKind; path: string }, file: string): AssetEntry {
  return { kind, uuid: hash(`${kind} ${path}`), file };
}

function readMemory(file: string): Memory {
  try {
    const memory = JSON.parse(readFileSync(file, 'utf8')) as Memory;
    if (memory.version === version) return memory;
  } catch {
    // There is no previous build.
  }
  return { version, made: {} };
}

function writeNamed(folder: string, path: string, extension: string, data: Buffer): string {
  const file = `${path}.${hash(data).slice(0, 10)}.${extension}`;
  writeAtomically(join(folder, file), data);
  return file;
}

const filesOf = (made: Memory['made']) => new Set(Object.values(made).flatMap(({ files }) => files));

/** A replaced file stays for a while, counted from its replacement, since an open page may still ask for it. */
async function removeUnused(folder: string, used: Set<string>, usedBefore: Set<string>) {
  for (const file of await readdir(folder, { recursive: true })) {
    const path = file.replaceAll('\\', '/');
    if (used.has(path) || !path.includes('/')) continue;
    if (usedBefore.has(path)) await utimes(join(folder, file), new Date(), new Date());
    const info = await stat(join(folder, file)).catch(() => undefined);
    if (info?.isFile() && Date.now() - info.mtimeMs > keepUnused) await rm(join(folder, file), { force: true });
  }
}

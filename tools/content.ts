import { spawn } from 'node:child_process';
import { readdirSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';

const root = fileURLToPath(new URL('..', import.meta.url));
const folder = join(root, '.cache/content');

/** What the client is given besides art. */
export interface Content {
  /** The configuration archive's MD5, which is the last part of its address. */
  digest: string;
  /** The archive's file. */
  archive: string;
  /** The file with the text tables of all languages. */
  texts: string;
  /** Rows and texts that are wrong, each with its file; they are left out or kept as they stand. */
  problems: string[];
}

/** What the build leaves beside its files, to tell when they are out of date. */
export interface BuildRecord {
  digest: string;
  problems: string[];
  sources: string[];
  /** Every file that the tables came from, with its size and time of change. */
  inputs: Record<string, string>;
}

/** Tables, texts and the check of both, as the files under content/ stand now. Costs little when nothing has changed. */
export async function buildContent(): Promise<Content> {
  let record = readRecord();
  if (!record || !isCurrent(record)) {
    // A script among the content modules, if it wanted the tables at load, would otherwise start builds without end.
    if (process.env.CONTENT_BUILD) throw new Error('the tables are being built and cannot be read yet');
    await runBuild();
    record = readRecord()!;
  }
  const { digest, problems } = record;
  return { digest, problems, archive: join(folder, digest), texts: join(folder, 'texts.json') };
}

/** The modules that hold tables and texts; art has a build of its own. */
export function contentSources(): string[] {
  const files = readdirSync(join(root, 'content'), { recursive: true, encoding: 'utf8' });
  return files.filter((file) => /^(?!art\/).+\/.+(?<!\.art|\.test)\.ts$/.test(file.replaceAll('\\', '/'))).sort();
}

export function stampOf(file: string): string {
  const { size, mtimeMs } = statSync(file, { throwIfNoEntry: false }) ?? { size: 0, mtimeMs: 0 };
  return `${size} ${mtimeMs}`;
}

function readRecord(): BuildRecord | undefined {
  try {
    return JSON.parse(readFileSync(join(folder, 'build.json'), 'utf8')) as BuildRecord;
  } catch {
    return undefined;
  }
}

const isCurrent = ({ inputs, sources }: BuildRecord) =>
  Object.entries(inputs).every(([file, stamp]) => stampOf(file) === stamp) &&
  sources.join() === contentSources().join();

/** In a process of its own, so that a long-running server always sees the modules as they are. */
function runBuild(): Promise<void> {
  const child = spawn(process.execPath, ['--import', 'tsx', join(root, 'tools/contentMain.ts'), folder], {
    cwd: root,
    stdio: 'inherit',
    env: { ...process.env, NODE_OPTIONS: '', CONTENT_BUILD: '1' },
  });
  return new Promise((resolve, reject) => {
    child.once('error', reject);
    child.once('exit', (status) => (status === 0 ? resolve() : reject(new Error('The content build failed'))));
  });
}

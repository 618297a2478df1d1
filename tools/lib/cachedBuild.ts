import { spawn } from 'node:child_process';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { readJson, stampOf } from './files';
import { lock } from './lock';

export const root = fileURLToPath(new URL('../..', import.meta.url));

/** The contents of "build.json", which tell whether a build's output is stale. */
export interface BuildRecord {
  startedAt: number;
  /** The modules that the build looked for, relative to content/. */
  sources: string[];
  /** Every file that the build loaded, relative to the project's folder, with its stamp. */
  inputs: Record<string, string>;
  /** A source imports a file that doesn't exist yet. That file is not among the inputs, so the build is repeated soon. */
  isIncomplete: boolean;
  /** The errors, each with its file. The build continues without those parts. */
  problems: string[];
  /** The sources that didn't load. */
  leftOut: string[];
}

export interface Build<R extends BuildRecord> {
  /** Holds the record and the lock. */
  folder: string;
  /** The script that builds and writes the record, with its arguments. */
  command: string[];
  sources(): string[];
  /** Compares inputs that are not files. */
  isCurrent?(record: R): boolean;
}

const RETRY_INCOMPLETE_AFTER = 10_000;
/** The problems of each folder's latest build. Each is printed once, and again if it was solved and comes back. */
const printed = new Map<string, readonly string[]>();

/**
 * Runs a build if its inputs have changed, one process at a time, and returns its record. A test run sets
 * `BUILDS_VALID_SINCE` to its start, so that it builds at most once however many files are saved meanwhile.
 */
export async function cachedBuild<R extends BuildRecord>(build: Build<R>): Promise<R> {
  const record = await update(build);
  const { problems } = record;
  const lines = problems.length > 6 ? [...problems.slice(0, 5), `and ${problems.length - 5} more problems`] : problems;
  const known = printed.get(build.folder) ?? [];
  printed.set(build.folder, lines);
  // Not through the console: tests that fail on warnings must not fail for another system's content.
  for (const line of lines) if (!known.includes(line)) process.stderr.write(`${line}\n`);
  return record;
}

async function update<R extends BuildRecord>(build: Build<R>): Promise<R> {
  const since = Number(process.env.BUILDS_VALID_SINCE) || Date.now();
  const read = () => readJson<R>(join(build.folder, 'build.json'));
  // A build from the future was made while the clock was wrong.
  const isNew = ({ startedAt }: R) => startedAt > since && startedAt <= Date.now();
  const readValid = () => {
    const record = read();
    return record?.startedAt && (isNew(record) || isCurrent(record, build)) ? record : undefined;
  };
  const valid = readValid();
  if (valid) return valid;
  // A module that requested the result while loading would deadlock on its own build.
  if (process.env.INSIDE_BUILD) throw new Error('A module that a build loads cannot start a build');

  const release = await lock(join(build.folder, 'build'));
  try {
    const builtMeanwhile = readValid();
    if (builtMeanwhile) return builtMeanwhile;
    const failure = await runScript(build.command);
    const record = read();
    if (!record) throw new Error(failure);
    return failure ? { ...record, problems: [`${failure}; its last output is used`, ...record.problems] } : record;
  } finally {
    release();
  }
}

function isCurrent<R extends BuildRecord>(record: R, build: Build<R>): boolean {
  if (record.isIncomplete && Date.now() - record.startedAt > RETRY_INCOMPLETE_AFTER) return false;
  return (
    Object.entries(record.inputs).every(([file, stamp]) => stampOf(join(root, file)) === stamp) &&
    record.sources.join() === build.sources().join() &&
    (build.isCurrent?.(record) ?? true)
  );
}

/** Uses a new process, so that a long-running server always sees the current modules. Returns why it failed. */
function runScript([script, ...args]: string[]): Promise<string | undefined> {
  const child = spawn(process.execPath, ['--import', 'tsx', join(root, script!), ...args], {
    cwd: root,
    stdio: 'inherit',
    env: { ...process.env, NODE_OPTIONS: '', INSIDE_BUILD: '1' },
  });
  return new Promise((resolve, reject) => {
    child.once('error', reject);
    child.once('exit', (status) => resolve(status === 0 ? undefined : `${script} ${status ? 'failed' : 'crashed'}`));
  });
}

import { mkdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';

export interface LockOptions {
  /** How many may hold the lock at the same time. */
  slots?: number;
  /** Called once, if the lock is not free at once. */
  onWait?: () => void;
}

const held = new Set<string>();
const releaseAll = () => held.forEach((file) => rmSync(file, { force: true }));

/**
 * Waits for a lock that is shared between processes and returns the function that releases it. Each slot is a file with
 * its holder's process id, so the lock of a killed process is taken over.
 */
export async function lock(path: string, { slots = 1, onWait }: LockOptions = {}): Promise<() => void> {
  mkdirSync(dirname(path), { recursive: true });
  const files = Array.from({ length: slots }, (_, slot) => `${path}.${slot}.lock`);
  for (let tries = 0; ; tries++) {
    const file = files.find(take);
    if (file) return () => release(file);
    if (!tries) onWait?.();
    await sleep(50 + Math.random() * 100);
  }
}

function take(file: string): boolean {
  if (isAbandoned(file)) rmSync(file, { force: true });
  try {
    writeFileSync(file, String(process.pid), { flag: 'wx' });
  } catch (error) {
    if (codeOf(error) === 'EEXIST') return false;
    throw error;
  }
  // Listened to only meanwhile, because each reload of the realm loads this module once more.
  if (!held.size) process.once('exit', releaseAll);
  held.add(file);
  return true;
}

function release(file: string): void {
  if (held.delete(file)) rmSync(file, { force: true });
  if (!held.size) process.off('exit', releaseAll);
}

function isAbandoned(file: string): boolean {
  try {
    const pid = Number(readFileSync(file, 'utf8'));
    // The file is empty for a moment while its holder creates it.
    if (!pid) return Date.now() - statSync(file).mtimeMs > 5000;
    process.kill(pid, 0);
    return false;
  } catch (error) {
    return codeOf(error) === 'ESRCH';
  }
}

const codeOf = (error: unknown) => (error as NodeJS.ErrnoException).code;

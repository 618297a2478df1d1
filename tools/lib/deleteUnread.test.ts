import { mkdirSync, mkdtempSync, rmSync, utimesSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, it, onTestFinished } from 'vitest';
import { deleteUnread } from './deleteUnread';
import { filesBelow } from './files';

it('deletes what was neither written nor read for a week, if it can be made again', () => {
  const folder = mkdtempSync(join(tmpdir(), 'cache-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const daysAgo = (days: number) => new Date(Date.now() - days * 24 * 3_600_000);
  const write = (name: string, written: Date, read: Date) => {
    writeFileSync(join(folder, name), '');
    utimesSync(join(folder, name), read, written);
  };
  mkdirSync(join(folder, 'atlas'));
  write('atlas/old.0123456789.webp', daysAgo(9), daysAgo(8));
  write('atlas/read.0123456789.webp', daysAgo(9), daysAgo(1));
  write('atlas/new.0123456789.webp', daysAgo(1), daysAgo(8));
  write('settings.json', daysAgo(9), daysAgo(8));

  deleteUnread(folder);
  deleteUnread(join(folder, 'missing'));
  expect(filesBelow(folder).sort()).toEqual([
    'atlas/new.0123456789.webp',
    'atlas/read.0123456789.webp',
    'settings.json',
  ]);
});

import { mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import { root } from '../lib/cachedBuild';
import { addDigests } from './digests';

/** A build with these texts: what the page says of its files, and their names. */
function build(texts: string) {
  const folder = mkdtempSync(join(tmpdir(), 'velmora-digests-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  for (const part of ['assets', 'data']) mkdirSync(join(folder, part));
  writeFileSync(join(folder, 'index.html'), readFileSync(join(root, 'index.html')));
  writeFileSync(join(folder, 'assets/index.json'), '{}');
  writeFileSync(join(folder, 'data/texts.json'), texts);
  addDigests(folder);
  const page = readFileSync(join(folder, 'index.html'), 'utf8');
  const addressOf = (id: string) => new RegExp(`<link id="${id}"[^>]* href="([^"]+)"`).exec(page)![1]!;
  const addresses = [addressOf('assets/index.json'), addressOf('data/texts.json')];
  const files = ['assets', 'data'].flatMap((part) => readdirSync(join(folder, part)).map((file) => `${part}/${file}`));
  return { addresses, files };
}

test('a file that has changed has another name, and the page links to it', () => {
  const [earlier, later] = [build('earlier'), build('later')];
  expect(earlier.addresses).toEqual(earlier.files);
  expect(later.addresses).toEqual(later.files);
  expect(later.files[0]).toBe(earlier.files[0]);
  expect(later.files[1]).not.toBe(earlier.files[1]);
});

import { expect, it } from 'vitest';
import { type Sources, withLastGood } from './lastGood';

/** A file's text names the file that it needs, if any. */
function compile(sources: Sources): void {
  for (const text of Object.values(sources)) {
    const needed = /needs (\w+)/.exec(text)?.[1];
    if (needed && !(needed in sources)) throw new Error(`no ${needed}`);
  }
}

it.each<[string, Sources, Sources, string[]]>([
  ['a broken file keeps its last text', { a: 'needs x', b: 'new' }, { a: 'old', b: 'new' }, ['a: no x']],
  ['a broken new file is left out', { a: 'old', b: 'old', c: 'needs x' }, { a: 'old', b: 'old' }, ['c: no x']],
  [
    'a change may need a later file',
    { a: 'needs c', b: 'needs x', c: '' },
    { a: 'needs c', b: 'old', c: '' },
    ['b: no x'],
  ],
  ['a deleted file goes', { a: 'needs x' }, { a: 'old' }, ['a: no x']],
])('%s', (_name, current, sources, problems) => {
  expect(withLastGood(current, { a: 'old', b: 'old' }, compile)).toEqual({ sources, problems });
});

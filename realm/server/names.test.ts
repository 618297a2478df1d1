import { afterAll, expect, test } from 'vitest';
import { EStatusCode } from '@/core/constants/statusCode';
import { flawOfName } from './names';
import { openTestRealm } from './testing';

const { stop } = await openTestRealm();
afterAll(stop);

const { NAME_NOT_ALLOWED, NAME_TAKEN } = EStatusCode;
const flawOf = (name: string) => flawOfName(name, { longest: 6, others: ['Bo', 'José'], taken: NAME_TAKEN });

test.each([
  ['invisible names', NAME_NOT_ALLOWED, ['', '\u3164', '\u2800', '\u0301', '\ufe0f', '\u200d']],
  ['hidden characters', NAME_NOT_ALLOWED, ['Bo\u200b', 'Bo\u3164', 'Bo\u034f', '\u202eoB', 'B\no']],
  ['forbidden words', NAME_NOT_ALLOWED, ['管理员', 'Shit!', 'sh\u200dit']],
  ['names that look like another', NAME_TAKEN, ['Bo', 'Ｂｏ', 'Bo\ufe0f', 'B\u200do', 'Jose\u0301', 'Ｙunfei']],
  [
    'other names',
    undefined,
    ['bo', '__Bo__', '<b>%s', '云飞扬', '❤️Bo', 'B o', 'Nguyễn', 'مريم', '🧙\u200d♂️Bo', 'مه\u200cسا'],
  ],
])('%s', (_kind, flaw, names) => {
  for (const name of names) expect([name, flawOf(name)]).toEqual([name, flaw]);
});

import { describe, expect, it } from 'vitest';
import { EXlsName } from '@/config/xlsName';
import { addTo, t, table, texts } from '#content/table';
import { type ContentModule, mergeContent } from './contentMerge';

/** These tables have no declared row type, so any cells are allowed. */
const TEXTS = 'testTexts' as typeof EXlsName.RESOURCE;
const SHOP = 'testShop' as typeof EXlsName.RESOURCE;

const module = (file: string, ...exports: object[]): ContentModule => ({ file, exports: { ...exports } });
const merge = (...modules: ContentModule[]) => mergeContent(modules, (text) => text.replace('宝', '寶'));

describe('merging content', () => {
  it('adds cells to the rows of a later module, and reports a row that does not exist', () => {
    const { tables, problems } = merge(
      module('a.ts', addTo(SHOP, [{ id: 1, link: [2, 3], level: 5 }, { id: 9 }])),
      module('b.ts', table(SHOP, [{ id: 1, link: [1, 2] }])),
    );
    expect(tables.testShop).toEqual({ 1: { id: 1, link: [1, 2, 3], level: 5 } });
    expect(problems).toEqual(['a.ts: there is no testShop 9 to add to']);
  });

  it('looks up the links that are named by a layer or one of its tabs', () => {
    const { tables, problems } = merge(
      module('a.ts', table(SHOP, [{ id: 1, link: ['lyBag', 'lyRWMain:1', 7], depend: 'lyMail' }])),
      module('b.ts', table(EXlsName.GLOBAL_LAYER, [{ id: 'lyBag', linkId: 5 }, { id: 'lyRWMain', linkIds: [2, 3] }])), // prettier-ignore
    );
    expect(tables.testShop).toEqual({ 1: { id: 1, link: [5, 3, 7], depend: 0 } });
    expect(problems).toEqual(['a.ts: testShop 1: no link lyMail']);
  });

  it('puts the rows of several modules into one table, with other languages beside it', () => {
    const {
      tables,
      texts: found,
      problems,
    } = merge(
      module('a.ts', table(TEXTS, [{ id: 1, name: t('宝匣', 'Box'), lines: ['', t('开', 'Open')] }])),
      module(
        'b.ts',
        table(TEXTS, [{ id: 2, name: 'X' }]),
        texts({ OK: t('宝 %s', "It's <img src='%s'/>"), LIST: ['', t('一', 'one')] }),
      ),
    );
    expect(problems).toEqual([]);
    expect(tables).toEqual({
      testTexts: { 1: { id: 1, name: '宝匣', lines: ['', '开'] }, 2: { id: 2, name: 'X' } },
      'testTexts@en': { 1: { name: 'Box', lines: ['', 'Open'] } },
      'testTexts@zh-tw': { 1: { name: '寶匣' } },
    });
    expect(found).toEqual({
      zh: { OK: '宝 %s', LIST: ['', '一'] },
      'zh-tw': { OK: '寶 %s', LIST: ['', '一'] },
      en: { OK: "It’s <img src='%s'/>", LIST: ['', 'one'] },
    });
  });

  it('keeps the first row of a doubled id, names both and tells the next free number', () => {
    const { tables, problems } = merge(
      module('a.ts', table(TEXTS, [{ id: 7, name: t('剑', 'Sword') }, { id: 8 }, { id: 7, name: t('铃', 'Bell') }])),
      module('b.ts', table(TEXTS, [{ id: 9 }, { id: 8, price: 5 }])),
    );
    expect(tables.testTexts).toMatchObject({ 7: { name: '剑' }, 8: { id: 8 }, 9: { id: 9 } });
    expect(problems).toEqual([
      'a.ts: testTexts 7 (Bell) has the id of Sword in a.ts; the next free one is 10',
      'b.ts: testTexts 8 ({"price":5}) has the id of {} in a.ts; the next free one is 10',
    ]);
  });

  it('names the file and the row of everything that is wrong', () => {
    const { problems } = merge(
      module('a.ts', table(TEXTS, [{ id: 1, name: t('匣', '') }])),
      module('a.ts', table(TEXTS, [{ id: 2, name: t(...(['匣'] as unknown as [string, string])) }])),
      module('b.ts', texts({ KEY: t('%s 个', 'some') })),
      module(
        'c.ts',
        table(
          SHOP,
          [
            {
              id: 5,
              text: 1,
              price: [
                [1, 10],
                [9, 10],
              ],
            },
            { id: 6, text: 0 },
          ],
          { text: TEXTS, price: TEXTS },
        ),
      ),
    );
    expect(problems).toEqual([
      'a.ts: testTexts 1 name: no English text',
      'a.ts: testTexts 2 name: no English text',
      'b.ts: text KEY: the languages take different values',
      'c.ts: testShop 5: price 9 is not in testTexts',
    ]);
  });
});

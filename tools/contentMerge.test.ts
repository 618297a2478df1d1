import { describe, expect, it } from 'vitest';
import { EXlsName } from '@/config/xlsName';
import { t, table, texts } from '#content/table';
import { type ContentModule, mergeContent } from './contentMerge';

const module = (file: string, ...exports: object[]): ContentModule => ({ file, exports: { ...exports } });
const merge = (...modules: ContentModule[]) => mergeContent(modules, (text) => text.replace('宝', '寶'));

describe('merging content', () => {
  it('puts the rows of several modules into one table, with other languages beside it', () => {
    const { tables, texts: found, problems } = merge(
      module('a.ts', table(EXlsName.TXT_ITEM, [{ id: 1, name: t('宝匣', 'Box'), lines: ['', t('开', 'Open')] }])),
      module('b.ts', table(EXlsName.TXT_ITEM, [{ id: 2, name: 'X' }]), texts({ OK: t('宝 %s', 'Fine %s'), LIST: ['', t('一', 'one')] })),
    );
    expect(problems).toEqual([]);
    expect(tables).toEqual({
      txtItem: { 1: { id: 1, name: '宝匣', lines: ['', '开'] }, 2: { id: 2, name: 'X' } },
      'txtItem@en': { 1: { name: 'Box', lines: ['', 'Open'] } },
      'txtItem@zh-tw': { 1: { name: '寶匣' } },
    });
    expect(found).toEqual({
      zh: { OK: '宝 %s', LIST: ['', '一'] },
      'zh-tw': { OK: '寶 %s', LIST: ['', '一'] },
      en: { OK: 'Fine %s', LIST: ['', 'one'] },
    });
  });

  it('names the file and the row of everything that is wrong', () => {
    const { problems } = merge(
      module('a.ts', table(EXlsName.TXT_ITEM, [{ id: 1, name: t('匣', '') }])),
      module('b.ts', table(EXlsName.TXT_ITEM, [{ id: 1 }]), texts({ KEY: t('%s 个', 'some') })),
      module('c.ts', table(EXlsName.SHOP_ITEMS, [{ id: 5, text: 1, price: [[1, 10], [9, 10]] }, { id: 6, text: 0 }], { text: EXlsName.TXT_ITEM, price: EXlsName.TXT_ITEM })),
    );
    expect(problems).toEqual([
      'a.ts: txtItem 1 name: no English text',
      'b.ts: txtItem 1 is already in a.ts',
      'b.ts: text KEY: the languages take different values',
      'c.ts: shopItems 5: price 9 is not in txtItem',
    ]);
  });
});

import { expect, it } from 'vitest';
import '#content/testing';
import { gxls } from '@/config/gxls';
import { getItemsStr } from '@/config/lookups/itemsText';
import { EXlsName } from '@/config/xlsName';
import { parseXmlFormatStr } from './chatTexts';

const ITEM = '%|globalItem_txtItem&txtItem_name%|';

it.each([
  ['parameters in order', '%s got %*% from %s', ['Bo', '201_5', 'Li'], `Bo got ${getItemsStr('201_5')} from Li`],
  ['missing parameters', `a${ITEM}b%sc%*%`, [], 'abc'],
  ['markup in a name', '%s!', ["<on click='x'>"], '&lt;on click=&apos;x&apos;&gt;!'],
  ['markers in a name', '%s %s', ['%s%*%%|$', 'Li'], '%s%*%%|$ Li'],
  ['markup in place of goods', '%*%', ['<b>'], '&lt;b&gt;'],
  ['an unknown log id', 1, ['Bo'], ''],
])('fills a template: %s', (_case, template, params, text) => {
  expect(parseXmlFormatStr(params, template)).toBe(text);
});

it('links an item and colours it by its quality', () => {
  const item = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, 1101)!;
  Object.assign(item, { isLink: 1, quality: 2 });
  const { name } = gxls.getter.getByIdAndName(EXlsName.TXT_ITEM, 1101)!;
  expect(parseXmlFormatStr([1101], ITEM)).toBe(
    `<color=#0f7b34><on click='clickSeg' param='globalItem&1101'>${name}</on></c>`,
  );
});

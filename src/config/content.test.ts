import '#content/testing';
import { expect, it } from 'vitest';
import { EStatusCode } from '@/core/constants/statusCode';
import { gxls } from './gxls';
import { EXlsName } from './xlsName';

it('the built archive fills the store', () => {
  expect(gxls.getter.getByIdAndName(EXlsName.RC, EStatusCode.NOT_OPEN)?.txt).toBe('尚未开启');
});

it('every linked layer has a layer row, and a link to a tab is the link that the row lists for it', () => {
  const faults = Object.values(gxls.getter.getConfigByName(EXlsName.LINK_TABLE)!).flatMap(({ id, key, param }) => {
    const layer = gxls.getter.getByIdAndName(EXlsName.GLOBAL_LAYER, key);
    if (!layer) return key.startsWith('ly') ? `${key} has no row` : [];
    // The FuDi shops are one page, and their links name the shop.
    if (key === 'lyFDShop') return [];
    const tab = layer.linkIds?.indexOf(id) ?? -1;
    const { idx = 0 } = (param?.startsWith('{') ? JSON.parse(param) : { idx: tab }) as { idx?: number };
    return tab >= 0 && idx !== tab ? `link ${id} opens tab ${idx} of ${key}, not ${tab}` : [];
  });
  expect(faults).toEqual([]);
});

import '#content/testing';
import { expect, it } from 'vitest';
import { EStatusCode } from '@/core/constants/statusCode';
import { gxls } from './gxls';
import { EXlsName } from './xlsName';

it('the built archive fills the store', () => {
  expect(gxls.getter.getByIdAndName(EXlsName.RC, EStatusCode.NOT_OPEN)?.txt).toBe('尚未开启');
});

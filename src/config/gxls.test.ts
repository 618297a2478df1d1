import { beforeEach, describe, expect, it } from 'vitest';
import { deviceStorage } from '@/core/data/deviceStorage';
import { env } from '@/core/start/env';
import { registerAccessor, TableAccessor } from './accessor';
import { gxls } from './gxls';
import { EXlsName } from './xlsName';

interface ItemRow {
  id: number;
  icon: string;
}
declare module './tables' {
  interface GlobalParams {
    chatLvLimit: [chatType: number, level: number][];
  }
}
declare module './accessor' {
  interface Accessors extends Late {}
}

/** This class is registered after the accessor object is already in use. */
class Late extends TableAccessor {
  iconOf(id: number): unknown {
    return this.xlsMethod.getByIdAndName('testItem' as 'resource', id)?.icon;
  }
}

const items = (): Record<number, ItemRow> => ({ 7: { id: 7, icon: 'pill' }, 8: { id: 8, icon: 'jade' } });
const TEST_ITEM = 'testItem' as typeof EXlsName.RESOURCE;

const stored = deviceStorage();

function load(): void {
  gxls.reset();
  gxls.set('testItem', items());
  gxls.set(EXlsName.GLOBAL_PARA, { chatLvLimit: { id: 'chatLvLimit', content: [[1, 10]] } });
  gxls.init();
}

beforeEach(() => {
  stored.removeItem('XLS-DEBUG');
  for (const name of ['testItem', 't', '__proto__']) stored.removeItem(`localconf-${name}`);
});

describe('the configuration store', () => {
  it('refuses to start without a table', () => {
    gxls.reset();
    expect(() => gxls.init()).toThrow('xls init failed');
  });

  it('finds rows, tables and parameters, and returns undefined for missing ones', () => {
    load();
    const { getter } = gxls;
    expect(getter.getByIdAndName(TEST_ITEM, 7)?.icon).toBe('pill');
    expect(getter.getByIdAndName(TEST_ITEM, 9)).toBeUndefined();
    expect(getter.getByIdAndName(EXlsName.ROBOT, 1)).toBeUndefined();
    expect(getter.getByIdAndName(TEST_ITEM, 'constructor')).toBeUndefined();
    expect(getter.getGlobalParamById('chatLvLimit')?.[0]?.[1]).toBe(10);
  });

  it('gives a copy to a caller that wants to change the row', () => {
    load();
    gxls.getter.getByIdAndName(TEST_ITEM, 7, true)!.icon = 'changed';
    expect(gxls.getter.getByIdAndName(TEST_ITEM, 7)?.icon).toBe('pill');
  });

  it('applies the current language’s translations to the table', () => {
    env.gutil_code = 'en';
    gxls.reset();
    gxls.set('testItem', items());
    gxls.set('testItem@en', { 7: { icon: 'pill-en' } });
    gxls.set('testItem@zh-tw', { 7: { icon: 'pill-tw' } });
    gxls.init();
    env.gutil_code = 'zh';
    expect(gxls.getter.getConfigByName(TEST_ITEM)).toEqual({
      7: { id: 7, icon: 'pill-en' },
      8: { id: 8, icon: 'jade' },
    });
  });

  it('accepts an accessor class that is registered later, which also sees the override rows', () => {
    stored.setItem('XLS-DEBUG', 'TRUE');
    load();
    registerAccessor('Late', Late);
    expect(gxls.getter.iconOf(7)).toBe('pill');
    gxls.cache('testItem', { 7: { id: 7, icon: 'peach' } });
    expect(gxls.getter.iconOf(7)).toBe('peach');
  });

  it('refuses a second accessor class of one name, and an operation that another domain defines', () => {
    class Once extends TableAccessor {
      onlyOnce(): void {}
    }
    registerAccessor('First', Once);
    expect(() => registerAccessor('First', Once)).toThrow('"First" exists already');
    expect(() => registerAccessor('Second', Once)).toThrow('both define onlyOnce');
  });
});

describe('the override layer', () => {
  it('replaces rows while it is switched on, now and after a restart', () => {
    stored.setItem('XLS-DEBUG', 'TRUE');
    load();
    gxls.cache('testItem', { 7: { id: 7, icon: 'peach' }, 8: 0 });
    load();
    expect(gxls.getter.getByIdAndName(TEST_ITEM, 7)?.icon).toBe('peach');
    expect(gxls.getter.getByIdAndName(TEST_ITEM, 8)?.icon, 'an empty entry hides no row').toBe('jade');
    expect(gxls.getter.getConfigByName(TEST_ITEM)).toEqual({ 7: { id: 7, icon: 'peach' }, 8: 0 });
    expect(gxls.cachedNames()).toEqual(['testItem']);

    gxls.cache('testItem');
    expect(gxls.getter.getByIdAndName(TEST_ITEM, 7)?.icon).toBe('pill');
    expect(stored.getItem('localconf-testItem')).toBeNull();
  });

  it('is not read unless the switch holds exactly TRUE', () => {
    stored.setItem('XLS-DEBUG', 'true');
    load();
    gxls.cache('testItem', { 7: { id: 7, icon: 'peach' } });
    expect(gxls.getter.getByIdAndName(TEST_ITEM, 7)?.icon).toBe('pill');
  });

  it('merges lists by the id of their elements', () => {
    gxls.reset();
    gxls.cache('t', { 5: [{ id: 1, a: 2, deep: { x: 1 } }] });
    gxls.cache('t', { 5: [{ id: 1, a: 3, deep: { y: 2 } }, { id: 2 }, { id: '1' }] });
    gxls.cache('t', { 6: [201, 202] });
    expect(JSON.parse(stored.getItem('localconf-t')!)).toEqual({
      5: [{ id: 1, a: 3, deep: { x: 1, y: 2 } }, { id: 2 }, { id: '1' }],
      6: [201, 202],
    });
  });

  it('ignores keys that would pollute the prototype', () => {
    gxls.reset();
    gxls.cache(
      't',
      JSON.parse(
        '{"5":[{"id":1,"__proto__":{"evil":1},"constructor":{"prototype":{"evil":1}}}],"__proto__":{"evil":1}}',
      ) as object,
    );
    gxls.cache('__proto__', { evil: { evil: 1 } });
    expect(({} as { evil?: number }).evil).toBeUndefined();
    expect(stored.getItem('localconf-t')).toBe('{"5":[{"id":1}]}');
  });
});

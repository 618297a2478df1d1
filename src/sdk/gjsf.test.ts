import { beforeEach, expect, it } from 'vitest';
import { gd } from '@/core/data/gd';
import { EventContract } from '@/core/events/eventContract';
import { GDK_PRODUCT_DICT, gjsf } from './gjsf';

let heard: [string, unknown][] = [];
new EventContract().on(
  ['sdk-login', 'sdk-relogin', 'sdk-age-info', 'sdk-left-online-times', 'GUILD_FIGHT_GIFT'],
  (data, name) => heard.push([name, data]),
);
beforeEach(() => (heard = []));

it('a platform reaches the listed callbacks by name, and nothing else', () => {
  gjsf.all('gjsf.ageInfo', false, 18);
  gjsf.all('login', false, 1, 'token', 'a', 'uid', '', 'token', 'b', '__proto__', 'c', 'last');
  gjsf.all('leftTime', true, 60);
  gjsf.all('watchAd', 'GUILD_FIGHT_GIFT', true);
  for (const name of ['', 'all', 'start', 'constructor', 'toString', '__defineGetter__', 'gjsf.gjsf.end'])
    expect(gjsf.all(name)).toBe(false);
  expect(heard).toEqual([
    ['sdk-age-info', { isError: false, age: 18 }],
    ['sdk-login', { isError: false, type: 1, token: 'b' }],
    ['GUILD_FIGHT_GIFT', true],
  ]);
});

it('newly reported prices are merged with the known ones; a bad answer changes nothing', () => {
  gjsf.queryGoods(false, '{"a":"$1","b":"$2"}');
  gjsf.queryGoods(false, '{"b":"$3"}');
  for (const [isError, json] of [
    [true, '{"a":"$9"}'],
    [false, ''],
    [false, '[1]'],
    [false, '{"a":'],
    [false, 'null'],
  ] as const)
    gjsf.queryGoods(isError, json);
  expect(gd.statics(GDK_PRODUCT_DICT)).toEqual({ a: '$1', b: '$3' });
});

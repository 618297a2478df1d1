import { expect, test } from 'vitest';
import { Database } from './database';
import { Store } from './store';

test('a change writes only the member that it concerns, and the next start finds the record as it was left', () => {
  const database = Database.inMemory();
  const store = new Store(database);
  const start = { bag: { herbs: 1 }, mails: ['Welcome'], lv: 1, gift: 7 };
  const player = store.record('player', start as Partial<typeof start> & { sect?: string });
  store.record('answers', ['first']);
  store.commit();

  player.data.bag!.herbs += 1;
  void player.data.mails;
  expect(store.changes()).toEqual([{ name: 'player', member: 'bag', json: '{"herbs":2}' }]);
  store.commit();
  player.data.sect = 'Wanderers';
  store.commit();
  const left = { bag: { herbs: 2 }, mails: ['Welcome'], lv: 1, gift: 7, sect: 'Wanderers' };
  expect(new Store(database).record('player', {}).view).toEqual(left);

  delete player.data.gift;
  store.record('answers', ['']).data.push('second');
  store.commit();
  player.data.bag!.herbs = 50;
  player.data.gift = 8;
  delete player.data.sect;
  store.rollback();
  const { gift: _used, ...rest } = left;
  for (const each of [store, new Store(database)]) {
    expect(each.record('player', {}).view).toEqual(rest);
    expect(each.record('answers', []).view).toEqual(['first', 'second']);
  }
});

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

test('what is written together at the end is the same as if each change had been written at once', () => {
  const database = Database.inMemory();
  const store = new Store(database);
  const ranks = store.record('ranks', { Bo: { score: 1 } } as Record<string, { score: number }>);
  store.commit();
  const change = (action: () => void) => {
    action();
    store.commit();
  };
  store.together(() => {
    change(() => (ranks.data.Li = { score: 2 }));
    change(() => delete ranks.data.Bo);
    change(() => (ranks.data.Mei = { score: 3 }));
    change(() => (ranks.data.Wu = { score: 3 }));
    change(() => (ranks.data.Mei!.score = 4));
  });
  const left = Object.entries(new Store(database).record('ranks', {}).view);
  expect(left).toEqual(Object.entries({ Li: { score: 2 }, Mei: { score: 4 }, Wu: { score: 3 } }));
});

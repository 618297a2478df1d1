import { expect, test } from 'vitest';
import { ERoute } from '@/core/constants/serverRoutes';
import { Outbox } from './outbox';

const { NOTIFY_STRUCTURE: STATE, CHAT } = ERoute;

test('state changes merge into one push, unless that could change their meaning or order', () => {
  const outbox = new Outbox();
  const userInfo = { lv: 2, xianShi: 1 };
  outbox.add('bo', STATE, { userInfo });
  outbox.add('bo', STATE, { bag: { prop: [{ idx: 0 }] } });
  outbox.add('li', STATE, { userInfo: { lv: 9 } });
  outbox.add('bo', STATE, { userInfo: { xianShi: 5 }, card: { cardItems: ['a'] } });
  outbox.add('bo', STATE, { bag: { prop: [{ idx: 3 }] } });
  outbox.add('bo', STATE, { card: { cardItems: ['b'] } });
  outbox.add('bo', CHAT, { text: 'hello' });
  outbox.add('bo', STATE, { userInfo: { lv: 3 } });

  expect(outbox.pushes.get('bo')!.map(({ data }) => data)).toEqual([
    { userInfo: { lv: 2, xianShi: 5 }, bag: { prop: [{ idx: 0 }, { idx: 3 }] }, card: { cardItems: ['a'] } },
    { card: { cardItems: ['b'] } },
    { text: 'hello' },
    { userInfo: { lv: 3 } },
  ]);
  const news = (id: number) => ({ sqList: [id], answered: [id], selfDetail: { hongBao: { list: [id] } } });
  for (const id of [1, 2]) outbox.add('sect', STATE, { jm: news(id) });
  const both = { sqList: [1, 2], answered: [1, 2], selfDetail: { hongBao: { list: [1, 2] } } };
  expect(outbox.pushes.get('sect')!.map(({ data }) => data)).toEqual([{ jm: both }]);
  expect(userInfo, 'the saved record is untouched').toEqual({ lv: 2, xianShi: 1 });
});

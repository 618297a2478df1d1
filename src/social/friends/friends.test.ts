import { expect, it } from 'vitest';
import {
  alert,
  arrange,
  enter,
  hasDot,
  isOpen,
  join,
  layer,
  loseNextReply,
  me,
  open,
  skip,
  startAtLevel,
  takeTips,
  wait,
} from '#play';
import { gnet } from '@/game';
import { EStatusCode } from '@/core/constants/statusCode';
import { UserProto } from '@/player/userEvents';
import { ChatProto } from '../chat/chatEvents';
import { EChatType } from '../chat/chatTypes';
import { FriendProto } from './friendEvents';
import { inFriendOrder } from './friendRules';
import type { FriendEntry } from './friendTypes';

const enterAlone = () => enter('new', { arrange: (player) => startAtLevel(player, 10) });
const points = () => me().view.userInfo.youQing ?? 0;

it('befriends a stand-in at once and exchanges one gift a day', async () => {
  await enterAlone();
  const friends = await open('lyFriendsMain');
  await friends.tap('btnManage');
  const manage = layer('lyFriendsManage');
  await manage.tap('btnAdd');
  expect(takeTips()).toEqual(['You are friends now']);
  await manage.tap('btnClose');

  await friends.tap('btnGive');
  await friends.tap('btnGive');
  expect([points(), friends.textOf('given')]).toEqual([10, 'Gifts sent today: 1/20']);
  await friends.tap('btnOneKey');
  expect(alert.text).toContain('nothing to claim');
  await alert.confirm();

  await skip({ days: 1 });
  await friends.tap('btnOneKey');
  expect(points()).toBe(20);
  await friends.tap('btnChat');
  expect(layer('lyChatMain').parts('partner')).toHaveLength(1);
});

it('catches up after the reply to a gift is lost', async () => {
  await enter('rich', { arrange: ({ data: { friends } }) => void (friends.list = friends.waiting.slice(0, 1)) });
  const friends = await open('lyFriendsMain');
  const before = points();
  loseNextReply(FriendProto.ACCEPT_LOVE);
  await friends.tap('btnGive');
  await wait(2);
  await friends.tap('btnGive');
  expect([points() - before, friends.textOf('given')]).toEqual([10, 'Gifts sent today: 1/20']);
});

it('answers applications of other people, takes their gifts and deletes several', async () => {
  await enterAlone();
  const [bo, cy, di] = [await join('Bo'), await join('Cy'), await join('Di')];
  for (const guest of [bo, cy, di]) await guest.send(FriendProto.APPLY_FOR_FRIEND, { uid: me().uid });
  await wait();
  expect(hasDot('lyFriendsMain')).toBe(true);
  const manage = await open('lyFriendsManage');
  expect(manage.part('list').text).not.toMatch(/\b(Bo|Cy|Di)\b/);
  await manage.tapText('Requests');
  // A double click refuses one.
  await manage.doubleClick('btnRefuse');
  await manage.tap('btnAcceptAll');
  expect([bo, cy, di].map(({ player }) => player.view.friends.list.length)).toEqual([1, 1, 0]);
  expect(JSON.stringify(di.pushes)).toContain('"mySqList":[]');
  expect(hasDot('lyFriendsMain')).toBe(false);

  const give = async (guest: typeof bo) => (await guest.send(FriendProto.GIVE_LOVE, { uid: me().uid })).rc;
  expect([await give(bo), await give(bo), await give(di)]).toEqual([
    0,
    EStatusCode.NO_TIMES_LEFT,
    EStatusCode.DATA_CHANGE,
  ]);

  await manage.tapText('Remove');
  await manage.tap('btnSeveral');
  await manage.tap('btnDeleteChosen');
  expect(alert.text).toContain('Choose the friends');
  await alert.confirm();
  await manage.tap('btnSelect', 0);
  await manage.tap('btnSelect', 1);
  await manage.tap('btnDeleteChosen');
  await alert.confirm();
  expect([manage.textOf('count'), bo.player.view.friends.list]).toEqual(['Friends: 0/30', []]);
});

it('exchanges gifts with another player although there are enough stand-ins for all of the day', async () => {
  await enterAlone();
  const bo = await join('Bo');
  await arrange(({ realm, sid, uid, data }) => {
    data.friends.list = [...realm.standInsOf(sid).slice(0, 25), bo].map((friend) => friend.uid);
    bo.player.data.friends.list = [uid];
  });
  await bo.send(FriendProto.GIVE_LOVE, { uid: me().uid });
  const friends = await open('lyFriendsMain');
  await friends.tap('btnOneKey');
  expect(friends.textOf('given')).toBe('Gifts sent today: 20/20');
  expect([me().view.friends.received.includes(bo.uid), bo.player.view.friends.waiting]).toEqual([true, [me().uid]]);
});

it('shows within a minute that a friend has got another name, or has left', async () => {
  await enterAlone();
  const bo = await join('Bo');
  await bo.send(FriendProto.APPLY_FOR_FRIEND, { uid: me().uid });
  gnet.send(FriendProto.HANDLE_APPLICATION, { uid: bo.uid, isAccept: true });
  const friends = await open('lyFriendsMain');
  expect(friends.textOf('list status')).toBe('Online');
  await bo.send(UserProto.RENAME, { name: 'Cyrus' });
  bo.leave();
  await wait(61);
  expect(friends.textOf('list')).toContain('Cyrus');
  expect(friends.textOf('list status')).not.toBe('Online');
});

it('finds a player by name, and tells when there is none or when one is blocked', async () => {
  await enter('rich');
  const bo = await join('Bobo');
  await bo.send(FriendProto.ADD_TO_BLACK, { uids: [me().uid] });
  const manage = await open('lyFriendsManage');
  for (const name of ['nobody', 'bobo']) {
    await manage.part('field').type(name);
    await manage.tap('btnSearch');
  }
  await manage.tap('btnAdd');
  expect(takeTips()).toEqual(['Nobody was found', 'One of you has blocked the other']);
  const whisper = await bo.send(ChatProto.SEND_DATA, { type: EChatType.USER, uid: me().uid, content: 'ha' });
  expect(whisper.rc).toBe(EStatusCode.ON_BLACK_LIST);
});

it('picks a chat partner without the gift controls', async () => {
  await enter('rich');
  const chat = await open('lyChatMain', { type: EChatType.USER });
  const partners = chat.parts('partner').length;
  await chat.tap('btnFriends');
  const picker = layer('lyFriendsMain');
  expect([picker.has('btnGive'), picker.has('btnOneKey')]).toEqual([false, false]);
  await picker.tap('btnChat', 1);
  expect([isOpen('lyFriendsMain'), chat.parts('partner').length, chat.has('emptyTips')]).toEqual([
    false,
    partners + 1,
    true,
  ]);
});

it('lists friends who are online by power, and then the others by when they left', () => {
  const friend = (name: string, isOnline: boolean, ce: number, logoutTs: number) =>
    ({ userInfo: { name, isOnline, ce, logoutTs } }) as FriendEntry;
  const friends = [
    friend('d', false, 9, 1),
    friend('b', true, 1, 9),
    friend('c', false, 2, 2),
    friend('a', true, 3, 0),
  ];
  expect(inFriendOrder(friends).map(({ userInfo }) => userInfo.name)).toEqual(['a', 'b', 'c', 'd']);
});

import { expect, it } from 'vitest';
import { enter, open, requestsTo, type View } from '#play';
import { FriendProto } from '@/social/friends/friendEvents';

/** What a choice, a tick or a bubble changes. */
const stateOf = (view: View) => [view.text, view.parts('check').length];

it.each([
  ['lyCardSelectSpend2', 'pfItem'],
  ['lyNeiDanComposeSelect', 'pfItem'],
  ['lyChatSetting', 'btn0'],
  ['lyXLJiaCheng', 'btnFormula'],
  ['lyZMZhuDian', 'btnGL'],
] as const)('on %s, the second click of a double click on %s takes nothing back', async (name, part) => {
  await enter();
  let view = await open(name);
  const before = stateOf(view);
  await view.tap(part);
  const after = stateOf(view);
  expect(after).not.toEqual(before);
  await enter();
  view = await open(name);
  await view.doubleClick(part);
  expect(stateOf(view)).toEqual(after);
});

it.each([
  ['lyFriendsManage', 'btnAdd', [FriendProto.APPLY_FOR_FRIEND]],
  ['lyFriendsMain', 'btnGive', [FriendProto.GIVE_LOVE, FriendProto.ACCEPT_LOVE]],
] as const)('on %s, a double click on %s acts once', async (name, part, routes) => {
  await enter();
  await (await open(name)).doubleClick(part);
  expect(routes.flatMap((route) => requestsTo(route))).toHaveLength(1);
});

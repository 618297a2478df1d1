import { expect, it } from 'vitest';
import {
  alert,
  arrange,
  cutConnection,
  enter,
  isOpen,
  join,
  layer,
  loseNextReply,
  me,
  open,
  realm,
  refuseNext,
  relogin,
  screen,
  skip,
  startAtLevel,
  takeTips,
  wait,
} from '#play';
import { announce, serverRoom } from '#realm/social/announcements.system';
import { sayLine } from '#realm/social/chat.system';
import { ELogId } from '@/core/constants/logIds';
import { EStatusCode } from '@/core/constants/statusCode';
import { ChatProto } from './chatEvents';
import { ITEM_MARKER, setSendStr } from './chatMessage';
import { chatMgr } from './chatMgr';
import { EChatType, EmojiType } from './chatTypes';
import { textOfRecord } from './recordText';

const { SERVER, USER } = EChatType;

it('sends a message with an item that can be inspected, and keeps a refused text in the box', async () => {
  await enter('rich');
  const bo = await join('Bo');
  const chat = await open('lyChatMain');
  await chat.tap('btnSend');
  await chat.part('sayEB').type('100%s mine: ');
  await chat.tap('btnEmoji');
  await layer('lyChatSendOther').tap('pfItem');
  refuseNext(ChatProto.SEND_DATA, EStatusCode.CHAT_TOO_FAST);
  await chat.tap('btnSend');
  expect(chat.textOf('sayEB')).toMatch(/^100%s mine: \[.+\]$/);

  await wait(1);
  await chat.tap('btnSend');
  expect(chat.textOf('ownMessage des')).toMatch(/^100\* mine: \w/);
  expect(
    chat.part('ownMessage des').node.components.some((each) => 'text' in each && /<on /.test(`${each.text}`)),
  ).toBe(true);
  expect(JSON.stringify(bo.pushes)).toContain('100* mine');
  expect(chat.textOf('sayEB')).toBe('Say something…');
  expect(chat.textOf('btnSend')).toBe('Send (10)');
  await chat.tap('btnSend');
  expect(takeTips()).toEqual([
    'Write a message',
    'Wait a moment before you speak again',
    expect.stringMatching(/again in \d+ s/),
  ]);
  await wait(10);
  expect(chat.textOf('btnSend')).toBe('Send');
});

it('shows what others type as plain text, and honours only the item marker', async () => {
  await enter('rich');
  const bo = await join('Bo');
  const chat = await open('lyChatMain');
  const content = "<size=99><on click='clickSeg' param='linkTable&1'>x</on> %|txtItem_name%| %*%";
  await bo.send(ChatProto.SEND_DATA, { type: SERVER, content });
  await wait(1);
  expect(chat.texts).toContain(content);
  for (const ext of ['{', '{"a":1}', '["<b>"]'])
    expect(textOfRecord({ userInfo: {}, content: `a${ITEM_MARKER}`, ext })).toBe('a');
});

it('sends attachments in the order of the text and skips deleted ones', () => {
  const attachments = ['A', 'B', 'A', 'C'].map((name) => ({
    type: EmojiType.PROP,
    id: name.charCodeAt(0),
    str: `[${name}]`,
  }));
  expect(setSendStr('[B]-[A][A]', attachments)).toEqual({
    content: `${ITEM_MARKER}-${ITEM_MARKER}${ITEM_MARKER}`,
    ext: '[66,65,65]',
  });
});

it('refuses what a client should not send', async () => {
  await enter('rich');
  const [bo, novice] = [await join('Bo'), await join('Cy', 'new')];
  const codes = [];
  for (const request of [
    { type: EChatType.SYS, content: 'free jade' },
    { type: SERVER, id: ELogId.MAIL_NOTICE },
    { type: SERVER, content: 'x'.repeat(121) },
    { type: SERVER, content: ITEM_MARKER, ext: '[1]' },
    { type: SERVER, content: 'one' },
    { type: SERVER, content: 'two' },
  ])
    codes.push((await bo.send(ChatProto.SEND_DATA, request)).rc);
  codes.push((await novice.send(ChatProto.SEND_DATA, { type: SERVER, content: 'hi' })).rc);
  const { NOT_OPEN, INVALID_PARAM, CHAT_TOO_FAST } = EStatusCode;
  expect(codes).toEqual([NOT_OPEN, NOT_OPEN, INVALID_PARAM, INVALID_PARAM, 0, CHAT_TOO_FAST, NOT_OPEN]);
});

it('counts missed messages once, until they are read', async () => {
  await enter('rich', { home: true });
  const bo = await join('Bo');
  const whisper = (content: string) => bo.send(ChatProto.SEND_DATA, { type: USER, uid: me().uid, content });
  await whisper('one');
  await cutConnection(() => whisper('two'));
  const say = (ts = realm().now()) =>
    sayLine(realm(), { ...serverRoom(realm(), me().sid), type: SERVER }, bo.uid, ELogId.CHAT_LUCK, ts);
  // The realm keeps 50 lines of a channel.
  await arrange(() => Array.from({ length: 49 }).forEach(() => say()));
  await arrange(() => say(realm().now() - 1000));
  const unread = chatMgr.getChatUnreadNum(SERVER);
  await cutConnection(() => say());
  expect([unread > 0, chatMgr.getChatUnreadNum(SERVER)]).toEqual([true, unread + 1]);
  await relogin();
  expect(chatMgr.getChatUnreadNum(SERVER)).toBe(unread + 1);
  await open('lyChatMain');
  expect(chatMgr.getUserChatUnreadNum(bo.uid)).toBe(2);

  const chat = layer('lyChatMain');
  await chat.tapText('Private');
  expect(chat.parts('des').map(({ text }) => text)).toEqual(['one', 'two']);
  await chat.part('sayEB').type('for Bo');
  await (await join('Cy')).send(ChatProto.SEND_DATA, { type: USER, uid: me().uid, content: 'psst' });
  await wait();
  await chat.tap('btnSend');
  expect(JSON.stringify(bo.pushes)).toContain('for Bo');
  await chat.part('otherMessage pfHeadInfo').hold(1);
  expect([chat.textOf('sayEB').trim(), isOpen('lyOtherUserInfoNew')]).toEqual(['@Bo', false]);

  await chat.tap('btnDrop', 1);
  await alert.confirm();
  expect(me().view.chat.conversations.map(({ uid }) => uid)).not.toContain(bo.uid);
});

it('previews lines and announcements on the main screen, and counts only the chosen channels', async () => {
  await enter('rich', { home: true });
  const bo = await join('Bo');
  await bo.send(ChatProto.SEND_DATA, { type: SERVER, content: 'Hello' });
  await wait();
  expect(screen.part('pfChatShow').texts).toContain('World Bo: Hello');
  const unread = chatMgr.getRedPointNum();
  expect(screen.textOf('pfChatShow num')).toBe(String(unread));

  const settings = await open('lyChatSetting');
  await settings.tap('btn1');
  expect(chatMgr.getRedPointNum()).toBe(unread);
  await settings.tap('btnSave');
  expect(chatMgr.getRedPointNum()).toBe(unread - chatMgr.getChatUnreadNum(SERVER));

  await arrange(({ sid }) =>
    ['<b>Al', 'Bo'].forEach((name) => announce(realm(), [sid], ELogId.MARQUEE_RARE_MISSION, [name])),
  );
  const scrolling = () => screen.parts('_txt').map(({ text }) => text.split(' ')[0]);
  expect(scrolling()).toEqual(['<b>Al']);
  await wait(6.5);
  expect(scrolling()).toEqual(['<b>Al', 'Bo']);
  await wait(20);
  expect(screen.has('pfMarquee strip')).toBe(false);

  await screen.tap('touchHold');
  await layer('lyChatMain').tapText('System');
  expect(layer('lyChatMain').parts('systemMessage')).toHaveLength(2);
});

it('adds a private message once, although its reply comes after the history', async () => {
  await enter('rich');
  const chat = await open('lyChatMain', { type: USER });
  const lines = () => chat.parts('ownMessage').length;
  const before = lines();
  await chat.part('sayEB').type('Are you there?');
  loseNextReply(ChatProto.SEND_DATA);
  await chat.tap('btnSend');
  await wait(3);
  expect(lines()).toBe(before + 1);
});

it('forgets the oldest lines while the page stays open for days', async () => {
  await enter('new');
  for (let count = 1; count <= 1000; count++) chatMgr.addOneSysChat({ content: String(count) });
  expect([chatMgr.sysChat.length, chatMgr.sysChat.at(-1)!.content]).toEqual([200, '1000']);
});

it('names a partner as he is called now', async () => {
  await enter('rich');
  const bo = await join('Bo');
  const chat = await open('lyChatMain', { type: USER });
  const write = () => bo.send(ChatProto.SEND_DATA, { type: USER, uid: me().uid, content: 'It is me' });
  await write();
  await arrange(() => void (bo.player.data.name = bo.player.data.userInfo.name = 'Bobby'));
  await write();
  await wait(1);
  expect(chat.textOf('partner name')).toBe('Bobby');
});

it('does not list the conversation with somebody who was blocked just before the game was closed', async () => {
  await enter('rich', {
    arrange: ({ data: { chat, friends } }) => void friends.black.push(chat.conversations[0]!.uid),
  });
  const chat = await open('lyChatMain', { type: USER });
  expect(chat.parts('partner')).toHaveLength(me().view.chat.conversations.length - 1);
});

it('answers the first words in the server channel, and does not let it fall silent', async () => {
  await enter('new', { arrange: (player) => startAtLevel(player, 5) });
  const chat = await open('lyChatMain');
  const say = async (text: string) => {
    await chat.part('sayEB').type(text);
    await chat.tap('btnSend');
    await skip({ seconds: 20 });
  };
  await say('Hello!');
  expect(chat.text).toMatch(/Hello!.*We were all new here once/s);
  await say('Thank you!');
  expect(me().data.chatCompany.answers).toBe(1);
  await skip({ hours: 3 });
  const said = realm().view('chatMessages')[`${SERVER}:${me().sid}`]!;
  expect(said.at(-1)!.id).toBeGreaterThanOrEqual(ELogId.CHAT_IDLE);
});

import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { EStatusCode } from '@/core/constants/statusCode';
import { EChatType } from '@/social/chat/chatTypes';
import { parameters } from '../../parameters';
import { layer, layers, links } from '../../shell/link';
import { pointId } from '../../shell/points';
import { t, table, texts } from '../../table';

export const link = links([{ id: 2009, key: 'lyChatMain', name: t('传音', 'Chat'), level: 3, param: '?' }]);
export const frame = layers([layer('lyChatMain', 2009)]);

export const limits = parameters({
  chatShowLvLimit: [[EChatType.KF_SERVER, 15]],
  kuaFuChatUnlock: [pointId('actorLevel'), 15],
  friendChatMax: 5,
});

export const statusCodes = table(EXlsName.RC, [
  { id: EStatusCode.CHAT_TOO_FAST, type: 0, txt: t('发言太快，请稍候', 'Wait a moment before you speak again') },
]);

const lines = (texts: [id: number, line: string][]) => texts.map(([id, _desc]) => ({ id, _desc }));

/** The stand-in players' chat lines. */
export const smallTalk = table(EXlsName.TXT_LOG, [
  {
    id: ELogId.CHAT_ASK,
    _desc: t('初来乍到，敢问修为如何涨得快些？', 'I am new here. How does one cultivate faster?'),
  },
  {
    id: ELogId.CHAT_ANSWER,
    _desc: t(
      '丹药莫要囤着，日常做满，闲着的神魔都派遣出去。',
      'Take your pills, finish the daily tasks, and send idle cards on missions.',
    ),
  },
  { id: ELogId.CHAT_GIFTS, _desc: t('诚招道友，每日互赠，有赠必回！', 'Looking for friends. I return every gift!') },
  {
    id: ELogId.CHAT_GREETING,
    _desc: t('道友，今日的心意已送到，记得查收。', "Today's gift is on its way to you, my friend."),
  },
  { id: ELogId.CHAT_THANKS, _desc: t('多谢前辈指点！', 'Thank you, elder!') },
  {
    id: ELogId.CHAT_STUCK,
    _desc: t('通天塔卡了三日，可有破法？', 'Three days on one floor of the tower. Any advice?'),
  },
  {
    id: ELogId.CHAT_ADVICE,
    _desc: t('能扛的放前排，再带一位治疗。', 'Put your sturdiest card in front, and bring a healer.'),
  },
  { id: ELogId.CHAT_LUCK, _desc: t('最后一盏灯，竟请来了应龙！', 'My very last lamp brought me Yinglong!') },
  { id: ELogId.CHAT_ENVY, _desc: t('沾沾仙气。', 'Leave some luck for the rest of us.') },
  {
    id: ELogId.CHAT_RALLY,
    _desc: t('虚空来敌午时现身，诸位莫要迟到。', 'The invader from the void comes at noon. Be there.'),
  },
  {
    id: ELogId.CHAT_COMING,
    _desc: t('闭关方出，正好试剑。', 'Just out of seclusion, and my sword needs the exercise.'),
  },
  { id: ELogId.CHAT_RIVAL, _desc: t('这一回，榜首归我们。', 'This time the first place is ours.') },
  { id: ELogId.CHAT_RETORT, _desc: t('上回你也是这么说的。', 'You said that last time, too.') },
  { id: ELogId.CHAT_SPAR, _desc: t('得空切磋一场？我新换了阵容。', 'Care to spar later? I have a new formation.') },
  {
    id: ELogId.CHAT_WELCOME,
    _desc: t(
      '欢迎道友！有不懂的尽管问，谁都是这么过来的。',
      'Welcome! Ask whenever you get stuck. We were all new here once.',
    ),
  },
  ...lines([
    [2400035, t('哈哈，同感。', 'Ha! Same here.')],
    [2400036, t('道友说话有意思。', 'You have a way with words, my friend.')],
    [2400037, t('夜里有人说话，真好。', 'It is good to hear a voice at night.')],
  ]),
  ...lines([
    [2400038, t('山下又亮了一盏灯，是哪位道友点的？', 'Another lamp is burning in the vale. Whose work is that?')],
    [2400039, t('丹炉炸了，眉毛只剩半边。', 'My furnace blew up. I have one eyebrow left.')],
    [2400040, t('谁家的狐狸又偷喝灯油？', 'Whose fox has been at the lamp oil again?')],
    [2400041, t('桃婆婆的桃子熟了，去晚了可没有。', "The peaches are ripe at Granny Peach's. Be quick.")],
    [2400042, t('刚突破，腿还麻着。', 'I have just broken through, and my legs are still asleep.')],
    [2400043, t('心魔里那位，长得真像我师父。', 'One of my heart demons looks just like my master.')],
  ]),
  ...lines([
    [2400061, t('昨夜打坐，醒来肩上停了只鹤。', 'I meditated all night and woke with a crane on my shoulder.')],
    [2400062, t('塔里那头石狮子，说话可真难听。', 'The stone lion in the tower has a foul mouth.')],
    [2400063, t('有人多出一块桃干吗？我拿灯油换。', 'Does anybody have a dried peach to spare? I pay in lamp oil.')],
    [2400064, t('雾散了，今天能望见对面的山。', 'The mist is gone. Today one can see the other peak.')],
    [
      2400065,
      t('师兄说只闭关三天，那是上个月的事。', 'My brother went into seclusion for three days. That was last month.'),
    ],
  ]),
]);

export default texts({
  LYCHATMAIN_1: [
    t('世界', 'World'),
    t('界盟', 'Sect'),
    t('跨服', 'Servers'),
    t('私聊', 'Private'),
    t('系统', 'System'),
  ],
  LYCHATMAIN_2: t('发送', 'Send'),
  LYCHATMAIN_3: t('说点什么……', 'Say something…'),
  LYCHATMAIN_4: t('加入界盟后可发言', 'Join a sect to speak'),
  LYCHATMAIN_5: t('此频道不可发言', 'This channel is read-only'),
  LYCHATMAIN_6: t('请输入内容', 'Write a message'),
  LYCHATMAIN_7: t('最多展示3件物品', 'A message shows at most 3 items'),
  LYCHATMAIN_8: t('请先选择道友', 'Choose a friend first'),
  LYCHATMAIN_9: t('关闭私聊并删除记录？', 'Close this conversation and delete its messages?'),
  LYCHATMAIN_10: t('%s可发言', 'Opens at %s'),
  LYCHATMAIN_11: t('%s秒后可再次发言', 'You can speak again in %s s'),
  LYCHATMAIN_12: t('境界不足，暂不可发言', 'Your level is too low to speak here'),
  LYCHATMAIN_13: t('私聊人数已满', 'Close a conversation first'),
  LYCHATMAIN_17: t('%s开启私聊', 'Private chat opens at %s'),
  LYCHATMAIN_18: t('%s开启%s频道', 'Reach %s to open the %s channel'),
  LYCHATMAIN_EMPTY: t('此处尚无消息', 'No messages yet'),
  LYCHATMAIN_NO_SECT: t('尚未加入界盟', 'You are not in a sect'),
  LYCHATMAIN_JOIN: t('寻找界盟', 'Find a sect'),
  LYCHATSENDOTHER_0: [
    t('表情', 'Emoji'),
    t('道具', 'Items'),
    t('装备', 'Gear'),
    '',
    t('神魔', 'Cards'),
    '',
    t('战报', 'Battles'),
  ],
  LYCHATSENDOTHER_1: t('展示物品', 'Show an item'),
  LYCHATSENDOTHER_2: t('没有可展示的物品', 'Nothing to show'),
  LYCHATSETTING_0: t('传音设置', 'Chat settings'),
  LYCHATSETTING_1: t('以下频道有新消息时提醒我', 'Notify me of new messages in'),
  LYCHATSETTING_2: t('保存', 'Save'),
});

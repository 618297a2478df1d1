import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { parameters } from '../../parameters';
import { layer, layers, links } from '../../shell/link';
import { t, table, texts } from '../../table';

export const link = links([
  {
    id: 2008,
    key: 'lyFriendsMain',
    notice: 1,
    news: t('大道漫漫，结伴而行。', 'A long road is shorter in company.'),
    name: t('道友', 'Friends'),
    level: 8,
    source: t('领取道友的赠礼', 'Receive gifts from friends'),
    rule: t(
      '每日可向每位道友赠礼一次，无需花费。\n领取赠礼可得友情，用于爱心召唤与友情铺。',
      'You can send each friend one gift a day, at no cost.\nA gift that you receive brings friendship, for summons and for the friendship shop.',
    ),
  },
]);
export const frame = layers([layer('lyFriendsMain', 2008)]);

export const limits = parameters({
  friendNumMax: 30,
  friendApplyMax: 20,
  friendSendMax: 20,
  friendReceMax: 20,
  friendLovePoints: 10,
});

export const statusCodes = table(EXlsName.RC, [
  { id: EStatusCode.FRIENDS_FULL, type: 0, txt: t('道友已满', 'Your friend list is full') },
  { id: EStatusCode.THEIR_FRIENDS_FULL, type: 0, txt: t('对方的道友或申请已满', "That player's list is full") },
  { id: EStatusCode.ALREADY_FRIENDS, type: 0, txt: t('你们已是道友', 'You are friends already') },
  { id: EStatusCode.ON_BLACK_LIST, type: 0, txt: t('一方已将对方拉黑', 'One of you has blocked the other') },
  { id: EStatusCode.BLACK_LIST_FULL, type: 0, txt: t('黑名单已满', 'Your block list is full') },
]);

export default texts({
  LYFRIENDSMAIN_TABS: [
    t('道友', 'Friends'),
    t('申请', 'Requests'),
    t('添加', 'Add'),
    t('删除', 'Remove'),
    t('黑名单', 'Blocked'),
  ],
  LYFRIENDSMAIN_MANAGE: t('道友管理', 'Manage friends'),
  LYFRIENDSMAIN_1: t('道友：%s/%s', 'Friends: %s/%s'),
  LYFRIENDSMAIN_2: t('申请：', 'Requests: '),
  LYFRIENDSMAIN_3: t('暂无申请', 'No requests'),
  LYFRIENDSMAIN_4: t('输入道号或编号', 'A name or an ID'),
  LYFRIENDSMAIN_6: t('暂无可添加的道友', 'Nobody to add'),
  LYFRIENDSMAIN_8: t('暂无道友', 'No friends yet'),
  LYFRIENDSMAIN_9: t('黑名单：%s', 'Blocked: %s'),
  LYFRIENDSMAIN_10: t('黑名单为空', 'Nobody is blocked'),
  LYFRIENDSMAIN_11: [
    t('全部拒绝', 'Refuse all'),
    t('全部同意', 'Accept all'),
    t('删除所选', 'Remove chosen'),
    t('管理', 'Manage'),
    t('一键领赠', 'Claim and send'),
  ],
  LYFRIENDSMAIN_15: t('今日赠礼：%s/%s', 'Gifts sent today: %s/%s'),
  LYFRIENDSMAIN_17: t('仙途寂寞，点“管理”结识道友吧', 'The path is lonely. Tap Manage to find friends.'),
  LYFRIENDSMAIN_NOBODY: t('尚无道友，先去主界面结识吧', 'No friends yet. Find some under Friends on the main screen.'),
  LYFRIENDSMAIN_19: t('当前没有申请', 'There are no requests'),
  LYFRIENDSMAIN_20: t('道友已满', 'Your friend list is full'),
  LYFRIENDSMAIN_21: t('确定删除这位道友？', 'Remove this friend?'),
  LYFRIENDSMAIN_22: t('确定删除所选的%s位道友？', 'Remove the chosen friends (%s)?'),
  LYFRIENDSMAIN_23: t('请先勾选要删除的道友', 'Choose the friends to remove first'),
  LYFRIENDSMAIN_24: t('今日领赠次数已达上限', "You have reached today's limit of gifts"),
  LYFRIENDSMAIN_25: t('没有可领取或赠送的礼物', 'There is nothing to claim or to send'),
  LYFRIENDSMAIN_26: t('查无此人', 'Nobody was found'),
  LYFRIENDSMAIN_27: t('最多同时与%s人私聊', 'You can keep at most %s conversation{s}'),
  LYFRIENDSMAIN_28: t('已加入黑名单', 'Blocked'),
  LYFRIENDSMAIN_32: t('申请已发出', 'Request sent'),
  LYFRIENDSMAIN_ACCEPTED: t('你们已结为道友', 'You are friends now'),
  LYFRIENDSMAIN_SEARCH: t('搜索', 'Search'),
  LYFRIENDSMAIN_SEVERAL: t('多选', 'Choose several'),
  LYFRIENDSMAIN_UNBLOCK: t('移出', 'Unblock'),
  LYFRIENDSMAIN_ADD: t('添加', 'Add'),
  LYFRIENDSMAIN_REMOVE: t('删除', 'Remove'),
  PRESENCE_ONLINE: t('在线', 'Online'),
});

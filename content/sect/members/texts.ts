import { t, texts } from '../../table';

export const hall = texts({
  LYZMZHUDIAN_0: t('盟主', 'Leader'),
  LYZMZHUDIAN_1: t('成员', 'Members'),
  LYZMZHUDIAN_2: t('祭坛', 'Altar'),
  LYZMZHUDIAN_3: t('管理', 'Manage'),
  LYZMZHUDIAN_4: t('下一级需建设', 'Next level at'),
  LYZMZHUDIAN_5: t('升级后成员上限', 'More members then'),
  LYZMZHUDIAN_6: t('当前建设', 'Construction'),
  LYZMZHUDIAN_7: [t('入盟申请', 'Applications'), '', t('界盟设置', 'Settings'), t('离开界盟', 'Leave')],
  /** By `EMemberAction`. */
  LYZMZHUDIAN_8: [
    t('转让盟主', 'Hand over'),
    t('任命副盟主', 'Vice leader'),
    t('任命护法', 'Protector'),
    t('降为盟众', 'Make member'),
    t('逐出界盟', 'Remove'),
  ],
  LYZMZHUDIAN_9: t('盟中尚有同门，请先转让盟主之位', 'Others still follow you. Hand over the leadership first'),
  LYZMZHUDIAN_10: t(
    '确定离开界盟？离开后%s小时内无法加入其他界盟。',
    'Leave the sect? You cannot join another one for %s hour{s}.',
  ),
  LYZMZHUDIAN_11: t('须先降为盟众，方可逐出', 'Make this officer a member first'),
  LYZMZHUDIAN_12: t('副盟主已满', 'There is no room for another vice leader'),
  LYZMZHUDIAN_13: t('护法已满', 'There is no room for another protector'),
  LYZMZHUDIAN_14: t('尚有营建奖励未领取，领取后方可离开。', 'Rewards of the building tasks are waiting. Claim them before you leave.'),
  LYZMZHUDIAN_15: t('殿中空寂', 'The hall is empty'),
  LYZMZHUDIAN_16: t('修炼速度+%s%%', 'Cultivation +%s%%'),
  LYZMZHUDIAN_17: t('主殿', 'Hall'),
  LYZMZHUDIAN_18: t('诸盟', 'Sects'),
  LYZMZHUDIAN_19: t('%s级', 'Level %s'),
  LYZMZHUDIAN_20: t('战力', 'Power'),
  LYZMZHUDIAN_21: t('将盟主之位让与%s？此举不可收回。', 'Make %s the leader? You cannot take it back.'),
  LYZMZHUDIAN_22: t('将%s请出界盟？', 'Remove %s from the sect?'),
}); // prettier-ignore

export const settings = texts({
  LYZMSETTING_0: t('界盟设置', 'Settings'),
  LYZMSETTING_1: t('宣言', 'Declaration'),
  LYZMSETTING_2: t('写下招贤宣言', 'Tell others why they should join'),
  LYZMSETTING_3: t('暂无宣言', 'No declaration yet'),
  LYZMSETTING_4: t('入盟境界', 'Lowest realm'),
  LYZMSETTING_5: t('入盟方式', 'Joining'),
  LYZMSETTING_6: t('盟主与副盟主可修改设置', 'Leaders and vice leaders can change these'),
});

export const applications = texts({
  LYZMAPPLYLIST_0: t('申请列表', 'Applications'),
  LYZMAPPLYLIST_1: t('成员', 'Members'),
  LYZMAPPLYLIST_2: t('山门无人叩响', 'Nobody is at the gate'),
  LYZMAPPLYLIST_3: t('没有待处理的申请', 'There are no applications'),
  LYZMAPPLYLIST_4: t('申请', 'Applications'),
  LYZMAPPLYLIST_5: t('你的职位无权处理申请', 'Your position does not handle applications'),
  LYZMAPPLYLIST_6: t('界盟已满员', 'The sect is full'),
  LYZMAPPLYLIST_7: t('拒绝', 'Reject'),
  LYZMAPPLYLIST_8: t('接纳', 'Accept'),
  LYZMAPPLYLIST_9: t('全部拒绝', 'Reject all'),
  LYZMAPPLYLIST_10: t('全部接纳', 'Accept all'),
});

export const notice = texts({
  LYZMGONGGAO_0: t('界盟公告', 'Notice'),
  LYZMGONGGAO_1: t('发布', 'Publish'),
  LYZMGONGGAO_5: [t('提笔写下公告', 'Write a notice for your sect'), t('盟中暂无公告', 'There is no notice yet')],
  LYZMGONGGAO_8: t('公告不可为空', 'The notice is empty'),
  LYZMGONGGAO_9: t('界盟建设：%s', 'Construction: %s'),
  LYZMGONGGAO_10: t('界盟排名：%s', 'Rank: %s'),
  LYZMGONGGAO_12: t('修炼加成：%s', 'Cultivation: +%s'),
  LYZMGONGGAO_13: t('功首 %s', 'First builder: %s'),
  LYZMGONGGAO_14: t('建设%s', 'Has built %s'),
});

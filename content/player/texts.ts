import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { t, table, texts } from '../table';

export const refusals = table(EXlsName.RC, [
  { id: EStatusCode.UNKNOWN_GIFT_CODE, type: 0, txt: t('兑换码无效', 'There is no such gift code') },
]);

export default texts({
  PFSETTINGUSER_ID: 'ID',
  PFSETTINGUSER_SERVER: t('区服', 'Server'),
  PFSETTINGUSER_SECT: t('界盟', 'Sect'),
  PFSETTINGUSER_CARDS: t('神魔', 'Cards'),
  PFSETTINGUSER_SKINS: t('时装', 'Clothes'),
  PFSETTINGUSER_HANDBOOK: t('图鉴', 'Collected'),
  PFSETTINGUSER_COPY: t('复制', 'Copy'),
  PFSETTINGUSER_SUPPORT: t('客服', 'Support'),
  PFSETTINGUSER_TERMS: t('协议', 'Terms'),
  PFSETTINGUSER_NEWS: t('公告', 'News'),
  PFVIPMAIN_6: 'VIP %s',

  LYSETTINGUSERNAME_0: t('请输入新的道号', 'Enter a new name'),
  LYSETTINGUSERNAME_1: t('改名需要消耗', 'Changing your name costs'),
  LYSETTINGUSERNAME_2: t('剩余免费改名次数：%s', 'Free changes left: %s'),
  LYSETTINGUSERNAME_3: t('修改道号', 'Change name'),

  LYSETTINGCHANGEGENDER_0: t('本次变更免费', 'This change is free'),
  LYSETTINGCHANGEGENDER_1: t('变更性别', 'Change gender'),
  LYSETTINGCHANGEGENDER_2: ['', t('男', 'Male'), t('女', 'Female')],
  LYSETTINGCHANGEGENDER_3: t('当前', 'Current'),
  LYSETTINGCHANGEGENDER_5: t(
    '消耗 <img src=%s width=40 height=40 align=center /> %s',
    'Costs <img src=%s width=40 height=40 align=center /> %s',
  ),
  LYSETTINGCHANGEGENDER_6: t(
    '是否消耗 <img src=%s width=40 height=40 align=center /> %s 变更性别？',
    'Spend <img src=%s width=40 height=40 align=center /> %s to change your gender?',
  ),

  LYOTHERUSERINFONEW_0: t('拜访', 'Visit'),
  LYOTHERUSERINFONEW_1: t('切磋', 'Spar'),
  LYOTHERUSERINFONEW_2: t('道友信息', 'Profile'),
  LYOTHERUSERINFONEW_3: t('神器', 'Artifacts'),
  LYFRIENDSMAIN_0: ['', t('加为道友', 'Add friend'), t('删除道友', 'Unfriend')],
  LYFRIENDSMAIN_29: t('对方在你的黑名单中', 'You have blocked this player'),
  LYFRIENDSMAIN_30: t('确定与对方解除道友关系？', 'End your friendship with this player?'),
  LYFRIENDSMAIN_31: t('移出黑名单', 'Unblock'),
  LYFRIENDSMAIN_33: t('确定将对方加入黑名单？', 'Block this player?'),
  LYSETTINGUSER_9: ['', t('拉黑', 'Block')],

  LYUSERREPORT_0: t('举报', 'Report'),
  LYUSERREPORT_1: [
    t('辱骂骚扰', 'Abuse'),
    t('广告刷屏', 'Spam'),
    t('不当名称', 'Offensive name'),
    t('使用外挂', 'Cheating'),
    t('诈骗', 'Fraud'),
    t('其他', 'Other'),
  ],
  LYUSERREPORT_4: t('请选择举报原因', 'Choose a reason'),
  LYUSERREPORT_5: t('请说明其他原因', 'Describe the other reason'),
  LYUSERREPORT_6: t('举报已提交', 'Your report has been sent'),
  LYUSERREPORT_7: t('补充说明', 'What happened?'),

  LYSETTINGHEADICON_0: t('个性装扮', 'Appearance'),
  LYSETTINGHEADICON_1: t('“%s”', '%s'),
  LYSETTINGHEADMSG_TITLE: t('称号', 'Titles'),
  LYSETTINGHEADMSG_ICON: t('头像', 'Portraits'),
  LYSETTINGHEADMSG_FRAME: t('头像框', 'Frames'),
  LYSETTINGHEADMSG_BUBBLE: t('气泡', 'Bubbles'),
  LYSETTINGHEADMSG_WEAR: t('使用', 'Wear'),
  LYSETTINGHEADMSG_WORN: t('使用中', 'In use'),
  LYSETTINGHEADMSG_GET: t('获取', 'Get it'),
  LYSETTINGHEADMSG_FREE: t('初始拥有。', 'Yours from the start.'),
  LYSETTINGHEADMSG_ITEM: t('使用“%s”解锁。', 'Unlocked by the item “%s”.'),
  LYSETTINGHEADMSG_HELLO: t('道友好', 'Hello'),

  PFCHENGHAO_0: t('有效期：%s', 'Duration: %s'),
  PFCHENGHAO_2: [t('已佩戴', 'In use'), t('佩戴', 'Wear'), t('获取', 'Get it')],
  PFCHENGHAO_3: t('永久', 'Permanent'),
  PFCHENGHAO_4: t('佩戴成功', 'You now wear this title'),
  PFCHENGHAO_5: t('已佩戴该称号', 'You wear this title already'),

  PFSETTINGSKIN_0: t('%s/%s级', 'Lv %s/%s'),
  PFSETTINGSKIN_SHOW: t('满级预览', 'Top level'),
  PFSETTINGSKIN_UNLOCK: t('解锁', 'Unlock'),
  PFSETTINGSKIN_UP: t('升级', 'Level up'),

  LYSETTINGSYS_0: t('设置', 'Settings'),
  LYSETTINGSYS_1: t('音乐', 'Music'),
  LYSETTINGSYS_2: t('音效', 'Sounds'),
  LYSETTINGSYS_6: t('退出登录', 'Log out'),
  LYSETTINGSYS_8: t('脱离卡死', 'Get unstuck'),
  LYSETTINGSYS_9: t('实时活动', 'Live activity'),
  LYSETTINGSYS_10: t('绑定账号', 'Link account'),
  LYSETTINGSYS_11: t('注销账号', 'Delete account'),
  LYSETTINGSYS_12: t('升级账号', 'Upgrade account'),

  LYOFFICIAL_TITLE: t('官方主页', 'Official page'),
  LYOFFICIAL_GO: t('去看看', 'Have a look'),
  ActivityGZH_0: t(
    '新鲜事都贴在山门外的告示上，礼包也常压在底下。',
    'The news hangs outside our gate, often with a gift code under it.',
  ),

  LYSETTINGDUIHUAN_0: t('兑换码', 'Gift code'),
  LYSETTINGDUIHUAN_1: t('请输入兑换码', 'Enter a gift code'),
  LYSETTINGDUIHUAN_2: t('兑换成功', 'The code has been redeemed'),
  LYSETTINGDUIHUAN_3: t('兑换', 'Redeem'),

  LYSETTINGFANKUI_0: t(
    '遇到问题或有所建议，请告诉我们。以下信息将随留言一并发送。',
    'Tell us about a problem or an idea. These details are sent with your message.',
  ),
  LYSETTINGFANKUI_1: t('区服：', 'Server: '),
  LYSETTINGFANKUI_2: t('ID：', 'ID: '),
  LYSETTINGFANKUI_3: t('道号：', 'Name: '),
  LYSETTINGFANKUI_4: t('留言内容', 'Your message'),
  LYSETTINGFANKUI_5: t('最多200字', 'Up to 200 characters'),
  LYSETTINGFANKUI_6: t('请先填写留言', 'Write a message first'),
  LYSETTINGFANKUI_7: t('反馈', 'Feedback'),
  LYSETTINGFANKUI_8: t('已收到，感谢反馈', 'Thank you, we have your message'),
  LYSETTINGFANKUI_SEND: t('提交', 'Send'),
});

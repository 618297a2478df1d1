import { t, texts } from '../table';
import { layers, links } from './link';

/** The links of main-screen buttons that no system defines beside its tables. */
export default links([{ id: 2101, key: 'lyGLMain', name: t('攻略', 'Guide') }]);

export const frames = layers([{ id: 'lyGLMain', linkId: 2101, lowestLinkId: 2101, linkIds: [2101, 2101] }]);

/** The buttons' captions. Keep them short, because there is little room. */
export const captions = texts({
  BTN_lyFLMain: t('福利', 'Gifts'),
  BTN_lyActivities: t('活动', 'Events'),
  BTN_lyXSOnlineReward: t('在线', 'Online'),
  BTN_lyBattlePassMain: t('战令', 'Passes'),
  BTN_lyActivityBeginners: t('新手', 'Start'),
  BTN_lyActivityUpStar: t('升星', 'Stars'),
  BTN_lyXSSevenLogin: t('七日', '7 days'),
  BTN_lyNewSeverGift: t('新服', 'Opening'),
  BTN_lyActivityQMSY: t('神游', 'Journey'),
  BTN_lyActivityXKRQ: t('虚空', 'Invasion'),
  BTN_lyYunShiMain: t('运势', 'Fortune'),
  BTN_lyLunHuiDianMain: t('轮回', 'Return'),
  BTN_lyXiRangActivity: t('息壤', 'Soil'),
  BTN_lyShenKaChallenge: t('神卡', 'Godcard'),
  BTN_lyActivitySYXSEnter: t('神影', 'Shadow'),
  BTN_lyActivityWishCard: t('心愿', 'Wishes'),
  BTN_lyActivityXFCB: t('冲榜', 'Race'),
  BTN_lyActivityXSDH: t('兑换', 'Trade'),
  BTN_lyActivityCeremony: t('云裳', 'Robes'),
  BTN_lyActivityArtifact: t('神器', 'Artifact'),
  BTN_lyMATMain: t('行运', 'Dice'),
  BTN_lyIPLinkMain: t('联动', 'Guests'),
  BTN_lyResourceRecovery: t('找回', 'Missed'),
  BTN_lyQuestionNaire: t('问卷', 'Survey'),
  BTN_lySdkInvite: t('邀请', 'Invite'),
  BTN_lyAddDesktopIcon: t('桌面', 'Desktop'),
  BTN_lyVipEnterReward: t('特权', 'Perks'),
  BTN_lyDropDownReward: t('下拉', 'Pull'),
  BTN_lyCZMain: t('充值', 'Recharge'),
  BTN_lyDailyDeal: t('特惠', 'Deals'),
  BTN_lyActivityXRSC: t('首充', 'First'),
  BTN_lyActivityMRSC: t('每日', 'Daily'),
  BTN_lyXSTH: t('限时', 'Limited'),
  BTN_lyXSCrazyDraw: t('狂抽', 'Draws'),
  BTN_lyActivitySubjectGift: t('礼包', 'Bundle'),
  BTN_lyOptionalGift: t('自选', 'Choice'),
  BTN_lyDTGiftCost: t('宝匣', 'Casket'),
  BTN_lyMiaoShaMain: t('秒杀', 'Flash'),
  BTN_lyMianFeiCoin: t('免费', 'Free'),
  BTN_lyInfinteCallMain: t('招魂', 'Endless'),
  BTN_lyDiscountShopMain: t('折扣', 'Discount'),
  BTN_lyExpandRedBag: t('红包', 'Packet'),
  BTN_lyAppSvip: t('VIP', 'VIP'),
  BTN_lyOpenGm: t('客服', 'Support'),
  BTN_lyMail: t('邮件', 'Mail'),
  BTN_lyRWMain: t('任务', 'Tasks'),
  BTN_lyBag: t('背包', 'Bag'),
  BTN_lyGLMain: t('攻略', 'Guide'),
  BTN_lyTJMain: t('见闻', 'Journal'),
  BTN_lyFriendsMain: t('道友', 'Friends'),

  /** The events on the home screen's strip. */
  NOTICE_DCJJ: t('聚众', 'Muster'),
  NOTICE_JZFY: t('封印', 'Seals'),
  NOTICE_XKRQ: t('虚空', 'Invasion'),
  NOTICE_MSDF: t('遭劫', 'Robbed'),
  NOTICE_YFYK: t('玉矿', 'Mines'),
  NOTICE_SYMY: t('深渊', 'Abyss'),
  NOTICE_JMDF: t('斗法', 'Duel'),
  NOTICE_WMZB: t('争霸', 'Alliance'),

  /** The name plates of the home screen's buildings. */
  SITE_lyDFRecruit: t('招魂台', 'Summons'),
  SITE_lyMakeMain: t('炼丹房', 'Alchemy'),
  SITE_lyZMMain: t('界盟', 'Sect'),
  SITE_lyShangHuiMain: t('商会', 'Market'),
  SITE_lyZSD: t('转生殿', 'Rebirth'),
  SITE_lyDFGongMing: t('聚灵阵', 'Resonance'),
  SITE_lyDFGuanShenTai: t('观神台', 'God terrace'),
  SITE_lySJRankingMain: t('天榜', 'Rankings'),
  SITE_lyXBMain: t('寻宝', 'Treasure'),
  SITE_lyQZGMain: t('奇珍阁', 'Rarities'),

  LYWKGONGLUETITLE1: t('阵容', 'Teams'),
  LYWKGONGLUETITLE2: t('资源', 'Sources'),
  LYWKGONGLUETITLE3: t('推荐神器', 'Artifacts that suit them'),

  /** The prompts of the event strip. */
  LYDFMAIN_0: t('九州封印活动已开启，是否前往挑战？', 'The Nine Seals are breaking. Take up the challenge?'),
  LYDFMAIN_1: t('虚空入侵活动已开启，是否前往挑战？', 'The void invasion has begun. Take up the challenge?'),
  LYDFMAIN_2: t(
    '虚空入侵活动抢夺积分阶段已开启，是否前往抢夺？',
    'The plunder of the void invasion has begun. Join in?',
  ),
  LYZMDC_11: t('%s%s正在召集道友讨伐凶兽，是否前往？', '%s %s calls everybody to the hunt. Go there?'),
  LYJZFYMAIN_13: t('今日挑战次数已用尽', 'There is no challenge left today'),
  LYJZFYMAIN_23: t('活动已结束', 'It is over'),
  LYMEISHOFBATTLE_2: t(
    '梅山斗法席位被夺，称号与加成随之失去。是否前往？',
    'Somebody took your seat at Mount Mei, and its title and bonus with it. Go there?',
  ),
  LYYFYKMAIN_19: t('玉矿遭人劫掠，是否前往复仇？', 'Your jade mine was plundered. Take revenge?'),

  PFVIPMAIN_9: 'VIP%s',

  /** The entries of the daily to-do list. */
  PFDAILYTIPS_0: t('神游', 'God travel'),
  PFDAILYTIPS_1: t('炼丹', 'Alchemy'),
  PFDAILYTIPS_2: t('派遣', 'Dispatch'),
  PFDAILYTIPS_3: t('云浮玉矿', 'Jade mines'),
  PFDAILYTIPS_4: t('上古灵脉', 'Spirit veins'),
  PFDAILYTIPS_9: t('日常', 'Today'),
  PFDAILYTIPS_50: t('可开炉', 'Ready'),
  PFDAILYTIPS_51: t('可占领', 'Open'),
  PFDAILYTIPS_52: t('可派遣', 'Ready'),
  PFDAILYTIPS_53: t('可采集', 'Ready'),
});

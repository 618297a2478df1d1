const leaf = 1;

/**
 * All red dots as a tree: a name is the keys that lead to it, joined by "_". A key that holds others shows their sum;
 * a leaf is counted by the rule that its system adds with `addRedPointRules`. A key may itself contain "_".
 */
export const redPointTreePlan = {
  lyBag: { 1: leaf, 2: leaf, 3: leaf, 4: leaf, 6: leaf, 10: leaf, 11: leaf, 13: leaf, 14: leaf, 15: leaf, 17: leaf },
  pfMainUIRoot: {
    pfSettingSkin: leaf,
    pfSettingTaiZi: leaf,
    pfSettingUser: { pfChengHao: leaf, pfSettingBubbleFrame: leaf, pfSettingHeadIconFrame: leaf, pfSettingIcon: leaf },
  },
  lySMMain: {
    btnShenMo_lySMCardDetail_btnShrink_lyGouYuMain: leaf,
    btnShenMo_lySMCardDetail_pfSMCardDeTailAttr: leaf,
    btnShenMo_lySMCardDetail_pfSMCardDeTailEquipment: leaf,
    btnShenMo_lySMCardDetail_pfSMCardDeTailFaQi: leaf,
    btnShenMo_lySMCardDetail_pfSMCardDeTailPotential: leaf,
    btnShenMo_lySMCardDetail_pfSMCardDeTailUpStar: leaf,
    btnShenMo_lySMCardDetail_pfSMCardDetailXiRang: leaf,
    // It sums up the pages above, so the first count after a login must reach it after them.
    btnShenMo: leaf,
    btnSuiPian: leaf,
    btnZhuanJi: leaf,
  },
  lyXLMain: {
    lyDTMainFD: { count: leaf, free: leaf, log: leaf, storehouse: leaf },
    lyLBMain: { unlock: leaf, uplvStar: { upLv: leaf, upStar: leaf } },
    lyMiniGameMain: leaf,
    lySQMain: { unlock: leaf, upLv: leaf, upStar: leaf },
    lyXLTuPo: leaf,
    lyXianShuMain: { active: leaf, notActive: leaf },
  },
  lyWJMain: {
    lyActivityQMSY: leaf,
    lyDZXLMain: { danYao: leaf, reward: leaf, upgrade: leaf },
    lyLPMain: leaf,
    lyMissionsMain: leaf,
    lySYMain: { quickReward: leaf, reward: leaf },
    lyWJRenWu: leaf,
  },
  lyRWMain: { chengJiu: leaf, riChang: leaf, zhouChang: leaf },
  lyLLMain: {
    lyLLArenaMain: {
      pfLLArenaMain: {
        lyLLArenaNormalMain: leaf,
        lyMeiShanOfBattle: leaf,
        lyXDZDMain: { pfXDZDDaTing: leaf, pfXDZDGuess: leaf },
        lyXLDCMain: { box: leaf, formation: leaf, freeTimes: leaf, lyXLDCTask: leaf },
      },
    },
    lyLLClimbingTower: { campTowerBattlePass: leaf, tower: leaf },
    lyLLZiYuanFuBen: { 1: leaf, 2: leaf, 3: leaf, 4: leaf, 5: leaf },
    lyQXMain: leaf,
    lySGZCMain: { lyBZSMain: { battlePass: leaf, reward: leaf }, lyDYZSMain: leaf, lyXSRQMain: leaf },
    lySLMJMain: leaf,
    lyXinMoChallenge: { reward: leaf },
    lyYYMain: { miniGame: leaf, reward: leaf, use: leaf },
    lyYYZCMain: {
      lyJZJXMain: { dianzan: leaf, free: leaf },
      lyShenYuanMain: { apply: leaf, box: leaf, gift: leaf, state: { explore: leaf, log: leaf } },
      lyWMZBMain: {
        lyWMZBCityPreWar: leaf,
        lyWMZBGift: leaf,
        lyWMZBJMAssist: leaf,
        lyWMZBQuiz: { quiz: leaf, reward: leaf },
        lyWMZBYuPuTiMain: leaf,
      },
      lyYFYKMian: { gain: leaf, revenge: leaf },
    },
  },
  lyDFMain: {
    lyActivities: {
      pfActivitiesDaily: { jzfy: { rewards: leaf }, xkrq: { personRewards: leaf, record: leaf, serverRewards: leaf } },
      pfActivitiesFuYuan: {
        lyActivityFundMain: { pfActivityBattlePass: leaf, pfActivityHH: leaf, pfActivityTH: leaf },
        lyActivitySXSL: leaf,
        lyDXXBMain: { boxKey: leaf, exchange: leaf, task: leaf },
        lyXSCrazyDraw: leaf,
      },
    },
    lyActivitySubjectGift: leaf,
    lyActivityWishCard: {
      xinyuanDaily: leaf,
      xinyuanExchange: leaf,
      xinyuanGong: { xinyuan: leaf, xinyuanJiuGong: leaf, xinyuanSuiPian: leaf },
      xinyuanZh: { xinyuanFree: leaf, xinyuanLiBao: leaf },
    },
    lyAddDesktopIcon: leaf,
    lyBattlePassMain: {
      bzsbBattlePass: leaf,
      campTowerBattlePass: leaf,
      dyzsBattlePass: leaf,
      pfActivityBattlePass: leaf,
    },
    lyDFGongMing: leaf,
    lyDFGuanShenTai: { pfDFGuanShenTai: leaf },
    lyDFRecruit: { enegerNum: leaf, friendRecruit: leaf, hightRecruit: leaf, normalRecruit: leaf },
    lyDropDownReward: leaf,
    lyMakeMain: { lianDan: leaf, lianQi: leaf, lianYu: leaf },
    lySJRankingMain: {
      cultivate_wind: leaf,
      cultivate_fire: leaf,
      cultivate_water: leaf,
      cultivate_soil: leaf,
      progress_mainTask: leaf,
      progress_ce: leaf,
      progress_campTower: leaf,
      progress_xinMo: leaf,
      progress_lv: leaf,
      progress_buzhoushan: leaf,
      progress_dyzs: leaf,
    },
    lySdkInvite: leaf,
    lyShangHuiMain: { gift: leaf },
    lyVipEnterReward: leaf,
    lyQZGMain: leaf,
    lyXBMain: { xingXiuQiFuDJ: leaf, xingXiuQiFuZJ: leaf, zhenBaoLou: leaf },
    lyYunShiMain: { shop: leaf, task: leaf },
    lyZMMain: {
      lyJMHongBao: { other: leaf, self: leaf },
      lyZMAssist: { other: leaf, self: leaf },
      lyZMBargainirg: leaf,
      lyZMBuild: { JZ: leaf },
      lyZMDC: leaf,
      lyZMMagic: leaf,
      lyZMWarMain: { lyZMWarTask: leaf, warning: leaf },
      lyZMZhuDian: { GL: { SQ: leaf }, lyZMJisi: leaf },
    },
    lyZSD: { pfZSDMix: leaf, pfZSDResolve: leaf },
  },
  lyFriendsMain: { manager: { type1: leaf } },
  lyGuildFight: { achieve: leaf, gift: leaf, log: leaf, match: leaf },
  lyFLMain: { allCharge: leaf, dailyCharge: leaf, jingJie: leaf, qianDao: leaf },
  lyCZMain: { dailyDeal: leaf, pfCZChongZhiTab: leaf, pfFundMain: leaf, pfPrivilegeMain: leaf, pfVIPMain: leaf },
  lyYuShuMain: { free: leaf, reward: leaf },
  lyLunHuiDianMain: { gift: leaf, shop: leaf },
  lyMATMain: { dailyTask: leaf, playGame: { openGrid: leaf, task: leaf }, shop: leaf },
  lyNewSeverGift: { fourteen: leaf, seven: leaf },
  lyShenKaChallenge: { pfLevelChallenge: leaf, pfShenKaDailyGift: leaf, pfXinYuanZhaoHuan: leaf },
  lyXiRangActivity: { one: leaf, ten: leaf },
  lyIPLinkMain: {
    lyIPLinkGift: leaf,
    lyIPLinkRecruit: { free: leaf, gift: leaf, prop: leaf },
    lyIPLinkShangHui: leaf,
    lyIPLinkSign: leaf,
    lyIPLinkYaoTa: { fight: leaf },
    lyIpLinkMainTaiSuiInvade: { fight: leaf },
  },
  lyActivityArtifact: {
    pfActivityArtifactGift: leaf,
    pfActivityArtifactLottery: { lottery: leaf, task: leaf },
    pfActivityArtifactSign: leaf,
  },
  lyActivityCeremony: {
    pfActivityCeremonyAutumnTask: leaf,
    pfActivityCeremonyMain: leaf,
    pfActivityCeremonyShop: leaf,
    pfActivityCeremonyTask: leaf,
    pfActivityCeremonyXDGift: leaf,
  },
  lyActivityXFCB: { pfXianLiangFuLi: leaf, pfXianShiShengXing: leaf, pfXinFuTeHui: leaf },
  lyActivityXSDH: { pfActivityExchang: leaf, pfActivityExchangTask: leaf, pfPreActivityExchangTask: leaf },
  lyFestivalActivityEverTree: { bp: leaf, customize: leaf, free: leaf, task: leaf },
  lyFestivalActivityMain: {
    lyActivityFestivalTask: {
      pfActivityFestivalAchieveTask: leaf,
      pfActivityFestivalDailyTask: leaf,
      pfActivityFestivalGaoShouYunJi: leaf,
    },
    lyFestivalActivityBattlePass: leaf,
    lyFestivalActivityBlessing: leaf,
    lyFestivalActivityEverTree: { bp: leaf, customize: leaf, free: leaf, task: leaf },
    lyFestivalActivityPrayTower: { gift: leaf, lottery: { 1: leaf, 10: leaf }, task: leaf },
    lyFestivalActivityQXCHMain: { gift: leaf, main: leaf, shangHui: leaf },
  },
  lyActivityBeginners: leaf,
  lyActivityMRSC: leaf,
  lyActivitySYXSEnter: leaf,
  lyActivityUpStar: leaf,
  lyActivityXRSC: leaf,
  lyBiographyReward: leaf,
  lyChatMain: leaf,
  lyDTGiftCost: leaf,
  lyMail: leaf,
  lyNewServerActivities: leaf,
  lyOptionalGift: leaf,
  lyXSCrazyDraw: leaf,
  lyXSOnlineReward: leaf,
  lyXSSevenLogin: leaf,
} as const;

type NamesIn<Plan, Prefix extends string = ''> = {
  [Key in keyof Plan & (string | number)]:
    | `${Prefix}${Key}`
    | (Plan[Key] extends object ? NamesIn<Plan[Key], `${Prefix}${Key}_`> : never);
}[keyof Plan & (string | number)];

/**
 * Names that systems add to the tree, each to be given a rule:
 *
 *     declare module '@/shell/redPoints/redPointTreePlan' { interface MoreRedPoints { lyWJMain_lyWJResPool: true } }
 */
// oxlint-disable-next-line typescript/no-empty-object-type
export interface MoreRedPoints {}

/** Every name of the tree, such as "lyDFMain_lyMakeMain_lianDan". */
export type RedPointName = NamesIn<typeof redPointTreePlan> | keyof MoreRedPoints;

import { PRICE_ICON } from '../priceIcon';
import { t, texts } from '../table';

export const places = texts({
  /** The names of the positions, by their numbers. */
  LYZMMAIN_1: ['', t('盟主', 'Leader'), t('副盟主', 'Vice leader'), t('护法', 'Protector'), t('盟众', 'Member')],
  LYZMMAIN_2: t('日志', 'Log'),
  LYZMMAIN_3: t('商铺', 'Shop'),
  LYZMMAIN_4: t('传音', 'Chat'),
  LYZMMAIN_5: t('在线%s/%s', '%s of %s online'),
  LYZMMAIN_6: t('%s级', 'Level %s'),
  LYZMMAIN_7: t('距下一级的建设', 'Construction to the next level'),
  LYZMMAIN_8: t('界盟已臻极盛', 'The sect has reached its highest level'),
  LYZMMAIN_9: t('告示牌空空如也', 'The notice board is empty'),
  LYZMMAIN_10: t('你已被请出界盟，可即刻另投他处', 'You were removed from the sect. You may join another at once'),
  ZM_SITE_lyZMJisi: t('祭坛', 'Altar'),
  ZM_SITE_lyZMWarMain: t('界盟战', 'Sect war'),
  ZM_SITE_lyZMMagic: t('秘阵', 'Magic'),
  ZM_SITE_lyZMBargainirg: t('珍宝', 'Bargain'),
  ZM_SITE_lyJMHongBao: t('红包树', 'Red packets'),
  ZM_SITE_lyZMDC: t('道场', 'Boss'),
  ZM_SITE_lyZMAssist: t('互助', 'Help'),
  ZM_SITE_lyGuildFight: t('斗法', 'Duels'),
  ZM_SITE_lyZMBuild: t('营建', 'Building'),
});

export const search = texts({
  PFZMSEARCH_10: t('建设%s', 'Built %s'),
  PFZMSEARCH_11: t('%s级', 'Level %s'),
  PFZMSEARCH_12: t('成员%s%s%s', 'Members %s%s%s'),
  PFZMSEARCH_13: t('诸盟', 'Sects'),
  PFZMSEARCH_14: t('寻访', 'Search'),
  PFZMSEARCH_15: t('输入盟名', 'Name of a sect'),
  PFZMSEARCH_16: t('未寻得此盟', 'No such sect'),
  PFZMSEARCH_17: t('独行不远，众行致远。加入一盟，或自立门户。', 'Join one of them, or light a hall of your own.'),
  /** By who may join; the last ones for an application that waits. */
  ZM_JOIN_0: t('加入', 'Join'),
  ZM_JOIN_1: t('申请', 'Apply'),
  ZM_JOIN_2: t('闭门', 'Closed'),
  ZM_JOIN_3: t('待复', 'Applied'),
  ZM_JOIN_LOW: t('境界未到', 'Too early'),
  ZM_JOIN_8: t('此盟只收%s以上的道友', 'This sect takes nobody below %s'),
  ZM_JOIN_4: t('申请已送达，静候盟主答复', 'Your application has arrived. The leader will answer it'),
  ZM_JOIN_5: t('此盟闭门谢客', 'This sect takes nobody at present'),
  ZM_JOIN_6: t('已入%s，山上灯火又多一盏', 'Welcome to %s. One more window is lit'),
  ZM_JOIN_7: t('离盟未久，%s后方可入盟或立盟', 'You left a sect not long ago. You can join or found one in %s'),
});

export const founding = texts({
  LYZMCREATE_0: t('开宗立盟', 'Found a sect'),
  LYZMCREATE_1: t('立盟', 'Found the sect'),
  LYZMCREATE_2: t('花费%s', 'Costs %s'),
  LYZMCREATE_3: t('界盟等级不足，此徽未解锁', 'This crest opens with the level of the sect'),
  LYZMCREATE_4: t('为界盟取名', 'Give the sect a name'),
  LYZMCREATE_5: t('山门初启，灯火长明', 'The gate is open, and the first lamp burns'),
  LYZMCREATE_6: t(
    `花费${PRICE_ICON}<color=#0f7b34>%s</color>，就此开宗立盟？`,
    `Found the sect for ${PRICE_ICON}<color=#0f7b34>%s</color>?`,
  ),
  LYZMCREATE_7: t('VIP', 'VIP'),
  LYZMCREATE_8: t('选择徽记', 'Choose a crest'),
  LYZMCREATE_9: t('%s级界盟', 'Level %s'),
  LYZMCREATE_10: t('VIP等级达到%s方可立盟', 'Reach VIP level %s first'),
  LYZMCREATE_11: t('需VIP%s', 'Needs VIP level %s'),
});

export const cards = texts({
  LYZMMINGTIE_0: t('界盟名帖', 'Sect'),
  /** By who may join. */
  LYZMMINGTIE_3: [t('来者不拒', 'Open to all'), t('需经审核', 'By application'), t('暂不收人', 'Closed')],
  LYZMMINGTIE_4: t('殿中无人', 'Nobody is here'),
  LYZMMINGTIE_5: t('此盟未留宣言', 'This sect says nothing about itself'),
  ZM_CARD_LEVEL: t('入盟境界', 'Lowest realm'),
  ZM_CARD_TERMS: t('入盟方式', 'Joining'),
  ZM_CARD_MEMBERS: t('成员', 'Members'),
  ZM_CARD_POWER: t('战力', 'Power'),
  LYZMRIZHI_0: t('界盟日志', 'Sect log'),
  ZM_LOG_EMPTY: t('日志尚未落笔', 'Nothing has been written yet'),
});

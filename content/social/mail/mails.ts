import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { parameters } from '../../parameters';
import { t, table } from '../../table';

export const lifetime = parameters({ mailTime: 30 });

/** The name of the mode whose link the parameter names. */
const MODE = '%|linkTable_txtDesc&txtDesc_name%|';

/** Letters of single modes that `MAIL_PRIZES` has replaced. */
const earlier = [
  ELogId.MAIL_ARENA_GOALS,
  ELogId.MAIL_JZFY_GOALS,
  ELogId.MAIL_SERVER_GIFT,
  ELogId.MAIL_JOURNEY,
  ELogId.MAIL_ROAD_CHESTS,
];

export default table(EXlsName.TXT_LOG, [
  {
    id: ELogId.MAIL_WELCOME,
    title: t('初入仙途', 'Welcome to the path'),
    _desc: t('%s道友，仙途漫漫，些许薄礼，聊作盘缠。', 'The path is long, %s. Take this small gift for the road.'),
  },
  {
    id: ELogId.MAIL_AMENDS,
    title: t('维护补偿', 'With our apologies'),
    _desc: t(
      '仙界修缮，多有叨扰。奉上%*%，聊表歉意。',
      'The world was closed for repairs. Please accept %*% for the wait.',
    ),
  },
  {
    id: ELogId.MAIL_PRIZES,
    title: t('未领之赏', 'Rewards that you left'),
    _desc: t(
      `${MODE}：道友已得而未领之赏，今随信奉上。`,
      `${MODE}: you had earned these rewards and not claimed them.`,
    ),
  },
  ...earlier.map((id) => ({
    id,
    title: t('未领之赏', 'Rewards that you left'),
    _desc: t('道友已得而未领之赏，今随信奉上。', 'You had earned these rewards and not claimed them.'),
  })),
  {
    id: ELogId.MAIL_NOTICE,
    subType: 1,
    title: t('仙界告示', 'A word from the keepers'),
    _desc: t(
      '日常任务每日零点重置，周常任务每周一重置。邮件过期即删，附件请及时领取。',
      'Daily tasks are reset at midnight, and weekly tasks on Monday. Mail is deleted when it expires, so claim your attachments in time.',
    ),
  },
  {
    id: ELogId.MAIL_FOX_LETTER,
    subType: 2,
    title: t('灯还亮着', 'The lamp is still lit'),
    _desc: t(
      '%s：\n听说你已迈出第一步。山路夜寒，随信附上%|globalItem_txtItem&txtItem_name%|，莫要迷了路。我在青丘等你。\n——青狐',
      'Dear %s,\nI hear that you have taken your first step. The mountain roads are dark, so I enclose a %|globalItem_txtItem&txtItem_name%|. I shall wait for you on the Green Hill.\nAzure Fox',
    ),
  },
  {
    id: ELogId.MAIL_FAIR_PLAY,
    subType: 1,
    title: t('谨防受骗', 'Beware of swindlers'),
    _desc: t(
      '仙界执事从不索要账号，也不私下售卖仙玉。若遇此事，请举报。',
      'The keepers never ask for your account, and never sell jade in private. Please report anyone who does.',
    ),
  },
  {
    id: ELogId.MAIL_BOSS_HOURS,
    subType: 1,
    title: t('群魔将至', 'A call to arms'),
    _desc: t(
      '虚空来敌与九州凶兽日日来犯。时间见“活动”的日常页，出力者按名次受赏。',
      'The void and the beasts of the Nine Seals attack every day. The Daily page of Events lists the hours, and all who fight are rewarded by rank.',
    ),
  },
  {
    id: ELogId.MAIL_DRAGON_LETTER,
    subType: 2,
    title: t('明日有雨', 'Rain tomorrow'),
    _desc: t(
      '%s：\n东海无事，只是潮声太静。明日我行雨路过你的山头，记得收起丹炉。\n——敖青',
      'Dear %s,\nAll is well in the Eastern Sea, if rather quiet. I am bringing rain past your mountain tomorrow, so take your furnace indoors.\nAo Qing',
    ),
  },
  {
    id: ELogId.MAIL_LION_LETTER,
    subType: 2,
    title: t('再添一炉香', 'More incense, please'),
    _desc: t(
      '%s：\n洞府我替你守着，无人敢近。只是香快燃尽了，回来时捎上一些。\n——狻猊',
      'Dear %s,\nI am guarding your cave, and nobody dares come near. The incense is running low, though. Bring some when you return.\nSuanni',
    ),
  },
]);

import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { parameters } from '../../parameters';
import { t, table } from '../../table';

export const lifetime = parameters({ mailTime: 30 });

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
      'The realm was closed for repairs. Please accept %*% for the wait.',
    ),
  },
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
      '%s：\n听说你已迈出第一步。山路夜寒，随信附上%|globalItem_txtItem&txtItem_name%|，莫要迷了路。我在青丘等你。',
      'Dear %s,\nI hear that you have taken your first step. The mountain roads are dark, so I enclose a %|globalItem_txtItem&txtItem_name%|. I shall wait for you on the Green Hill.',
    ),
  },
]);

import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { EStatusCode } from '@/core/constants/statusCode';
import { t, table, texts } from '../../table';

const ITEM = '%|globalItem_txtItem&txtItem_name%|';

export const log = table(EXlsName.TXT_LOG, [
  { id: ELogId.SECT_HELPED, _desc: t(`%s助%s寻得${ITEM}（%s）`, `%s helped %s: ${ITEM} (%s)`) },
  { id: ELogId.SECT_ASKS, _desc: t(`%s正在寻${ITEM}，同门可愿相助？`, `%s is looking for ${ITEM}. Who can help?`) },
  {
    id: ELogId.MAIL_SECT_HELP,
    title: t('同门相助之物', 'From your former sect'),
    _desc: t(
      '你离盟之前，同门已为你寻得这些。前路珍重。',
      'The others had found these for you before you left. Travel well.',
    ),
  },
]);

export const statusCodes = table(EXlsName.RC, [
  { id: EStatusCode.SECT_HELP_GONE, type: 0, txt: t('已有同门先一步相助', 'Somebody else was faster') },
]);

export default texts({
  LYZMASSIST_1: [t('我的求助', 'My requests'), t('同门求助', 'The others'), t('互助录', 'Log')],
  LYZMASSIST_2: t('点此求助', 'Ask for something'),
  LYZMASSIST_3: t('今日已协助 %s/%s 次', 'Help given today: %s/%s'),
  LYZMASSIST_5: t('互助宝匣', "Helper's chest"),
  LYZMASSIST_6: t('今日协助同门满次数即可开启', 'Opens once you have helped often enough today'),
  LYZMASSIST_7: t('所求之物', 'What do you need?'),
  LYZMASSIST_8: t('告知同门', 'Tell the others'),
  LYZMASSIST_9: t('求助', 'Ask'),
  LYZMASSIST_10: t('请先选择所求之物', 'Choose something first'),
  LYZMASSIST_11: t('领取', 'Claim'),
  LYZMASSIST_12: t('尚需同门再助几次', 'It still needs more helping hands'),
  LYZMASSIST_13: t('与我相关', 'About me'),
  LYZMASSIST_14: t('同门之间', 'Among the others'),
  LYZMASSIST_16: t('我', 'you'),
  LYZMASSIST_17: t('今日免费协助：%s/%s', 'Free help left: %s/%s'),
  LYZMASSIST_18: t('今日付费协助：%s/%s', 'Paid help left: %s/%s'),
  LYZMASSIST_19: t('协助', 'Help'),
  LYZMASSIST_20: t('<img src=%s width=26 height=26 align=center/>%s', '<img src=%s width=26 height=26 align=center/>%s'),
  LYZMASSIST_21: t('今日协助次数已尽，明日再来', 'You have given all your help for today'),
  LYZMASSIST_22: t('尚有互助奖励未领取，领取后方可离开', 'Claim what your helping hands have earned before you leave'),
  LYZMASSIST_23: t('自己', 'Yours'),
  LYZMASSIST_24: t('还没有互助的故事', 'No story to tell yet'),
  LYZMASSIST_25: t('宝匣今日已开', 'You have opened it today'),
  LYZMASSIST_26: t('此物已在求助之中', 'You are asking for this already'),
  LYZMASSIST_27: t('自己的求助，须等同门相助', 'Only the others can help you with this'),
  LYZMASSIST_29: t('每助一次得功勋%s', 'Each earns %s merit'),
  LYZMASSIST_28: t('此刻无人求助。晚些再来看看', 'Nobody needs help right now. Look in again later'),
}); // prettier-ignore

import { t, texts } from '../../table';

export default texts({
  LYZMMAGIC_0: t('%s · %s级', '%s · level %s'),
  LYZMMAGIC_1: t('祭灯', 'Light a lantern'),
  LYZMMAGIC_2: t('重置', 'Reset'),
  LYZMMAGIC_3: t('六灯长明', 'All lanterns burn for good'),
  LYZMMAGIC_4: t('首次重置，所费无几。', 'The first reset is cheap. '),
  LYZMMAGIC_5: t(
    '花费%s重置%s？将返还%s的功勋和%s的仙石。',
    'Spend %s to reset the %s? It returns %s of the merit and %s of the spirit stones.',
  ),
  LYZMMAGIC_6: t('此阵已至圆满', 'This art cannot rise any further'),
  LYZMMAGIC_7: t('祭灯所需不足', 'You lack what the lantern needs'),
  LYZMMAGIC_11: t('此阵尚在一级，无需重置', 'This art is still at its first level'),
  LYZMMAGIC_12: t('今日不再提醒%s', 'No reminders of the %s today'),
});

import { t, texts } from '../table';

export default texts({
  FORMATION_FRONT: t('前排', 'Front'),
  FORMATION_BACK: t('后排', 'Back'),
  FORMATION_QUICK_SET: t('一键上阵', 'Auto-fill'),
  FORMATION_EFFECTS: t('阵营光环', 'Camp effects'),
  LYFORMATION_1: t('确认布阵', 'Confirm'),
  LYFORMATION_2: t('开始战斗', 'Fight'),
  LYFORMATION_3: t('至少需要上阵一名神魔', 'At least one card must be placed'),
  LYFORMATION_5: t('未找到该神魔', 'This card cannot be found'),
  LYFORMATION_6: t('保存阵容', 'Save'),
  LYFORMATION_7: t('阵容已保存', 'Formation saved'),
  LYFORMATION_16: t('第%s队', 'Team %s'),
  LYFORMATION_17: t('该神魔已在第%s队上阵', 'This card stands in team %s'),
  LYFORMATION_22: t('%s必须上阵', '%smust be in the formation'),
  LYFORMATION_23: t('%s与其共鸣的%s不可同时上阵', '%s mirrors %s, so they cannot fight together'),
  LYFORMATION_24: t('该神魔不可下阵', 'This card must stay in the formation'),
  LYFORMATION_25: t('该试用神魔的次数已用尽', 'This trial card has no battles left'),
  LYFORMATION_26: t('该试用神魔已到期', 'This trial card has expired'),
  PFSMMAINFORMATION_0: t('阵容已改动，是否保存？', 'The formation has changed. Save it?'),
});

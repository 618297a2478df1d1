import { t, texts } from '../../table';

export default texts({
  TREASURE_POWER: t('战力', 'Power'),
  /** By quality. */
  TREASURE_QUALITIES: ['', t('凡品', 'Common'), t('良品', 'Fine'), t('灵品', 'Rare'), t('玄品', 'Mystic'), t('天品', 'Heavenly'), t('神品', 'Divine'), t('圣品', 'Sacred')],
  PFLBUPLV_2: t('达到%s后可继续升级', 'Levels go on from %s'),
  LYSQLBUPLVRESULT_0: t('突破成功', 'Breakthrough'),
  LYSQLBUPSTARRESULT_0: t('基础属性', 'Attributes'),
  LYSQLBUPSTARRESULT_1: t('神器技能', 'Artifact skill'),
  LYSQLBUPSTARRESULT_2: t('灵宝技能', 'Treasure skill'),
  LYSQLBUPSTARRESULT_3: t('升星成功', 'A new star'),
}); // prettier-ignore

import { t, texts } from '../../table';

export default texts({
  LINGBAO_SPEED: t('修炼速度', 'Cultivation speed'),
  LINGBAO_GAIN: t('修为获取', 'Cultivation gain'),
  LYITEMDETAIL_26: t('灵宝故事', 'Story'),
  LYLBNEW_0: t('获得灵宝', 'A new treasure'),
  /** By `lingBaoSortType`. */
  PFLBLIST_1: [t('按品质', 'By quality'), t('按等级', 'By level'), t('按属性', 'By bonus')],
  PFLBLIST_2: t('尚未拥有灵宝', 'You own no treasure yet'),
  FIRST_TREASURE: t('集齐碎片，即可唤醒灵宝。\n点击此处前往获取。', 'Gather its fragments, and a treasure wakes. Tap here to see where to get them.'),
  PFLBLIST_3: t('%s级', 'Level %s'),
  PFLBLIST_4: t('修炼', 'Cultivation'),
  /** By `ELBSUIPIANSTATE`. */
  PFLBSUIPIAN_0: [t('可合成', 'Ready to compose'), t('可升星', 'Ready for a star'), t('已拥有', 'Owned'), t('未拥有', 'Not owned'), t('已满星', 'At the last star')],
  PFLBUPLV_0: t('生效上限', 'Step limit'),
  PFLBUPLV_1: t('技能：%s', 'Skill: %s'),
  PFLBUPSTAR_0: t('任意%s', 'Any %s'),
  PFLBUPSTAR_1: t('请先选择要消耗的碎片', 'Pick the fragments to spend first'),
  PFLBUPSTAR_2: t('此灵宝已满星', 'This treasure has all its stars'),
  LYLBSPEND_0: t('选择碎片', 'Pick fragments'),
  LYLBSPEND_1: t('已选 %s/%s', 'Picked %s/%s'),
  LYLBSPEND_2: t('没有该品质的多余碎片', 'No spare fragments of this quality'),
  LYLBSPEND_3: t('最大', 'Max'),
}); // prettier-ignore

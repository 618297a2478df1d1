import { t, texts } from '../../table';

export default texts({
  /** By the artifact's `type`. */
  PFBQMAIN_0: ['', t('兵刃', 'Weapon'), t('宝珠', 'Jewel'), t('法器', 'Vessel'), t('幡旗', 'Banner')],
  FIRST_ARTIFACT: t(
    '集齐碎片，即可唤醒神器。\n商会的珍宝铺出售碎片。',
    'Gather its fragments, and an artifact wakes. The Treasury in the Market sells them.',
  ),
  PFBQMAIN_2: t('尚未拥有神器', 'You own no artifact yet'),
  PFBQMAIN_5: t('神器传说', 'Legend'),
  PFBQMAIN_14: t('%s已开启', '%s has awakened'),
  PFBQMAIN_15: t('神器已达最高等级', 'This artifact is at its highest level'),
  PFBQMAIN_17: t('神器等级受境界限制，是否前往修炼？', 'Your realm limits the level of artifacts. Go and cultivate?'),
  PFSQDETAIL_1: t('开启', 'Awaken'),
  PFSQDETAIL_2: t('配置', 'Slots'),
  PFSQDETAIL_3: t('使用中', 'In use'),
  LYSQATTR_0: t('属性总览', 'Totals'),
  LYSQUPSTAR_1: t('神器升星', 'Raise star'),
  LYBQPEIZHI_1: t('阵位%s', 'Slot %s'),
  LYBQPEIZHI_2: t('我的神器', 'Armoury'),
  LYBQPEIZHI_5: t('阵位已满，请先卸下一件神器', 'All slots are taken. Remove an artifact first.'),
  LYBQPEIZHI_6: t('点击下方的神器即可配置', 'Tap an artifact below to fill this slot'),
  LYBQPEIZHI_9: t('点击配置或卸下，长按查看技能', 'Tap to add or remove. Hold to read the skill.'),
  LYBQSUIPIAN_0: t('神器碎片', 'Fragments'),
  LYBQSUIPIAN_1: t('获取途径', 'Sources'),
});

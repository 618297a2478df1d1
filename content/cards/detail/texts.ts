import { PRICE_ICON } from '../../priceIcon';
import { t, texts } from '../../table';

const onPaper = (chinese: string, english: string) =>
  t(`<color=#644e3d>${chinese}</color>`, `<color=#644e3d>${english}</color>`);

export default texts({
  // The details
  CARD_AURA: t('光环', 'Aura'),
  CARD_BIOGRAPHY: t('传记', 'Story'),
  CARD_LOCK: t('锁定', 'Lock'),
  CARD_LOCKED: t('已锁定', 'Locked'),
  CARD_RESET: t('重塑', 'Reset'),
  CARD_SKIN: t('皮肤', 'Skins'),
  CARD_GO_TO: t('%s%s', '%s: %s'),
  LYSMCARDDETAIL_6: t('锁定成功', 'Locked'),
  LYSMCARDDETAIL_7: t('解锁成功', 'Unlocked'),
  LYSMCARDDETAIL_9: t('当前无须重塑', 'This card needs no reset'),
  LYSMCARDDETAIL_10: onPaper(`是否花费${PRICE_ICON}<color=#0f7b34>%s</color>重塑此神魔？`, `Spend ${PRICE_ICON}<color=#0f7b34>%s</color> to reset this card?`),
  LYSMCARDDETAIL_11: onPaper('该神魔已上阵，是否重塑此神魔？', 'This card is in your formation. Reset it anyway?'),
  LYSMCARDDETAIL_12: onPaper('该神魔锁定，是否解除锁定？', 'This card is locked. Unlock it?'),
  LYSMCARDDETAIL_13: onPaper('该神魔已在共鸣中，是否解除共鸣？', 'This card is in resonance. Take it out?'),
  LYSMCARDDETAIL_14: onPaper('是否重塑该神魔？', 'Reset this card? What its levels cost comes back.'),
  LYSMCARDDETAIL_15: t('功能开发中，敬请期待', 'Coming soon'),

  // Levels and attributes
  CardAttr: [t('攻击', 'Attack'), t('生命', 'Health'), t('物防', 'Defence'), t('法防', 'Magic def.')],
  PFSMCARDDETAILATTR_1: t('突破', 'Breakthrough'),
  PFSMCARDDETAILATTR_9: t(
    '当前神魔的等级上限受境界影响，请提升境界，即可解锁更高的神魔等级上限，是否前往修炼？',
    'Your realm limits the level of your cards. Go and cultivate to raise that limit?',
  ),
  PFSMCARDDETAILATTR_11: t('升%s级', '+%s level{s}'),
  PFSMCARDDETAILATTR_12: t('当前神魔使用聚灵阵的共鸣等级', 'This card takes its level from the array of resonance'),
  LYDETAILATTR_0: t('属性详情', 'Attributes'),
  LYSMCARDDETAILATTR_0: t('<color=#e7b575><size=28>基础属性：</size></c>', '<color=#e7b575><size=28>Base attributes</size></c>'),
  LYSMCARDDETAILATTR_1: t('特殊属性', 'Special attributes'),
  LYSMCARDDETAILATTR_2: t('阵营属性', 'Camp attributes'),
  LYSMCARDTUPO_1: t('突破', 'Break through'),
  LYSMCARDTUPO_3: t('神魔突破', 'Breakthrough'),
  LYSMCARDTUPO_4: t('无技能提升', 'No skill improves'),

  // Stars
  CARD_PREVIEW: t('预览', 'Preview'),
  CARD_STAR_PREVIEW: t('升星预览', 'Stars ahead'),
  CARD_STAR_CLASSES: t('星阶详情', 'Star classes'),
  PFSMCARDDETAILUPSTAR_3: t('· 当前为最大星级，无法继续升星 ·', '· This card has reached its highest star ·'),
  PFSMCARDDETAILUPSTAR_4: t('属性提升:', 'Attributes:'),
  PFSMCARDDETAILUPSTAR_6: t('是否献祭以下神魔进行升星？', 'Sacrifice these cards for the star?'),
  PFSMCARDDETAILUPSTAR_7: t('神魔升星', 'Raise star'),
  PFSMCARDDETAILUPSTARCLASS_0: t('点击各星可分别激活,当激活<color=#65c363>四个星阶</c>可完成升星', 'Tap a star to light it. <color=#65c363>All four classes</c> make the next star.'),
  PFSMCARDDETAILUPSTARCLASS_1: t('·解锁所有星阶自动升星·', '· The star rises once all classes are lit ·'),
  PFSMCARDDETAILUPSTARCLASS_2: ['', t('星阶一', 'Class I'), t('星阶二', 'Class II'), t('星阶三', 'Class III'), t('星阶四', 'Class IV')],
  PFSMCARDDETAILUPSTARCLASS_3: t('该星阶升星完成', 'This class is complete'),
  LYSMCARDUPSTARCLASS_0: t('激活条件', 'Requirements'),
  LYSMCARDUPSTARCLASS_1: t('<color=#0f7b34>(%s%d星)</color>', '<color=#0f7b34>%s (%d star{s})</color>'),
  LYSMCARDUPSTARCLASS_2: t('解锁%s第%s星阶,获得以下提升:', '%s gains from class %s:'),
  CARD_CLASS_NUMERALS: ['', t('一', 'I'), t('二', 'II'), t('三', 'III'), t('四', 'IV')],
  LYSMCARDUPSTARCLASS_3: t('满足以下任意一个条件后可继续升星\n', 'Meet any of these to go on\n'),
  LYSMCARDUPSTARCLASS_4: t('满足条件后可继续升星\n', 'Meet this to go on\n'),

  // Results
  LYSMCARDUPSTARRESULT_1: t('等级：', 'Level '),
  LYSMCARDUPSTARRESULT_2: t('以下内容可解锁', 'This realm brings'),
  LYSMCARDUPSTARRESULT_3: t('返还材料', 'Returned to you'),
  CARD_RESULT_TITLES: ['', t('修为精进', 'Level up'), t('突破成功', 'Breakthrough'), t('升星成功', 'A new star')],
  CARD_NEW_SKILL_TITLES: ['', t('天赋觉醒', 'Talent awakened'), t('领悟新技能', 'New skill'), t('勾玉共鸣', 'Magatama pair'), t('领悟新技能', 'New skill')],
  CARD_POWER: t('战力', 'Power'),

  // Potential
  CARD_POTENTIAL: t('潜能', 'Potential'),
  CARD_POTENTIAL_AWAKEN: t('觉醒潜能', 'Awaken'),
  CARD_POTENTIAL_HINT: t('每升一星，便可多唤醒一重潜能', 'Each further star awakens one more potential'),
  CARD_POTENTIAL_IN_USE: t('使用中', 'In use'),
  PFSMCARDDETAILPOTENTIAL_1: t('%s星解锁', 'Opens at %s star{s}'),
  PFSMCARDDETAILPOTENTIAL_2: t('请先解锁上一个星级', 'Awaken the previous star first'),
  LYPOTENTIALCHANGE_1: t('潜能切换', 'Change potential'),
  LYPOTENTIALCHANGE_3: t('替换成功', 'Potential changed'),

  // Skills
  CARD_TOOL_FORGET: t('遗忘', 'Forget'),
  CARD_TOOL_RESET: t('重置', 'Reset'),
  LYSMCARDDETAILSKILL_0: t('暂未有解锁天赋技能', 'No talent has awakened yet'),
  LYSMCARDDETAILSKILL_1: [t('%s级觉醒：', 'Level %s: '), t('%s星觉醒：', '%s star{s}: ')],
  LYSKILLDETAIL_1: t('升级条件：神魔达到%s自动升级', 'Improves by itself at %s'),
  LYSKILLDETAIL_2: t('升级后效果：', 'Then: '),
  LYSKILLDETAIL_5: t('法器遗忘', 'Forget tool'),
  LYSKILLDETAIL_6: t('法器遗忘后将清空当前技能，同时返还部分激活和升级消耗的材料', 'The skill is removed, and a part of what it cost comes back'),
  LYSKILLDETAIL_7: t('遗忘消耗', 'Cost'),
  LYSKILLDETAIL_8: t('法器重置', 'Reset tool'),
  LYSKILLDETAIL_9: t('法器重置后将初始当前技能，返还所有升级消耗的材料', 'The skill returns to its first level, and all that its levels cost comes back'),
  LYSKILLDETAIL_10: t('重置消耗', 'Cost'),
  LYSKILLDETAIL_12: t('当前无需重置', 'There is nothing to reset'),

  // Biographies and other players' cards
  CARD_PORTRAIT: t('神魔', 'Portrait'),
  CARD_SKILLS: t('技能', 'Skills'),
  CARD_READ: t('展卷', 'Read'),
  CARD_MODEL_POWER: t('初见之时，手持专属魂器', 'As first met, with its own soul weapon'),
  CARD_CHAPTER_OWN: t('与其结缘', 'Own this card'),
  CARD_CHAPTER_STAR: t('升至%s星', 'Reach %s star{s}'),
  LYSMCARDZJ_0: t('暂无介绍...', 'Nothing is written yet…'),
  LYSMCARDZJ_1: t('暂无名', 'Nameless'),
  LYSETTINGUSER_10: t('神魔信息', 'Card details'),
}); // prettier-ignore

import { PRICE_ICON } from '../priceIcon';
import { t, texts } from '../table';

export default texts({
  LYFORMATION_14: t('阵中神魔皆已倒下，是否重新布阵？', 'Every card of this formation has fallen. Choose others?'),
  LYFORMATION_15: t('阵中尚无神魔，是否前往布阵？', 'No card stands in this formation yet. Choose some?'),

  LYCARDSELECTSPEND_0: t('已经选择：<color=#65c363>%d</color>/%d', 'Chosen: <color=#0f7b34>%d</color>/%d'),
  LYCARDSELECTSPEND_1: t('材料选择', 'Choose materials'),
  LYCARDSELECTSPEND_2: t('选择数量已达上限', 'You cannot choose any more'),
  LYCARDSELECTSPEND_3: t('不可选择重复的神魔', 'You cannot choose the same card twice'),
  LYCARDSELECTSPEND_4: t('暂无可选择的神魔', 'There is no card to choose'),
  LYCARDSELECTSPEND_5: t(
    '当前该神魔正在<color=#0f7b34>聚灵阵</color>共鸣中，是否选择该神魔？',
    'This card is in the <color=#0f7b34>array of resonance</color>. Choose it anyway?',
  ),
  LYCARDSELECTSPEND_6: t(
    '当前该神魔正在<color=#0f7b34>%s</color>上阵中，是否选择该神魔？',
    'This card stands in <color=#0f7b34>%s</color>. Choose it anyway?',
  ),
  LYCARDSELECTSPEND_7: t(
    '当前该神魔正在<color=#0f7b34>%s</color>上阵中，并处于<color=#0f7b34>聚灵阵</color>共鸣中，是否选择该神魔？',
    'This card stands in <color=#0f7b34>%s</color> and in the <color=#0f7b34>array of resonance</color>. Choose it anyway?',
  ),
  LYCARDSELECTSPEND_8: t(
    '<color=#8FFFD2>%s</color>最少保留一名神魔上阵',
    '<color=#8FFFD2>%s</color> must keep at least one card',
  ),
  PFZSDREPLACE_3: t('只能选择同名神魔', 'Choose copies of the same card'),
  PFZSDREPLACE_4: t('所选神魔须为同名神魔', 'All chosen cards must be copies of one card'),

  LYCARDSPENDCONFIRMATION_0: t('神魔融合', 'Fuse cards'),
  LYCARDSPENDCONFIRMATION_1: t('是否要献祭以下神魔融合新的神魔？', 'Sacrifice these cards to fuse a new one?'),
  LYCARDSPENDCONFIRMATION_2: t('恭喜你获得新神魔', 'A new card has joined you'),
  LYCARDSPENDCONFIRMATION_3: t('获得神魔', 'New card'),
  LYCARDSPENDCONFIRMATION_4: t(
    '您选择的神魔中包含珍贵的神/圣品质的神魔,是否仍然选择消耗?',
    'Your choice includes a precious god or saint. Give it up anyway?',
  ),

  LYSMMAIN_0: t('精粹', 'Essences'),
  LYSMMAIN_1: t('神魔', 'Cards'),
  LYSMMAIN_2: t('图鉴', 'Collection'),
  LYSMMAIN_4: t('卡牌总容量已达上限，无法再扩容', 'Your card capacity is at its limit'),
  LYSMMAIN_5: t(
    `<color=#644e3d>是否花费${PRICE_ICON}<color=#65c363>%s</color>扩容<color=#65c363>%s</color>个槽位?</color>`,
    `<color=#644e3d>Spend ${PRICE_ICON}<color=#0f7b34>%s</color> on <color=#0f7b34>%s</color> more places?</color>`,
  ),
  LYSMMAIN_6: t('暂无任何神魔精粹', 'You have no card essences'),
  LYSMMAIN_7: t('暂无任何神魔', 'You have no cards here'),
  PFSMMAINSUIPIAN_0: t('暂无可合成神魔', 'No card can be composed yet'),
  CARD_CLAIM_ALL: t('一键领取', 'Claim all'),
  CARD_COLLECTED: t('已收集 <color=#65c363>%s</color>/%s', 'Collected <color=#65c363>%s</color>/%s'),

  LYSMCARDCAMPSELECT_0: t('当前<color=#e7b575>%s阵营</color>加成:', 'Bonus of the <color=#e7b575>%s camp</color>: '),
  CARD_CAMP_TITLE: t('选择阵营', 'Choose a camp'),
  CARD_CAMP_HINT: t(
    '圣品神魔可择一阵营出战，并获得其加成。',
    'A saint fights for the camp you choose, and gains its bonus.',
  ),
  LYWMZBCITYMAP_11: t('%s级', 'Lv %s'),

  CARD_SHARE_WAIT: t('%s秒后可再次分享', 'You can share again in %s second{s}'),
  PFITEMDETAILXIRANG_16: t('吞噬成功！', 'Devoured!'),
  PFITEMDETAILXIRANG_17: t('洗炼成功！', 'Refined!'),
});

import { t, texts } from '../../table';

export default texts({
  LYXLMAIN_2: t('打坐', 'Meditate'),
  LYXLMAIN_3: t('本尊战力', 'Own power'),
  LYXLMAIN_4: t('神器', 'Artifacts'),
  LYXLMAIN_5: t('仙术', 'Spells'),
  LYXLMAIN_6: t('灵宝', 'Treasures'),
  LYXLMAIN_7: '<color=#eebb6a>%s</c>:<color=#65c363><b>%s</b></c>',
  LYXLMAIN_9: t('·%s重天', ' · %s'),
  LYXLMAIN_10: t('当前无法进行突破度劫', 'You cannot face a tribulation now'),
  LYXLMAIN_11: t('灵脉', 'Veins'),
  LYXLMAIN_12: t('游艺', 'Games'),

  CULTIVATION_LEVEL: t('%s级·%s', 'Lv %s · %s'),
  LYDZXLMAIN_1: t('基础修为 +%s/十秒', 'Base gain +%s per 10 s'),
  LYDZXLMAIN_2: t('圆满还需：', 'Full in '),
  LYDZXLMAIN_3: t('囊中没有修为丹', 'You have no cultivation pills'),
  LYDZXLMAIN_4: t('今日已服用：<color=%s>%s</c>/%s', 'Taken today: <color=%s>%s</c>/%s'),
  LYDZXLMAIN_5: t('尚有试炼未达成', 'Complete the tasks around you first'),
  LYDZXLMAIN_6: t('请先领取全部试炼奖励', 'Claim the rewards of all four tasks first'),
  LYDZXLMAIN_8: t('修为 +', 'Cultivation +'),
  LYDZXLMAIN_9: t('此试炼尚未达成', 'This task is not complete yet'),
  // The question is only a reminder: pills give as much afterwards, and the day's limit even rises with the realm.
  LYDZXLMAIN_10: t(
    '现在渡劫吗？今日未服的修为丹，渡劫后仍可服用。',
    "Face the tribulation now? You can still take today's remaining pills afterwards.",
  ),
  LYDZXLMAIN_11: t('加成所得：每十秒 +%s', 'From bonuses: +%s per 10 s'),
  LYDZXLMAIN_12: t('丹药', 'Pills'),
  LYDZXLMAIN_13: t('加成', 'Bonuses'),
  LYDZXLMAIN_14: t('炼丹', 'Alchemy'),
  LYDZXLMAIN_15: t('仙途', 'The path'),
  LYDZXLMAIN_16: t('境界', 'Realms'),
  LYDZXLMAIN_17: t('突破', 'Advance'),
  LYDZXLMAIN_18: t('渡劫', 'Ascend'),

  LYXLJIACHENG_0: t('加成：', 'Bonus: '),
  LYXLJIACHENG_1: t('修炼速度 = 基础 ×（1 + 加成）+ 固定加成', 'Speed = base × (1 + bonus) + flat bonus'),
  LYXLJIACHENG_2: t('基础速度随境界提升。', 'The base grows with your level.'),
  LYXLJIACHENG_3: t('当前基础：<color=#65c363>%s</c>', 'Your base: <color=#65c363>%s</c>'),
  LYXLJIACHENG_4: t('/十秒', ' per 10 s'),
  LYXLJIACHENG_5: t('修炼加成', 'Bonuses'),
  LYXLJIACHENG_6: t('修炼速度', 'Speed'),
  LYXLJIACHENG_7: t('总加成', 'Total bonus'),
  LYXLJIACHENG_8: t('前往', 'Go'),

  LYLVSHOW_0: t('神魔等级上限 %s · 每日修为丹 %s', 'Cards up to level %s · %s pill{s} a day'),
  LYLVSHOW_1: t('开启：%s', 'Opens: %s'),
  LYLVSHOW_2: t('、', ', '),
  LYLVSHOW_11: t('基础修为 +%s 至 +%s/十秒', 'Base gain +%s to +%s per 10 s'),
  LYLVSHOW_10: t('%s–%s级', 'Levels %s–%s'),

  LYXLTUPO_0: t('暂时不能突破', 'There is no further step for now'),
  LYXLTUPO_2: t('突破所需的修为不足', 'You need more cultivation for this step'),
  LYXLTUPO_TRIALS: t('此境试炼已领取 %s/%s，全部领取后方可渡劫', "Claim this realm's tasks first: %s/%s"),
  LYXLTUPO_MISSING: t('尚缺%s', 'Still missing: %s'),
  LYXLTUPO_COST: t('渡劫所需', 'It takes'),
  LYXLTUPO_4: t(
    '使用<color=#65c363>%s</c>可突破成为<color=#65c363>%s</c>',
    'Leave <color=#65c363>%s</c> for <color=#65c363>%s</c>',
  ),

  LYXWOFFLINE_0: t('闭关归来', 'Back from seclusion'),
  LYXWOFFLINE_1: t('闭关时长', 'Time away'),
  LYXWOFFLINE_2: t('吸纳', 'Absorb'),

  LYITEMDETAIL_28: t(
    '<color=%s>%s</c>已达到永久服用上限（%s个）',
    '<color=%s>%s</c>: you have taken all %s that you can',
  ),
});

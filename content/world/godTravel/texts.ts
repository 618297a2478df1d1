import { t, texts } from '../../table';

export default texts({
  SY_ACCRUED: t('已神游', 'Travelling for'),
  SY_CAP: t('上限 %s', 'Holds up to %s'),
  SY_VIP: t('VIP', 'VIP'),
  SY_DETAILS: t('查看', 'Details'),
  SY_RETURN: t('元神归位', 'Your spirit returns'),
  SY_GAINS: t('神游所得', 'Travel gains'),
  SY_AVERAGE: t('天下境界', 'World level'),
  SY_RISE: t('神游收益提升', 'Yield raised'),
  SY_TAP_TO_CLOSE: t('点击空白处关闭', 'Tap anywhere to close'),
  SY_STEER: t('按住拖动，御剑而行', 'Drag anywhere to steer'),

  LYSYREWARDS_0: t('元神方才出游，尚无所得', 'Your spirit has only just set out'),
  LYSYREWARDS_1: t(
    '游历值已满（%s/%s），本次不会获得游历值。仍要领取吗？',
    'Your travel points are full (%s/%s), so this claim adds none. Claim anyway?',
  ),
  LYSYREWARDS_3: t('VIP修为加成 +%s', 'VIP cultivation bonus +%s'),

  LYSYQUICK_0: t('快速神游', 'Quick travel'),
  LYSYQUICK_2: t('今日剩余次数：', 'Left today: '),
  LYSYQUICK_3: t('今日免费次数：', 'Free today: '),
  LYSYQUICK_5: t('今日次数已用完', 'None left today'),
  LYSYQUICK_7: t(
    '游历值已满，本次不会获得游历值。可先前往派遣消耗，仍要继续吗？',
    'Your travel points are full, so this travel adds none. Dispatches use them up. Travel anyway?',
  ),
  LYSYQUICK_8: t('前往派遣', 'Dispatch'),

  LYSYLILIAN_1: t('已神游 %s', 'Travelling for %s'),
  LYSYLILIAN_4: t(
    '持神游令，每日可免费快速神游%s次，另可购买%s次',
    'With the token: %s free quick travels a day, and %s more to buy',
  ),
  LYSYLINGMAINHELP_0: t('天下平均境界', "The world's average level"),
  LYBUILDINGEVENTSHENYOU_0: t('/分钟', '/min'),
});

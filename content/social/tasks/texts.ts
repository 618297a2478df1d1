import { t, texts } from '../../table';

export default texts({
  MissonRewardType: [t('日常', 'Daily'), t('周常', 'Weekly'), t('成就', 'Feats')],
  MissonRewardTarget: t('%s活跃度达到%s可领取', '%s activity of %s opens this chest'),
  LYRWMAIN_0: t('重置倒计时：', 'Resets in '),
  LYRWMAIN_1: t('活跃度', 'Activity'),
  LYRWMAIN_2: t('功成名就', 'A name to remember'),
  LYRWMAIN_3: t('已领取 %s / %s', '%s of %s feats claimed'),
  LYRWMAIN_4: t('活跃 +%s', '+%s activity'),
  LYRWMAIN_5: t('宝箱奖励', 'Chest'),

  LYACTIVITYBEGINNERS_0: t('初入仙途', 'The fox’s gifts'),
  LYACTIVITYBEGINNERS_1: t(
    '一步一礼。走完这段路，青狐便与你同行。',
    'A gift for every step. Walk them all, and the Azure Fox joins you.',
  ),
  LYACTIVITYUPSTAR_0: t('星辉加身', 'Star by star'),
  LYACTIVITYUPSTAR_1: t('神魔每添一星，便有一份厚礼。', 'Each new star on your best card brings a reward.'),
  LYACTIVITYUPSTAR_2: t('首充好礼', 'First recharge'),

  LYBIOGRAPHY_0: t('推进主线后开启此章', 'Follow the main story to open this chapter'),
  LYBIOGRAPHY_1: t('第%s章 %s', '%s. %s'),
  LYBIOGRAPHY_2: t('仙途纪事', 'Your story'),
  LYBIOGRAPHY_3: t(
    '行过的路，皆成篇章。每章都有奖励可领。',
    'Every road you walk becomes a chapter, and every chapter has its rewards.',
  ),
  LYEXPLORETASK_0: t('踏遍山河', 'Far and wide'),
  LYEXPLORETASK_1: t(
    '在地图上完成探索，积累探索值开启宝箱。',
    'Complete these tasks on the map to unlock the rewards below.',
  ),
  LYEXPLORETASK_2: t('探索值', 'Explored'),

  LYZCXUANSHANGDETAIL_10: t('没有可刷新的任务', 'There is no task to refresh'),
  PFDAILYCHARGE_0: t('累计充值%s天', 'Days with a recharge: %s'),
});

import { t, texts } from '../../table';

export default texts({
  LYACTIVITYSJLBCHALLENGE_2: t('单场伤害超过%s，可晋升%s级', 'Deal more than %s in one fight for level %s'),
  LYACTIVITYSJLBCHALLENGE_4: t('神影将于%s后隐去', 'The shadow leaves in %s'),
  LYACTIVITYSJLBCHALLENGE_5: t('战功已登绝顶', 'You have reached the highest level'),
  LYACTIVITYSJLBCHALLENGE_6: t('尚无战功', 'No level yet'),

  LYACTIVITYSYXSENTER_1: t('本期礼包已全部购入', 'You have all of these packs'),
  SYXS_FIGHT: t('上山', 'Climb'),
  SYXS_STICKS: t('求签', 'Oracle'),
  SYXS_PACKS: t('干戚礼', 'Packs'),
  SYXS_TERMS: t('结缘', 'His terms'),
  SYXS_PRIZES: t('神影所遗', 'What it leaves behind'),
  SYXS_BEST: t('最高伤害', 'Best damage'),
  SYXS_TASKS: t('战功簿', 'Tasks'),
  SYXS_TIERS: t('等阶', 'Levels'),
  SYXS_TIER_REWARDS: t('每日战功奖励', 'Your reward for each day of battle'),
  SYXS_YOUR_TIER: t('我的等阶', 'Your level'),
  SYXS_NO_TIER: t('伤害达到一级后，每日有奖', 'Rewards begin with level 1'),
  SYXS_RANK_REWARDS: t('榜单奖励', 'Rewards'),

  LYACTIVITYSYXSCLAIM_0: t('前往', 'Go'),
  LYACTIVITYSYXSCLAIM_1: t('已达成 %s/%s', '%s of %s fulfilled'),
  SYXS_JOIN: t('请刑天出山', 'Call him down'),
  SYXS_JOINED: t('刑天已至', 'He is with you'),
  SYXS_STORY: t('生平', 'His story'),

  /** By kind of stick. */
  LYACTIVITYSYXSDRAWLOTS_2: ['', t('下签', 'Lower'), t('中签', 'Middle'), t('上签', 'Upper')],
  SYXS_DRAW: t('求一签', 'Draw a stick'),
  SYXS_STICKS_LEFT: t('余签', 'Sticks left'),
  SYXS_GUARANTEE: t('签之内，上签必尽出', 'more, and all upper sticks are out'),
  SYXS_GUARANTEED: t('上签已尽出', 'All upper sticks have come'),

  SYXS_PREVIEW: t('试看', 'Preview'),

  LYACTIVITYSYXSRANK_1: t('最高伤害', 'Best damage'),

  SYXS_HARM: t('本场伤害', 'Damage of this fight'),
  SYXS_NEW_RECORD: t('新纪录', 'New record'),
});

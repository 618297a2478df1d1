import { PRICE_ICON } from '../../priceIcon';
import { t, texts } from '../../table';

const PRICE = `${PRICE_ICON}<color=#0f7b34>%s</color>`;

// prettier-ignore
export default texts({
  ZC_BAO_KU: t('宝库', 'Treasure house'),
  ZC_XUAN_SHANG: t('悬赏榜', 'Bounties'),
  ZC_FENG_MO_TAI: t('封魔台', 'Demon seal'),
  ZC_NO_BOUNTIES: t('榜上暂无悬赏', 'The board is empty'),
  ZC_DETAILS: t('查看', 'Details'),
  LYZCXUANSHANGDETAIL_0: t('悬赏任务尚未完成', 'Complete all of its tasks first'),

  FMT_START: t('登台', 'Enter'),
  FMT_LOCKED: t('通关上一重封印后开启', 'Complete the previous seal first'),
  FMT_TEAM: t('布阵', 'Team'),
  FMT_REWARDS: t('通关奖励', 'Rewards'),
  'txtDesc.rule': t('难度', 'Difficulty '),
  LYFMTMAIN_3: t('第%s/%s步', 'Step %s of %s'),
  LYFMTMAIN_4: t(`是否花费${PRICE}进入封魔台？`, `Spend ${PRICE} to enter?`),
  LYFMTMAIN_5: t('离开将放弃本次挑战，进入次数不予返还。是否离开？', 'Leaving ends this run, and its entry is not returned. Leave?'),

  WJ_POOLS: t('资源', 'Harvest'),
  WJ_STORE: t('宝铺', 'Shop'),
  WJ_RATE: t('产量', 'Yield'),
  WJ_GATHERED: t('已存', 'Stored'),
  WJ_COLLECT: t('全部收取', 'Collect all'),
  WJ_QUICK: t('快速收取', 'Quick harvest'),
  LYWJBUILDINGMAP_2: t('未解锁', 'Locked'),
  LYWJNPCINFO_2: t('解锁进度：', 'To unlock: '),
  LYWJMAIN_8: t('尚未拥有资源建筑', 'You own no field or mine yet'),
  LYWJMAIN_9: t('眼下还没有收成，稍后再来', 'Nothing to collect yet. Come back in a minute'),
  LYWJRESPOOL_2: t('已积累 ', 'Gathering for '),
  LYWJRESPOOL_3: t('最多积累%s小时', 'Stores up to %s hour{s} of yield'),
  LYWJRESPOOL_4: t(`是否花费${PRICE}立即获得%s小时的产出？`, `Spend ${PRICE} to get %s hour{s} of production at once?`),
  LYWJRESPOOL_5: t('是否免费获得%s小时的产出？', 'Get %s hour{s} of production for free?'),
  LYWJRESPOOL_7: t('今日剩余：', 'Left today: '),
  LYWJRESPOOL_9: t('今日快速收取次数已用尽', 'No quick harvests left today'),
  LYWJLINGQUAN_0: t('修为 +%s', 'Cultivation +%s'),
  LYWJLINGQUAN_1: t('修炼效率永久 +%s%%', 'Permanent cultivation speed +%s%%'),

  WJ_ARRAY_AWAKE: t('传送阵已唤醒', 'Its transfer array is awake'),
  WJ_HERE: t('当前', 'Here'),
  WJ_OPEN_MAP: t('前往', 'Open the map'),
  LYWJMAIN_12: t('完成%s的主线后开启', 'Finish the story of %s first'),
});

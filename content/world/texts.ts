/*
 * Gives the labels of the world screens in Chinese and English, under the keys by which they are
 * looked up.
 */
import { t, texts } from '../table';

/**
 * Both languages need their %s in the same order. The leading space in LYWJMAIN_10 separates it
 * from the text before it.
 */
export default texts({
  LYWJMAIN_7: t('前路不通', 'There is no way there yet'),
  LYWJMAIN_10: t('后开启', ' to unlock it'),
  LYWJMAIN_14: t('使用（剩%s秒）', 'Use (%s s left)'),
  LYWJNEXTBUILD: t('前方第%s关：%s', 'Tasks to go: %s · %s'),
  WJ_MAIN_TASK: t('主线', 'Story'),
  WJ_SIDE_TASK: t('支线', 'Side task'),
  WJ_TASKS: t('委托', 'Errands'),
  WJ_BIOGRAPHY: t('传记', 'Biography'),
  WJ_EXPLORE: t('探索', 'Explore'),
  WJ_MAP: t('地图', 'Map'),
  WJ_RADAR: t('万界', 'Worlds'),
  WJ_MISSIONS: t('派遣', 'Dispatch'),
  WJ_NOTICE: t('预告', 'Ahead'),
  WJ_TOWER: t('巫塔', 'Tower'),
  WJ_CAVE: t('洞天', 'Cave'),
  WJ_NEEDED: t('所需物品', 'Needed'),
  WJ_POWER: t('推荐战力', 'Recommended power'),
  WJ_VISIT: t('看看货担', 'See the wares'),
  LYWJNPCINFO_3: t('闲聊', 'Chat'),
});

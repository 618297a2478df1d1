/*
 * Labels for walking and travelling, and the message for a failed load.
 */
import { t, texts } from '../../table';

export default texts({
  WJ_MAP_WALK: t('前往', 'Go'),
  WJ_MAP_TRANSFER: t('传送', 'Travel'),
  WJ_MAP_FAILED: t('地图加载失败，请稍后再试', 'The map could not be loaded. Please try again.'),
});

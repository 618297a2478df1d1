import { t, texts } from '../table';

/** Default captions of the kit's pieces. */
export default texts({
  KIT_DRAW_ONE: t('抽取一次', 'Draw once'),
  KIT_DRAW_TEN: t('抽取十次', 'Draw ×10'),
  KIT_SKIP_ANIMATION: t('跳过动画', 'Skip animation'),
});

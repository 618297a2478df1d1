import { t, texts } from '../table';

export default texts({
  LYGUIDE_2: t('请点手指所指之处', 'Tap where the finger points'),
  LYGUIDE_3: t('胜负未分，且看下去', 'It is not decided yet. Watch on'),
  LYGUIDE_4: t('播放', 'Play'),
  LYGUIDE_5: t('检查全部', 'Check all'),
  LYGUIDE_6: t('自动', 'Auto'),
  LYGUIDE_7: t('快进', 'Fast'),
  LYGUIDE_8: t('跳过', 'Skip'),
  LYGUIDE_SKIP_STEP: t('跳过此步', 'Skip step'),
  LYGUIDE_9: t('前面的路一时看不清。', 'The way ahead is hidden for the moment.'),
  LYGUIDE_10: t('再看看', 'Look again'),
  LYGUIDE_11: t('往前走', 'Go on'),
});

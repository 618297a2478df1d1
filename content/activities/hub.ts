import { layer, layers, links } from '../shell/link';
import { t, texts } from '../table';

export const ways = links([
  {
    id: 2102,
    key: 'lyActivities',
    notice: 1,
    news: t('看看今天有什么盛事。', 'See what is going on today.'),
    name: t('活动', 'Events'),
    level: 3,
  },
]);
export const frames = layers([layer('lyActivities', [2102, 2102])]);

export default texts({
  LYACTIVITIES_0: t('福缘', 'Chances'),
  LYACTIVITIES_1: t('日常', 'Daily'),
  LYACTIVITIES_2: t('机缘稍纵即逝，莫要错过。', 'Chances come and go. Take them while they last.'),
  LYACTIVITIES_3: t('万界日日有事，正待道友出手。', 'Every day the worlds call for your help.'),
  LYACTIVITIES_4: t('暂无活动', 'No events are running'),
  LYACTIVITIES_5: t('跨服', 'Cross-server'),
});

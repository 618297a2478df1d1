import { layer, layers, links, tab } from '../../shell/link';
import { t } from '../../table';

export default links([
  {
    id: 2007,
    key: 'lyRWMain',
    name: t('任务', 'Tasks'),
    param: tab(0),
    source: t('完成日常任务', 'Complete daily tasks'),
  },
  { id: 2022, key: 'lyRWMain', name: t('周常', 'Weekly'), param: tab(1) },
  { id: 2023, key: 'lyRWMain', name: t('成就', 'Feats'), param: tab(2) },
  { id: 2049, key: 'lyActivityUpStar', name: t('升星之路', 'Road of stars'), level: 9 },
  { id: 8401, key: 'lyActivityBeginners', name: t('新手福利', 'First steps') },
  { id: 8402, key: 'lyBiography', name: t('传记', 'Biography') },
  { id: 8403, key: 'lyExploreTask', name: t('探索', 'Exploration'), param: '?' },
]);

export const frames = layers([
  layer('lyRWMain', [2007, 2022, 2023]),
  layer('lyActivityUpStar', 2049),
  layer('lyActivityBeginners', 8401),
  layer('lyBiography', 8402),
  layer('lyExploreTask', 8403),
]);

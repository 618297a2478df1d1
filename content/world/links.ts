import { layer, layers, links } from '../shell/link';
import { t } from '../table';

export default links([{ id: 2107, key: 'lyWJRenWu', name: t('万界任务', 'World tasks') }]);

export const frames = layers([layer('lyWJRenWu', 2107)]);

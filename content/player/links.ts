import { layer, layers, links, tab } from '../shell/link';
import { t } from '../table';

const PROFILE = 2012;
export const WARDROBE = 7600;
const PLATS = 7601;

export default links([
  { id: PROFILE, key: 'lySettingUser', name: t('道籍', 'Profile') },
  {
    id: WARDROBE,
    key: 'lySettingUser',
    name: t('时装', 'Clothes'),
    param: tab(1),
    rule: t(
      '已解锁的时装无论是否穿戴，属性均会生效，并附赠同款头像。',
      'Unlocked clothes add their attributes whether you wear them or not, and come with matching portraits.',
    ),
  },
  {
    id: PLATS,
    key: 'lySettingUser',
    name: t('站台', 'Terraces'),
    param: tab(2),
    rule: t(
      '已解锁的站台无论是否使用，属性均会生效。',
      'Unlocked terraces add their attributes whether you stand on them or not.',
    ),
  },
]);

export const frames = layers([layer('lySettingUser', [PROFILE, WARDROBE, PLATS])]);

import { layer, layers, links } from '../../shell/link';
import { t } from '../../table';

export const ALTAR_LINK = 7870;

export default [
  ...links([
    {
      id: ALTAR_LINK,
      key: 'lyFLJTMain',
      name: t('缚灵祭坛', 'Spirit altar'),
      param: '?',
      rule: t(
        '依次挑战祭坛上的缚灵，每只的奖励可领一次。\n失败没有损失，可随时再战。',
        'Defeat the bound spirits in order. Each pays its reward once.\nA defeat costs nothing, and you can try again at any time.',
      ),
    },
  ]),
  layers([layer('lyFLJTMain', ALTAR_LINK)]),
];

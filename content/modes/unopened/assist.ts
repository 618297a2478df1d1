/*
 * Holds the wording for lending cards between friends against the heart demons, with the borrowing
 * tab before the lending one.
 */
import { t, texts } from '../../table';

export default texts({
  XIN_MO_ASSIST: t('心魔助阵', 'Lent cards'),
  XIN_MO_ASSIST_TABS: [t('好友助阵', 'From friends'), t('我的助阵', 'To friends')],
  XIN_MO_ASSIST_NONE: t('暂无助阵神魔', 'No card has been lent'),
  LYLLZYCHALLENGEASSIST_1: t('好友的神魔可助你降伏心魔', 'Cards that friends lend you for the heart demons'),
  LYLLZYCHALLENGEASSIST_2: t('好友已借走的神魔', 'Cards that friends have borrowed from you'),
  LYLLZYCHALLENGEASSIST_4: t('出战', 'Use'),
});

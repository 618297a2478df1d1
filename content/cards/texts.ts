import { t, texts } from '../table';

export default texts({
  LYFORMATION_14: t('阵中神魔皆已倒下，是否重新布阵？', 'Every card of this formation has fallen. Choose others?'),
  LYFORMATION_15: t('阵中尚无神魔，是否前往布阵？', 'No card stands in this formation yet. Choose some?'),
});

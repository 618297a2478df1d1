import { t, texts } from '../table';

export default texts({
  SCMAIN_1: t('剩余', 'Left'),
  /** The bottom bar. */
  SCMAIN_4: [t('洞府', 'Home'), t('历练', 'Trials'), t('万界', 'World'), t('神魔', 'Cards'), t('修炼', 'Training')],
});

import { t, texts } from '../table';

/** Numbers and times, as the formatters put them together. */
export default texts({
  CONVERTNUM: ['', t('万', 'K'), t('亿', 'M'), t('兆', 'G'), t('京', 'T'), t('垓', 'P'), t('秭', 'E')],
});

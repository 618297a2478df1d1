import { t, texts } from '../table';

/** The texts used by the number and time formatters. */
export default texts({
  CHNLOWERNUM: ['零', '一', '二', '三', '四', '五', '六', '七', '八', '九', '十', '百', '千'],
  DOT: t('点', '.'),
  DAY: t('天', 'd'),
  HOUR: t('小时', 'h'),
  MINUTE: t('分', 'm'),
  SECOND: t('秒', 's'),
  AGO: [t('刚刚', 'Just now'), t('%s分钟前', '%s min ago'), t('%s小时前', '%s h ago'), t('%s天前', '%s d ago')],
  DATESTR_8: '%s:%s:%s',
});

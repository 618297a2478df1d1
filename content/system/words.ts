import { t, texts } from '../table';

/** Words and buttons that any screen may use. */
export default texts({
  /** Units of shortened numbers: steps of ten thousand, in English of a thousand. */
  CONVERTNUM: ['', t('万', 'K'), t('亿', 'M'), t('兆', 'G'), t('京', 'T'), t('垓', 'P'), t('秭', 'E')],
  AGE: [t('%s年', 'Year %s'), t('%s月%s日', '%s/%s')],

  /** From Sunday on, as after "every". */
  WEEKDAYS: [
    t('日', 'Sunday'),
    t('一', 'Monday'),
    t('二', 'Tuesday'),
    t('三', 'Wednesday'),
    t('四', 'Thursday'),
    t('五', 'Friday'),
    t('六', 'Saturday'),
  ],

  BACK: t('返回', 'Back'),
  RETRY: t('重试', 'Retry'),
  RETRY_LATER: t('请稍后重试', 'Please try again later'),
  GETALL: t('一键领取', 'Claim all'),
  DELALL: t('一键删除', 'Delete all'),
  NULL: t('无', 'None'),
  FREE: t('免费', 'Free'),
  DOING: t('正在处理中.', 'Working on it.'),

  SECONDS: t('秒', ' s'),
  MINUTE_1: t('分钟', ' min'),
  HOUR_1: t('小时', ' h'),
  DATESTR_3: t('%s天%s时%s分%s秒', '%sd %sh %sm %ss'),
  DATESTR_4: t('%s时%s分%s秒', '%sh %sm %ss'),
  DATESTR_5: '%s:%s',

  PRODUCT_INFORMATION: [
    t('著作权人：云上仙途工作室', 'Copyright: Velmora contributors'),
    t('适龄提示：16+', 'For players of 16 and above'),
    t('抵制不良游戏，拒绝盗版游戏。', 'Play fair, and play the real thing.'),
    t('注意自我保护，谨防受骗上当。', 'Look after yourself and trust no stranger with your account.'),
    t('适度游戏益脑，沉迷游戏伤身。', 'A little play refreshes the mind. Too much tires it.'),
  ],
});

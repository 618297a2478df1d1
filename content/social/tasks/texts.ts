import { t, texts } from '../../table';

export default texts({
  LYZCXUANSHANGDETAIL_10: t('没有可刷新的任务', 'There is no task to refresh'),
  PFDAILYCHARGE_0: t('累计充值%s天', 'Recharge on %s days'),
});

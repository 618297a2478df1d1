import { t, texts } from '../table';

export default texts({
  LYSETTINGDUIHUAN_2: t('兑换成功', 'The code has been redeemed'),
});

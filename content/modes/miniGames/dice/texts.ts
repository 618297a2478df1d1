import { PRICE_ICON } from '../../../priceIcon';
import { t, texts } from '../../../table';

export default texts({
  MINIACTIVITYTEMPLATE_1: t('掷骰', 'Roll'),
  MINIACTIVITYTEMPLATE_2: t('剩余%s', '%s left'),
  MINIACTIVITYTEMPLATE_4: t('%s层', 'Floor %s'),
  MINIACTIVITYTEMPLATE_8: t('层奖', 'Prize of the floor'),
  MINIACTIVITYTEMPLATE_9: t('石中所得', 'From the stones'),
  MINIACTIVITYTEMPLATE_15: t('奖励都领完了', 'You have claimed all of them'),
  MINIACTIVITYTEMPLATE_16: t(`用${PRICE_ICON}×%s再玩一次这一层？`, `Play this floor again for ${PRICE_ICON}×%s?`),
  MINIACTIVITYTEMPLATE_18: t('剩余%s', '%s left'),
  MINIACTIVITYTEMPLATE_20: t('共用骰子%s枚', 'Dice used: %s'),
  MAT_ALL: t('连掷', 'Roll all'),
  MAT_SKIP: t('跳过行走', 'Skip the walks'),
  MAT_ODDS: t('概率', 'Odds'),
  MAT_FLOORS: t('层奖', 'Prizes'),
  MAT_PORTAL: t('登上一层', 'Go up'),
  MAT_AGAIN: t('再玩一次', 'Play again'),
  MAT_TAB_BOARD: t('浮石', 'Board'),
  MAT_TAB_SHOP: t('小铺', 'Shop'),
  MAT_TAB_TASKS: t('好运', 'Luck'),
  MAT_SHOP_SAYS: t('风大，抓紧钱袋。骰子不贵，运气另算。', 'Hold on to your purse, it is windy. Dice are cheap. Luck is extra.'),
  MAT_TASK_SAYS: t('做点小事，骰子自己会滚过来。', 'Do a little something, and the dice come rolling.'),
  MAT_ENTRANCE: t('云开了！上来掷一把？', 'The clouds have parted! Come up for a roll?'),
  MAT_NOT_TODAY: t('今日不再提示', "Don't show again today"),
  MAT_GO: t('上去看看', 'Go up'),
}); // prettier-ignore

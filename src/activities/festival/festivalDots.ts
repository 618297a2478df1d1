/*
 * Says when the festival's red dots are looked at again and how they are computed. festivalDots
 * maps members of the festival record to the dots that depend on them, and the rules registered at
 * the end answer whether a dot is lit. Both build their names from the same prefixes, so a renamed
 * dot has to change in both places and wherever its node is set.
 */
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import type { TemplateJoin } from '../template/templateJoins';
import { hasTaskToClaim } from '../template/templateLists';
import { FestivalActivityQXCH } from './exchange/festivalActivityQXCH';
import { FestivalActivityAlert } from './greetings/festivalActivityAlert';
import { FestivalActivityBattlePass } from './pass/festivalActivityBattlePass';
import { FestivalActivityPray } from './tower/festivalActivityPray';
import { festivalId, festivalPart, isFestivalRunning } from './festivalRecord';
import { hasDailyTask } from './tasks/festivalTasks';
import { FestivalSub } from './festivalTypes';

const PASS = 'lyFestivalActivityMain_lyFestivalActivityBattlePass';
const BLESSING = 'lyFestivalActivityMain_lyFestivalActivityBlessing';
const TASKS = 'lyFestivalActivityMain_lyActivityFestivalTask';
const TOWER = 'lyFestivalActivityMain_lyFestivalActivityPrayTower';
const EXCHANGE = 'lyFestivalActivityMain_lyFestivalActivityQXCHMain';

/** Which red dots depend on which members of the festival's record. */
export const festivalDots: TemplateJoin['dots'] = [
  [['point', 'pointTask'], `${TASKS}_pfActivityFestivalAchieveTask`, `${TOWER}_task`],
  [['miniGame'], `${TASKS}_pfActivityFestivalGaoShouYunJi`, `${TASKS}_pfActivityFestivalDailyTask`],
  [['pointTokens'], PASS],
  [['alerts'], BLESSING],
  [['lottery'], `${TOWER}_task`, `${TOWER}_lottery_1`, `${TOWER}_lottery_10`],
  [['recharge'], `${TOWER}_gift`, `${EXCHANGE}_gift`],
  [['shops'], `${EXCHANGE}_shangHui`],
];

const { instance: pray } = FestivalActivityPray;
const { instance: exchange } = FestivalActivityQXCH;

/**
 * The part is checked first because its id is needed for the lookup. A claimable task lights
 * nothing once the festival is over.
 */
function hasAchievement(): boolean {
  const part = festivalPart(FestivalSub.ACHIEVEMENTS);
  return !!part && isFestivalRunning() && hasTaskToClaim(festivalId(), part.id);
}

addRedPointRules({
  [PASS]: () => FestivalActivityBattlePass.instance.isBPRedPoint(),
  [BLESSING]: () => FestivalActivityAlert.instance.isBlessingRedPoint(),
  [`${TASKS}_pfActivityFestivalAchieveTask`]: hasAchievement,
  [`${TASKS}_pfActivityFestivalDailyTask`]: hasDailyTask,
  // isOpen() stands first in these rules, so the second question is not asked while the page is
  // closed.
  [`${TOWER}_task`]: () => pray.isOpen() && pray.isTaskRedPoint(),
  [`${TOWER}_lottery_1`]: () => pray.isOpen() && pray.isLotteryRedPoint(1),
  // The argument is not the number in the dot's name: `lottery_1` asks for 1, but `lottery_10`
  // asks for 2.
  [`${TOWER}_lottery_10`]: () => pray.isOpen() && pray.isLotteryRedPoint(2),
  [`${TOWER}_gift`]: () => pray.isOpen() && pray.isGiftRedPoint(),
  [`${EXCHANGE}_main`]: () => exchange.isOpen() && exchange.redPointMain(),
  [`${EXCHANGE}_gift`]: () => exchange.isOpen() && exchange.redPointGift(),
  [`${EXCHANGE}_shangHui`]: () => exchange.isOpen() && exchange.redPointShangHui(),
});

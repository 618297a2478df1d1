import { EXlsName, gd, getNumById, rowsOf } from '@/game';
import type { Goods } from '@/config/tables';
import { ERechargeType } from '@/core/constants/recharge';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { uiLink } from '@/shell/links/uiLink';
import { type Donation, donations } from './donations/donationRules';
import { budCost } from './tree/treeRules';
import { isFight, settlementAt } from './warPhases';
import { WmzbDot } from './wmzbDots';
import type { WmzbManager } from './wmzbMgr';
import { EIsWindowStatus, EPrepareWarType, EWMZBState } from './wmzbTypes';

const { Award, NotOpen, Prepare, Review } = EWMZBState;

const canPay = (cost: Goods | undefined): boolean => !!cost && getNumById(cost[0]) >= cost[1];

/** A pack waits that is free or costs an item that the player has. */
export function isGiftRedPoint(war: WmzbManager): boolean {
  const state = war.getCurrentState();
  return war.isOpen() && state !== Award && state !== NotOpen && chongZhiMgr.isPackPayable(ERechargeType.WMZB);
}

/** A common task is finished and not claimed. */
export function refreshJMTaskPoint(war: WmzbManager): boolean {
  if (!uiLink.check('lyWMZBJMAssist') || !war.isOpen() || war.getMyCityId() <= 0) return false;
  if ([Award, NotOpen, Review].includes(war.getCurrentState())) return false;
  const claimed = war.getReceiveTaskIds();
  return rowsOf(EXlsName.WMZB_TAST).some(
    ({ id, point, para }) => point && para && !claimed.includes(id) && war.getPointValueByPoint(point) >= para,
  );
}

/** Whether the player can pay for this donation, and hasn't made it as often as a day allows. */
export function canDonate(war: WmzbManager, { type, cost, limit }: Donation): boolean {
  const { lowerNum, higherNum } = war.getChengChiDonateInfo();
  const made = type === EPrepareWarType.LOWER ? lowerNum : higherNum;
  return !(limit && made >= limit) && canPay(cost);
}

/** The player can donate once more today. */
export function refreshCityWarPoint(war: WmzbManager): boolean {
  if (!uiLink.check('lyWMZBCityPreWarMain') || !war.isOpen() || war.getMyCityId() <= 0) return false;
  const state = war.getCurrentState();
  if (state !== Prepare && !isFight(state)) return false;
  return donations().some((donation) => canDonate(war, donation));
}

/** The quiz is open and the player hasn't guessed. */
function canGuess(war: WmzbManager): boolean {
  const due = settlementAt(war.getStateTimeStamp(), war.getCurrentState(), gd.sysTs);
  return war.isOpen() && war.getMyCityId() > 0 && due === EIsWindowStatus.MEDIUM && !war.getMyGuessIds().length;
}

/** A member who has left the sects at war can't open the quiz any more. */
const canClaimGuess = (war: WmzbManager): boolean =>
  war.isOpen() &&
  war.getMyCityId() > 0 &&
  war.getCurrentState() === Award &&
  war.getMyGuessIds().length > 0 &&
  !war.isReceiveQuizReward();

const canOpenBud = (war: WmzbManager): boolean => war.isOpen() && canPay(budCost(war.getYuPuTiData().layer ?? 1));

/** The red dots of what can be done besides fighting. */
export const betweenFightsDots = (war: WmzbManager) => ({
  [WmzbDot.GIFT]: () => isGiftRedPoint(war),
  [WmzbDot.ASSIST]: () => refreshJMTaskPoint(war),
  [WmzbDot.DONATIONS]: () => refreshCityWarPoint(war),
  [WmzbDot.QUIZ]: () => canGuess(war),
  [WmzbDot.QUIZ_REWARD]: () => canClaimGuess(war),
  [WmzbDot.TOWER]: () => canOpenBud(war),
});

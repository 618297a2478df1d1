/*
 * Fills `buttonNeeds` with one check per condition when the module is loaded, so it must be
 * imported before event buttons are pressed. The resource and point checks return whether the need
 * is met and show the button's own text if not. The fight check starts a battle or requests its
 * team instead. `showButtonReward` covers the other end of a press and picks the way in which the
 * gains are presented.
 */
import { EMgr, gmgr, gui, isItemsEnough, showRewardsByLY, showRewardsByTips } from '@/game';
import type { MonsterTeam } from '@/battle/attributes/monsterAccessor';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { isValidMonsterTeam } from '@/battle/sim/kinds/monsterTeams';
import type { RewardItem } from '@/net/proto/messages';
import { pointMgr } from '@/shell/points/pointMgr';
import { timeTriggerMgr } from '@/shell/time/timeTriggerMgr';
import { buttonNeeds, worldHooks } from '../worldHooks';
import type { ButtonRow } from '../worldRows';
import { buttonRow, buttonText, conditionOf, costOf, enemyOf, eventRow, npcRow } from '../worldRules';
import { EEventCondition, type EventToDo, EWorldEventBaseType, EWorldNpcType } from '../worldTypes';

/** A server time long past, so that the schedule runs at the main screen's next tick. */
const AT_ONCE = 3000;

/** Identifies an event's button in a request. */
export interface ButtonPress {
  eventId: number;
  buttonId: number;
  _id: string;
}

function orExplain(isMet: boolean, button: ButtonRow): boolean {
  if (!isMet) gui.showTips(buttonText(button.id, 'infoTxt'));
  return isMet;
}

buttonNeeds[EEventCondition.RESOURCE] = (button) => orExplain(isItemsEnough(costOf(button)), button);
// A button with this condition must have a condition entry, since its parts are spread as the
// arguments of the check.
buttonNeeds[EEventCondition.POINT] = (button) => orExplain(pointMgr.check(...conditionOf(button)!), button);
// Returns false on both paths, even when a fight has begun, so the result can't be read as a
// failure.
buttonNeeds[EEventCondition.FIGHT] = (button, { id, _id = '', data }: EventToDo) => {
  const team = enemyOf(button)!;
  const press = { eventId: id, buttonId: button.id, _id };
  // A ready team fights at once. Otherwise its first id is requested along with the press: both 7
  // and [7, 8] lead to a request for 7.
  if (isValidMonsterTeam(team)) fightEvent(press, team, data?.taskId);
  else gmgr.get(EMgr.FIGHT).requestMonsterTeam(EFightType.WORLD_EVENT, [team].flat()[0]!, press);
  return false;
};

export function fightEvent({ eventId, buttonId, _id }: ButtonPress, monsterTeam: MonsterTeam, taskId?: number): void {
  const ext = JSON.stringify({ buttonId, _id });
  gmgr.get(EMgr.FIGHT).fight(EFightType.WORLD_EVENT, { id: eventId, monsterTeam, buttonId, taskId, ext });
}

const { RANDOM, EXPLORE, HUNT } = EWorldEventBaseType;
const SMALL_FINDS: readonly EWorldEventBaseType[] = [RANDOM, EXPLORE, HUNT];

/** Small finds float by, so that they don't interrupt the walk. A spirit spring shows its reward on its own screen. */
export function showButtonReward({ eventId, buttonId }: Partial<ButtonPress>, reward: RewardItem[] = []): void {
  const { openSpring } = worldHooks;
  const npc = npcRow(buttonRow(buttonId)?.npcUnlock);
  // This comes before the test for an empty reward, so a spring's screen opens even when nothing
  // was gained.
  if (openSpring && npc?.type === EWorldNpcType.BUILDING_RES && npc.worldAddition) {
    const cb = () => openSpring({ reward, npcId: npc.id });
    return timeTriggerMgr.addOneScmainSchedule({ name: 'lyWJLingQuan', ts: AT_ONCE, cb });
  }
  if (!reward.length) return;
  const type = eventRow(eventId)?.type;
  // An event without a row has no type and takes the full reward display.
  if (type && SMALL_FINDS.includes(type)) showRewardsByTips(reward);
  else showRewardsByLY(reward);
}

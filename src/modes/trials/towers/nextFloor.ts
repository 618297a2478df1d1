import { EMgr, gd, getServerOpenDay, gmgr, gui, gutil_char } from '@/game';
import type { FightParams } from '@/battle/flow/flowTypes';
import type { ECampTowerType, EFightSubType } from '@/battle/sim/kinds/fightTypes';
import { serverOpenTs } from '@/shell/time/serverOpening';
import { NORMALCAMP, SLMJCAMPTYPES } from '../trialTypes';
import { floorsOf, obstacleOf, spiritSubTypeOf } from './towerRules';

const obstacleTexts = { top: 'LYLLCLIMBINGTOWER_4', closed: 'LYLLCLIMBINGTOWER_5', limit: 'LYLLCLIMBINGTOWER_17' };

export const campNameOf = (camp: ECampTowerType): string => gutil_char<string[]>('LYSMCARDDETAIL_5')[camp - 1] ?? '';

export const campOfSubType = (subType: EFightSubType | undefined): ECampTowerType =>
  SLMJCAMPTYPES.find((camp) => spiritSubTypeOf(camp) === subType) ?? NORMALCAMP;

/** The battle of a tower's next floor. If it can't be fought, a tip says why. */
export function nextFloorOf(camp: ECampTowerType): FightParams | undefined {
  const tower = gmgr.get(EMgr.LI_LIAN).getCampTowerByType(camp);
  const obstacle = obstacleOf(camp, tower, gd.sysTs, getServerOpenDay(serverOpenTs()));
  if (obstacle) {
    gui.tidTip(obstacleTexts[obstacle], campNameOf(camp));
    return undefined;
  }
  const { id, monsterTeam } = floorsOf(camp)[(tower.maxFloor ?? 1) - 1]!;
  return { id, monsterTeam, _$camp: camp, ...(camp === NORMALCAMP && { monsterTeamId: monsterTeam }) };
}

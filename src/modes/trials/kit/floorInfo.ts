import { convertNum, EBtnShow, goodsOf, gui, gxls, sprintf_g } from '@/game';
import { fightDataMgr } from '@/battle/flow/fightDataMgr';
import { fightHangUpTags } from '@/battle/sim/kinds/fightProto';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { uiLink } from '@/shell/links/uiLink';
import type { TowerRow } from '../trialRows';

/** The tint of a boss that is beaten or out of reach. */
export const DIMMED = '#3D3D3D';

export const powerTextOf = (monsterTeam: number): string =>
  sprintf_g('TRIAL_POWER', convertNum(gxls.getter.calcMonsterTeamCE(monsterTeam)));

/** Opens the preview of a tower's floor, without a challenge button. */
export function previewFloor(floor: TowerRow | undefined): void {
  if (!floor) return gui.tidTip('LYLLCLIMBINGTOWER_4');
  const { monsterTeam, reward, firstReward } = floor;
  const rewards = { rwd: goodsOf(reward), firestRwds: goodsOf(firstReward) };
  gui.openLayer('lyMonsterInfo', { monsterTeam, ...rewards, cb: false, fightType: EFightType.CAMP_TOWER });
}

export const isBattlePassShown = (): boolean => uiLink.isOffered(EBtnShow.LYBATTLEPASSMAIN);

/** Whether a battle of one of these screens is hung up. */
export const isFightingIn = (...layers: string[]): boolean =>
  fightDataMgr.getHangupKeys().some((key) => layers.some((layer) => fightHangUpTags[layer]?.includes(key)));

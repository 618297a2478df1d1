/** The cultivation rules, applied to the player's own state. */
import { EMgr, gmgr, gui, isItemsEnough } from '@/game';
import { getRoleOpts } from '@/battle/attributes/playerGrowth';
import { userMgr } from '@/player/userMgr';
import { pointMgr } from '@/shell/points/pointMgr';
import { breakSpendOf, type Candidate, type Condition, conditionsOf, type Obstacle, obstacleOf } from './breakthrough';
import { bonusOf, type BonusSources, type CultivationBonus } from './cultivationRules';

/** Where the bonuses are read from. The sect adds `jm` and the world `npc`, here and in the realm's table of this name. */
export const bonusReaders: { [Field in keyof BonusSources]: () => BonusSources[Field] } = {
  roleLv: () => userMgr.lv,
  worldAvg: () => gmgr.get(EMgr.EXTERNAL).getWorldAvg(),
  xianShu: () => getRoleOpts().xianShu,
  lingBao: () => getRoleOpts().lingBao,
  recharge: () => gmgr.get(EMgr.CHONG_ZHI).perks.recharge,
};

export const getJiaChengData = (): CultivationBonus =>
  bonusOf(Object.fromEntries(Object.entries(bonusReaders).map(([field, read]) => [field, read()])));

const candidate = (): Candidate => ({
  lv: userMgr.lv,
  canPay: (costs) => isItemsEnough(costs),
  isReached: (point, target) => pointMgr.check(point, target),
  received: gmgr.get(EMgr.ADDITIONAL).getXLreceivedPoints(),
});

export const ownConditions = (): Condition[] => conditionsOf(candidate());

export const ownObstacle = (): Obstacle | undefined => obstacleOf(candidate());

export const canBreak = (): boolean => !ownObstacle();

const obstacleTips = {
  topLevel: 'LYXLTUPO_0',
  cultivation: 'LYXLTUPO_2',
  conditions: 'LYDZXLMAIN_5',
  rewards: 'LYDZXLMAIN_6',
} as const;

export function tellObstacle(obstacle: Obstacle): void {
  if (obstacle === 'items') isItemsEnough(breakSpendOf(userMgr.lv), true);
  else gui.tidTip(obstacleTips[obstacle]);
}

import { EMgr, gmgr, gutil_char } from '@/game';
import { addBattleMode } from '@/battle/flow/battleModes';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { addFormationMode } from '@/cards/formation/formationModes';
import { EFormationType } from '@/cards/formation/formationTypes';
import { campOfSubType, nextFloorOf } from './towers/nextFloor';

declare module '@/battle/flow/flowTypes' {
  interface FightParams {
    /** Heart demons: offer to start the run again. */
    isRe?: boolean;
  }
}

const trials = () => gmgr.get(EMgr.LI_LIAN);

addBattleMode([EFightType.CAMP_TOWER, EFightType.SI_LING_TOWER], {
  controller: async () => (await import('./towers/towerFightController')).TowerFightController,
  nextBattle: ({ subFightType }) => nextFloorOf(campOfSubType(subFightType)),
  scoreOf: ({ subFightType }) => trials().getCampTowerByType(campOfSubType(subFightType)).maxFloor,
});

addBattleMode(EFightType.XIN_MO, {
  controller: async () => (await import('./xinMo/xinMoFightController')).XinMoFightController,
  cardHpMpList: () => trials().getXinMo()?.cardHpMpList,
});

addBattleMode(EFightType.BU_ZHOU_SHAN, {
  controller: async () => (await import('./buZhouShan/buZhouShanFightController')).BuZhouShanFightController,
  cardHpMpList: () => trials().getBuZhouShan()?.cardHpMpList,
});

addFormationMode(EFormationType.XIN_MO, {
  holdStr: () => (trials().getXinMo()?.cardHpMpList?.length ? gutil_char('LYLLZYCHALLENGE_31') : undefined),
});

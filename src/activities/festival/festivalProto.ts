import type { EventsOf } from '@/core/events/gameEvents';
import type { ResponseOf } from '@/core/events/reply';

// The festival's routes, and for each table one with the events that are raised once the client's data hold the reply.

export const FestivalActivityBPProto = {
  GET_BATTLE_PASS_REWARD: 'activity.dxjrhdHandler.getBattlePassReward',
  MINIGAME_EVALUATE: 'activity.dxjrhdHandler.miniGameEvaluate',
  MINIGAME_USE_STEP: 'activity.dxjrhdHandler.miniGameUseStep',
  DO_FAN_PAI_MINIGAME: 'activity.dxjrhdHandler.doFanPaiMiniGame',
  START_FAN_PAI_NORMALGAME: 'activity.dxjrhdHandler.startFanPaiNormalGame',
  DO_FAN_PAI_NORMALGAME: 'activity.dxjrhdHandler.doFanPaiNormalGame',
  GET_MINIGAME_REWARD: 'activity.dxjrhdHandler.miniGameReward',
  MINIGAME_FIGHT: 'activity.dxjrhdHandler.miniGameFight',
  BUY_FIGHT_NUM: 'activity.dxjrhdHandler.buyFightNum',
  CLEARMINIGAMEDATA: 'activity.dxjrhdHandler.clearMiniGameData',
  RECEIVE_DAILY_TASK: 'activity.dxjrhdHandler.receiveDailyTask',
} as const;

export const FestivalActivityBPEvent = {
  GET_BATTLE_PASS_REWARD: 'activity-dxjrhdHandler-getBattlePassReward',
} as const;

export const FestivalActivityAlertProto = { GET_ALERT_STATUS: 'activity.dxjrhdHandler.getAlertStatus' } as const;
export const FestivalActivityAlertEvent = { GET_ALERT_STATUS: 'activity-dxjrhdHandler-getAlertStatus' } as const;

export const FestivalActivityBarrageProto = { BARRAGE: 'activity.dxjrhdHandler.barrage' } as const;
export const FestivalActivityBarrageEvent = { BARRAGE: 'activity-dxjrhdHandler-barrage' } as const;

export const FestivalActivityPrayTowerProto = { BUY_PRAY_TOWER: 'activity.dxjrhdHandler.buyPrayTower' } as const;
export const FestivalActivityPrayTowerEvent = { BUY_PRAY_TOWER: 'activity-dxjrhdHandler-buyPrayTower' } as const;

export const FestivalAvtivityQXCHProto = { BUY_QXCH: 'activity.dxjrhdHandler.buyQxcs' } as const;
export const FestivalAvtivityQXCHEvent = { BUY_QXCH: 'activity-dxjrhdHandler-buyQxcs' } as const;

/** Raised by the client alone. */
export const FestivalActivityEvent = {
  /** The festival's record has arrived. */
  READY: 'activity.dxjrhdHandler.ready',
} as const;

type BP = typeof FestivalActivityBPProto;

declare module '@/core/events/gameEvents' {
  interface GameEvents
    extends
      EventsOf<typeof FestivalActivityBPEvent>,
      EventsOf<typeof FestivalActivityEvent>,
      EventsOf<typeof FestivalAvtivityQXCHEvent> {
    [FestivalActivityBPEvent.GET_BATTLE_PASS_REWARD]: ResponseOf<BP['GET_BATTLE_PASS_REWARD']>;
    /** `alertId` tells whose answer it is. */
    [FestivalActivityAlertEvent.GET_ALERT_STATUS]: ResponseOf<typeof FestivalActivityAlertProto.GET_ALERT_STATUS> & {
      alertId: number;
    };
    [FestivalActivityBarrageEvent.BARRAGE]: ResponseOf<typeof FestivalActivityBarrageProto.BARRAGE>;
    [FestivalActivityPrayTowerEvent.BUY_PRAY_TOWER]: ResponseOf<typeof FestivalActivityPrayTowerProto.BUY_PRAY_TOWER>;
  }
}

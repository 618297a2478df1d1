import { showRewardsByLY } from '@/game';
import { FishingLayer, type Pond } from '@/world/buildings/encounters/fishingLayer';
import { closeAtMidnight } from './dailyVisit';
import { miniMgr } from './miniGameMgr';
import { type DailyFishing, ENewMiniGameType } from './miniGameTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyMiniGameFish: { data?: DailyFishing };
  }
}

const pond: Pond = {
  namesLateCatch: true,
  state: () => miniMgr.getGameDataByType(ENewMiniGameType.DIAOYU),
  cast: () => miniMgr.startFish(),
  lift: (lineId) => miniMgr.getFishReward(lineId),
  pay: showRewardsByLY,
};

/** The pond of the daily games. */
export class LyMiniGameFish extends FishingLayer<{ data?: DailyFishing }> {
  override onInit(): void {
    closeAtMidnight(this);
  }

  protected override sourceOf(): Pond {
    return pond;
  }
}

import { showRewardsByLY } from '@/game';
import type { Layers } from '@/ui';
import { castCost } from '../../pastimes/pastimeRules';
import { wjActivity, WJActivityType } from '../../pastimes/wjActivityMgr';
import { buildingGame, type EncounterOptions } from './encounterLayer';
import { FishingLayer, type Pond } from './fishingLayer';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** With an `npcId` it is that person's paid pastime, and no event of a building. */
    lyDYMain: EncounterOptions & { npcId?: number };
  }
}

const castOf = () => wjActivity.getData(WJActivityType.FISH);

const pastime: Pond = {
  state: castOf,
  cost: () => castCost(castOf()),
  cast: () => wjActivity.start(WJActivityType.FISH),
  lift: (lineId) => wjActivity.fishQiGan(lineId),
  pay: showRewardsByLY,
};

/** Fishing inside a building, or with a person on the map. */
export class LyDYMain extends FishingLayer<Layers['lyDYMain']> {
  protected override sourceOf({ npcId, ...options }: Layers['lyDYMain']): Pond {
    if (npcId) return pastime;
    const game = buildingGame(options);
    return { ...game, cast: () => game.play(), lift: game.play };
  }
}

/*
 * Feeds the shared flip layer from a building's game: the game's own fields pass through, and both
 * the flip of a card and the settling become actions of its one `play` call.
 */
import { EFlipAction } from '../buildingTypes';
import { buildingGame, type EncounterOptions } from './encounterLayer';
import { FlipLayer, type FlipTable } from './flipLayer';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyWJFanPaiEvent: EncounterOptions;
  }
}

/** The card flip inside a building. */
export class LyWJFanPaiEvent extends FlipLayer<EncounterOptions> {
  protected override sourceOf(options: EncounterOptions): FlipTable {
    const game = buildingGame(options);
    return {
      ...game,
      flip: (index) => game.play(EFlipAction.FLIP, index),
      settle: () => game.play(EFlipAction.SETTLE),
    };
  }
}

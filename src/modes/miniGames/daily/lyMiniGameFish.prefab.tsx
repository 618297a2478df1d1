import { FishingScreen } from '@/world/buildings/encounters/fishingScreen';
import { LyMiniGameFish } from './lyMiniGameFish';

export default (
  <FishingScreen name="lyMiniGameFish" scene="moonPond">
    <LyMiniGameFish />
  </FishingScreen>
);

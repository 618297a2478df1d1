import { FishingScreen } from './fishingScreen';
import { LyDYMain } from './lyDYMain';

export default (
  <FishingScreen name="lyDYMain" scene="fishingPond">
    <LyDYMain />
  </FishingScreen>
);

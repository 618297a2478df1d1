import { ref } from '@/ui/kit';
import { FlipScreen } from '@/world/buildings/encounters/flipScreen';
import { Script } from '@/world/buildings/run/script';
import { LyFanPai } from './lyFanPai';

export default (
  <FlipScreen name="lyFanPai" scene="nineCards">
    <LyFanPai script={ref('', Script)} />
  </FlipScreen>
);

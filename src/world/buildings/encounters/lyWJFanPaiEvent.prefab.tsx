/*
 * Sets up the node tree of the card flip: the shared flip screen with this layer's script inside
 * it.
 */
import { ref } from '@/ui/kit';
import { Script } from '../run/script';
import { FlipScreen } from './flipScreen';
import { LyWJFanPaiEvent } from './lyWJFanPaiEvent';

export default (
  <FlipScreen name="lyWJFanPaiEvent" scene="cardRoom">
    <LyWJFanPaiEvent script={ref('', Script)} />
  </FlipScreen>
);

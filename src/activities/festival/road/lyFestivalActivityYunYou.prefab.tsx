/*
 * Lays out the walk over the lantern road: the shared walk screen with a score bar on top and a
 * button for the card flip, both filled by the layer's class.
 */
import { WalkScreen } from '@/modes/miniGames/board/walkScreen';
import { Bar, Panel, TextButton, TITLE_BAR } from '@/ui/kit';
import { LyFestivalActivityYunYou } from './lyFestivalActivityYunYou';

export default (
  <WalkScreen name="lyFestivalActivityYunYou" scene="lanternRoad" head={64}>
    <LyFestivalActivityYunYou />
    <Panel ground="soft" top={TITLE_BAR} width={720} height={64} safe>
      <Bar look="gold" text="" width={600} />
    </Panel>
    <TextButton
      small
      name="btnFanPai"
      tid="LYYYMAIN_12"
      metal="jade"
      x={236}
      bottom={14}
      width={190}
      height={56}
      safe
    />
  </WalkScreen>
);

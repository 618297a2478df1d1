import { WalkScreen } from '@/modes/miniGames/board/walkScreen';
import { Bar, IconButton, Panel, TITLE_BAR } from '@/ui/kit';
import { LyFestivalActivityYunYou } from './lyFestivalActivityYunYou';

export default (
  <WalkScreen name="lyFestivalActivityYunYou" scene="lanternRoad" head={64}>
    <LyFestivalActivityYunYou />
    <Panel ground="soft" top={TITLE_BAR} width={720} height={64} safe>
      <Bar look="gold" text="" width={600} />
    </Panel>
    <IconButton name="btnFanPai" icon="ui:icon-card-random" tid="LYYYMAIN_12" right={20} bottom={330} safe />
  </WalkScreen>
);

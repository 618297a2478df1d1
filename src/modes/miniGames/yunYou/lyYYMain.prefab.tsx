import { Bar, Countdown, IconButton, Panel, TITLE_BAR } from '@/ui/kit';
import { WalkScreen } from '../board/walkScreen';
import { LyYYMain } from './lyYYMain';

export default (
  <WalkScreen name="lyYYMain" scene="cloudBoard" head={92}>
    <LyYYMain />
    <Panel ground="soft" top={TITLE_BAR} width={720} height={92} safe>
      <Bar look="gold" text="" x={-60} y={16} width={480} />
      <Countdown x={-60} y={-22} />
      <node name="btnChest" x={276} width={84} height={84}>
        <IconButton name="chest" icon="ui:icon-locked-chest" />
      </node>
    </Panel>
    <IconButton name="btnFanPai" icon="ui:icon-card-random" tid="LYYYMAIN_12" right={20} bottom={470} safe />
    <IconButton name="btnShop" icon="ui:icon-shop" tid="YUNYOU_SHOP" right={20} bottom={320} safe />
  </WalkScreen>
);

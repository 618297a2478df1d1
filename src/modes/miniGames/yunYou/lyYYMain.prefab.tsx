/*
 * Lays out the board's screen on top of WalkScreen: progress bar, countdown and chest in a panel
 * below the title, and the buttons for card flip and shop at the bottom. LyYYMain fills these
 * nodes by name.
 */
import { Bar, Countdown, IconButton, Panel, TextButton, TITLE_BAR } from '@/ui/kit';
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
    <TextButton small name="btnFanPai" tid="LYYYMAIN_12" metal="jade" x={10} bottom={14} width={190} height={56} safe />
    <TextButton small name="btnShop" tid="YUNYOU_SHOP" metal="jade" x={236} bottom={14} width={190} height={56} safe />
  </WalkScreen>
);

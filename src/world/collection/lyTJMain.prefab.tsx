/*
 * Lays out the full-screen handbook from top to bottom: title bar, header with the progress bar,
 * grid of entries, and a foot with the reward total and claim button. `LyTJMain` fills the nodes
 * by name, including those inside a tile through paths such as 'bg/icon'.
 */
import {
  Backdrop,
  Bar,
  Emblem,
  Enter,
  ETileListView,
  full,
  Grid,
  ink,
  Note,
  Panel,
  ref,
  size,
  Sprite,
  Text,
  TextButton,
  Title,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { LyTJMain } from './lyTJMain';

/**
 * The tile and both of its faces share this size, so a tile covers the same area whether its entry
 * is found or not.
 */
const card = { width: 190, height: 212 };

/**
 * The heights depend on each other. The grid's panel starts at `TITLE_BAR + 260`, where the 260 is
 * the header's height, so the two must change together. Its bottom of 124 clears the foot, which
 * ends at 28 + 68 = 96. Each tile holds `bg` and `bgEmpty` in the same place, and the drawing code
 * shows one of them.
 */
export default (
  <node name="lyTJMain" {...full}>
    <LyTJMain svList={ref('svList', ETileListView)} />
    <Backdrop scene="journal" />
    <node name="header" top={TITLE_BAR} height={260} safe>
      <Emblem art="journal" x={-200} width={210} color="#ffe2a0">
        <Enter from="pop" />
      </Emblem>
      <Text tid="TJ_HINT" x={130} y={34} width={380} height={80} outline={2} outlineColor={ink.rim} />
      <Bar look="gold" text="" x={130} y={-40} width={380} />
    </node>
    <Panel top={TITLE_BAR + 260} bottom={124} left={24} right={24} safe>
      <Grid name="svList" gap={20} top={18} bottom={18} left={16} right={16}>
        <node name="pfTJMainItem" {...card}>
          <Panel name="bg" ground="rowPaper" {...card}>
            <node name="sight" y={35} width={174} height={126}>
              <Sprite />
            </node>
            <node name="bgIcon" x={-60} y={-14} width={50} height={50}>
              <Sprite />
            </node>
            <node name="icon" x={-60} y={-14} width={42} height={42}>
              <Sprite />
            </node>
            <Text name="lbName" size={size.small} color={ink.dark} y={-70} width={174} height={56} />
          </Panel>
          <Panel name="bgEmpty" ground="row" {...card}>
            <Title text="?" size={72} color="#4f6a5e" />
          </Panel>
        </node>
      </Grid>
    </Panel>
    <node name="foot" bottom={28} width={672} height={68} safe>
      <Note tid="TJ_DUE" align="right" x={-200} />
      <node name="sSpendIcon" x={-164} width={52} height={52}>
        <Sprite />
      </node>
      <Text name="lbSpendNum" align="left" x={-130} size={size.large} color={ink.gold} bold />
      <TextButton name="btnLingQu" tid="sameless_2" right={0} width={260} />
    </node>
    <TitleBar tid="LYTJMAIN_0" back="btnBack" />
  </node>
);

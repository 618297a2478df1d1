/*
 * Lays out the sign-in page: a header, then a sheet with the milestone boxes above a grid of day
 * cells. The box and the DayCell are templates that PfFLQianDao fills for each row.
 */
import {
  ActivityHeader,
  Backdrop,
  Badge,
  Enter,
  ETileListView,
  full,
  Glow,
  Grid,
  MilestoneBar,
  MilestoneBarView,
  Note,
  Panel,
  ref,
} from '@/ui/kit';
import { GoodsRow } from '@/items/kit';
import { DayCell } from '../../kit/dayCell';
import { PfFLQianDao } from './pfFLQianDao';

/**
 * The refs are node paths, so renaming the sheet or its milestones would leave the view without
 * its grid or boxes.
 */
export default (
  <node name="pfFLQianDao" {...full}>
    <PfFLQianDao grid={ref('sheet/grid', ETileListView)} boxes={ref('sheet/milestones', MilestoneBarView)} />
    <Backdrop scene="flDawn" />
    <ActivityHeader top={50} tid="LYFLQIANDAO_TITLE" art="flCalendar" />
    <Panel name="sheet" top={380} bottom={12} width={688}>
      <Enter />
      <MilestoneBar x={-24} top={64} width={580}>
        <node name="box" width={84} height={84} y={58}>
          <Glow width={170} />
          <GoodsRow name="prize" width={84} cell={80} align="center" />
          <Badge name="dot" right={-6} top={-6} />
          <Note name="value" y={-86} width={104} height={30} />
        </node>
      </MilestoneBar>
      <Grid top={182} bottom={14} left={14} right={14} gap={8}>
        <DayCell />
      </Grid>
    </Panel>
  </node>
);

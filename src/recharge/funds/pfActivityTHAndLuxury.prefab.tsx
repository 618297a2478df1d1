/*
 * Lays out the page that both funds share: two full-size scenes, a header, and a sheet with the
 * shown goods, the grid of days, the fund's worth and one button. The view class finds the nodes
 * by name, so a name changed here must change there too. Both scenes are in the tree at once, and
 * the view leaves the one of the current fund active.
 */
import {
  ActivityHeader,
  Backdrop,
  Divider,
  Enter,
  ETileListView,
  full,
  Grid,
  ink,
  Panel,
  ref,
  Rich,
  TextButton,
} from '@/ui/kit';
import { GoodsRow } from '@/items/kit';
import { DayCell } from '../kit/dayCell';
import { PfActivityTHAndLuxury } from './pfActivityTHAndLuxury';

export default (
  <node name="pfActivityTHAndLuxury" {...full}>
    <PfActivityTHAndLuxury grid={ref('sheet/grid', ETileListView)} />
    <node name="scenes" {...full}>
      <node name="flSilver" {...full}>
        <Backdrop scene="czTreasury" />
      </node>
      <node name="flCoins" {...full}>
        <Backdrop scene="czVault" />
      </node>
    </node>
    <ActivityHeader top={50} art="flSilver" />
    <Panel name="sheet" top={380} bottom={12} width={688}>
      <Enter />
      <GoodsRow name="shown" top={18} width={640} cell={80} align="center" />
      <Divider top={112} />
      <Grid top={130} bottom={108} left={14} right={14} gap={8}>
        <DayCell />
      </Grid>
      <Rich
        name="worth"
        imageAtlas="items"
        align="left"
        color={ink.gold}
        left={28}
        bottom={34}
        width={340}
        height={48}
      />
      <TextButton name="btnFund" right={28} bottom={24} width={260} />
    </Panel>
  </node>
);

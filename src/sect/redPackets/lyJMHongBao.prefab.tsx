/*
 * Lays out the red packet window: a row of tabs above two pages of equal size, and a note for when
 * a page is empty. Both pages hold the same grid of packets under a header of their own, one with
 * two counts, the other with a fixed text and a filter. The components get their nodes through
 * `ref` paths and the scripts fill texts by node name, so a node renamed here must be renamed
 * there too. Both pages start inactive, and the window's script switches one on.
 */
import {
  CheckBox,
  EmptyNote,
  ETapButtonGroup,
  ETileListView,
  Grid,
  ink,
  Panel,
  ref,
  Rich,
  size,
  TabRow,
  Text,
} from '@/ui/kit';
import { Toggle } from '@/engine/widgets/toggle';
import { LyJMHongBao } from './lyJMHongBao';
import { PacketCell } from './packetCell';
import { PfMyHongBao } from './pfMyHongBao';
import { PfOthersHongBao } from './pfOthersHongBao';

/**
 * The 628 of `content` less 6 on either side, the same inset as the tab row.
 */
const WIDTH = 616;
/**
 * 66 + 790 gives 856, the height of `content`, so a page ends at its bottom edge.
 */
const PAGE = { top: 66, width: WIDTH, height: 790 };

/**
 * Three cells of 190 and two gaps of 10 take 590 of the grid's 600. The panel starts at 46 to stay
 * below the header, whose filter is 44 high.
 */
const Packets = () => (
  <Panel ground="inset" top={46} bottom={0} width={WIDTH}>
    <Grid top={8} bottom={8} width={600} gap={10} layout={{ column: 3, auto_arrange: false }}>
      <PacketCell />
    </Grid>
  </Panel>
);

export default (
  <node name="lyJMHongBao">
    <LyJMHongBao
      content={ref('content')}
      tabs={ref('tabs', ETapButtonGroup)}
      others={ref('pfOthersHongBao', PfOthersHongBao)}
      own={ref('pfMyHongBao', PfMyHongBao)}
    />
    <node name="content" width={628} height={856}>
      <TabRow top={0} left={6} right={6} tabWidth={300} />
      <node name="pfOthersHongBao" {...PAGE} active={false}>
        <PfOthersHongBao list={ref('./panel/grid', ETileListView)} />
        <Text name="left" align="left" left={8} top={4} size={size.small} color={ink.dark} width={300} height={34} />
        <Rich
          name="right"
          imageAtlas="items"
          align="right"
          right={8}
          top={4}
          size={size.small}
          color={ink.dark}
          width={300}
          height={34}
        />
        <Packets />
      </node>
      <node name="pfMyHongBao" {...PAGE} active={false}>
        <PfMyHongBao list={ref('./panel/grid', ETileListView)} filter={ref('./filter', Toggle)} />
        <Text
          tid="LYJMHONGBAO_5"
          align="left"
          left={8}
          top={4}
          size={size.small}
          color={ink.dark}
          width={340}
          height={34}
        />
        <node name="filter" right={0} top={0} width={250} height={44}>
          <CheckBox x={-104} width={36} />
          <Text tid="LYJMHONGBAO_4" align="left" x={-78} size={size.small} color={ink.dark} width={196} height={34} />
          <Toggle checkMark={ref('./box/mark')} />
        </node>
        <Packets />
      </node>
      <EmptyNote name="noPackets" tid="LYJMHONGBAO_8" y={-40} active={false} />
    </node>
  </node>
);

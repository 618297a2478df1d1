import { ETapButtonGroup, ETileListView, Grid, ItemCell, Panel, ref, size, TabRow, Text } from '@/ui/kit';
import { LySMCardXiRangTuJian } from './lySMCardXiRangTuJian';

export default (
  <node name="lySMCardXiRangTuJian">
    <LySMCardXiRangTuJian
      content={ref('content')}
      tabs={ref('tabs', ETapButtonGroup)}
      grid={ref('grid', ETileListView)}
    />
    <node name="content" width={620} height={800}>
      <TabRow top={0} left={10} right={10} tabWidth={146} />
      <Panel ground="inset" top={60} bottom={0} left={-4} right={-4} />
      <Grid top={72} bottom={8} left={4} right={4} gap={6} empty="sameless_33">
        <node name="cell" width={146} height={156}>
          <ItemCell y={20} />
          <Text name="tName" y={-56} width={146} height={32} size={size.small} />
        </node>
      </Grid>
    </node>
  </node>
);

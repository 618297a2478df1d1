import { ETapButtonGroup, ETileListView, Grid, ink, Panel, ref, size, TabRow, Text, TextButton } from '@/ui/kit';
import { PickItem } from '../../kit';
import { LyNeiDanComposeSelect } from './lyNeiDanComposeSelect';

export default (
  <node name="lyNeiDanComposeSelect">
    <LyNeiDanComposeSelect
      content={ref('content')}
      tabs={ref('tabs', ETapButtonGroup)}
      grid={ref('grid', ETileListView)}
    />
    <node name="content" width={620} height={820}>
      <TabRow top={0} left={10} right={10} tabWidth={116} />
      <Panel ground="inset" top={60} bottom={86} left={-4} right={-4} />
      <Grid top={72} bottom={92} left={4} right={4} gap={6} empty="NEI_DAN_NONE">
        <node name="cell" width={146} height={164}>
          <node y={24}>
            <PickItem />
          </node>
          <Text name="tName" y={-58} width={136} height={46} size={size.note} lineHeight={22} verticalAlign="top" />
        </node>
      </Grid>
      <Text name="lbCount" x={-290} y={-366} align="left" color={ink.dark} />
      <TextButton name="btnSure" tid="OK" x={170} y={-366} width={240} />
    </node>
  </node>
);

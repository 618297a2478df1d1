/*
 * Lays out the dialog for choosing what to smelt: tabs, a grid of pickable cells, the expected
 * gain and time, a bar and two buttons. `LySTRongLianSelect` gets the tabs and the grid as refs
 * and fills the texts and buttons by node name.
 */
import { Bar, ETapButtonGroup, ETileListView, Grid, ink, Panel, ref, TabRow, Text, TextButton } from '@/ui/kit';
import { PickableItem } from '../pieces';
import { LySTRongLianSelect } from './lySTRongLianSelect';

/**
 * The panel ends 68 + 440 = 508 below the top, which is 148 below the middle of the 720 high
 * content, so the two figures at -188 sit 40 under it.
 */
export default (
  <node name="lySTRongLianSelect">
    <LySTRongLianSelect
      content={ref('content')}
      tabs={ref('tabs', ETapButtonGroup)}
      grid={ref('grid', ETileListView)}
    />
    <node name="content" width={632} height={720}>
      <TabRow top={8} left={14} right={14} tabWidth={160} />
      <Panel ground="inset" top={68} width={624} height={440}>
        <Grid top={14} bottom={14} left={8} right={8} gap={8} empty="SMELT_NOTHING">
          <PickableItem />
        </Grid>
      </Panel>
      <Text name="gain" x={-290} y={-188} align="left" bold color={ink.darkTitle} />
      <Text name="time" x={290} y={-188} align="right" color={ink.dark} />
      <Bar look="gold" width={580} y={-228} />
      <TextButton name="btnPreview" tid="LYSTRONGLIANSELECT_2" metal="jade" x={-120} bottom={16} />
      <TextButton name="btnSmelt" tid="PFSTRONGLIAN_0" x={120} bottom={16} />
    </node>
  </node>
);

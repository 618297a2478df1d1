import { CampTabs, CampTabsView, PickCell } from '@/cards/kit';
import { ETileListView, Grid, ink, Layout, LittleCard, Panel, ref, Text, TextButton } from '@/ui/kit';
import { DYZS_CARDS } from '../dyzsTypes';
import { LyDYZSShenMoChoose } from './lyDYZSShenMoChoose';

export default (
  <node name="lyDYZSShenMoChoose">
    <LyDYZSShenMoChoose
      content={ref('content')}
      tabs={ref('btnCampParent', CampTabsView)}
      tabSV={ref('grid', ETileListView)}
    />
    <node name="content" width={624} height={900}>
      <node name="panelChoose" top={12} height={112}>
        <Layout spacingX={8} />
        {Array.from({ length: DYZS_CARDS }, () => (
          <Panel name="slot" ground="inset" width={112} height={112}>
            <LittleCard name="card" />
          </Panel>
        ))}
      </node>
      <Text name="tPower" top={136} bold color={ink.darkTitle} />
      <CampTabs top={186} />
      <Panel ground="inset" top={262} bottom={96} left={4} right={4}>
        <Grid top={8} bottom={8} left={8} right={8} gap={8} empty="LYFYZSSHENMOCHOOSE_2">
          <PickCell />
        </Grid>
      </Panel>
      <TextButton name="btnQuick" tid="DYZS_QUICK" metal="jade" x={-130} bottom={10} />
      <TextButton name="btnRisk" tid="DYZS_START" x={130} bottom={10} />
    </node>
  </node>
);

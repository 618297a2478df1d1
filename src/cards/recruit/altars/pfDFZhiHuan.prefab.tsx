import { CostButton, CostButtonView } from '@/items/kit';
import { Badge, Enter, ETileListView, full, Grid, ink, Panel, ref, size, Text, Title } from '@/ui/kit';
import { CampTabs, CampTabsView, Figure, PickCell } from '../../kit';
import { Effect, Picture } from '../reveal/revealPieces';
import { PfDFZhiHuan } from './pfDFZhiHuan';

const Side = ({ name, x, tone }: { name: string; x: number; tone: string }) => (
  <node name={name} x={x}>
    <Effect path={`spine/fx/ground.${tone}`} y={-90} scale={0.62} />
    <Picture name="unknown" frame="ui:icon-uncertainty" y={40} width={170} opacity={120} />
    <Figure name="showNode" y={-100} scale={0.5} />
    <Title name="tName" y={-160} size={size.heading} width={300} height={44} />
    <node name="starParent" y={-202} />
  </node>
);

export default (
  <node name="pfDFZhiHuan" {...full}>
    <PfDFZhiHuan
      camps={ref('btnCampParent', CampTabsView)}
      grid={ref('grid', ETileListView)}
      btnGo={ref('btnGo', CostButtonView)}
    />
    <node name="nTipContent" top={40} bottom={620} left={0} right={0}>
      <Enter from="pop" />
      <Side name="lTipNode" x={-180} tone="azure" />
      <Picture frame="ui:sign-right" y={30} width={56} />
      <Side name="rTipNode" x={180} tone="gold" />
    </node>
    <CostButton name="btnGo" tid="SWAP" bottom={496} />
    <Text name="prompt" tid="PFZHIHUAN_5" bottom={520} outline={2} outlineColor={ink.rim} />
    <Panel bottom={16} width={672} height={464}>
      <Enter delay={0.1} />
      <CampTabs top={16} />
      <Grid top={92} bottom={16} left={16} right={16} empty="SWAP_EMPTY">
        <PickCell>
          <Badge name="redNode" x={48} y={48} />
        </PickCell>
      </Grid>
    </Panel>
  </node>
);

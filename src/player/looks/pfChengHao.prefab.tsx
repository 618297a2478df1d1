import { AttrList, AttrListView, ETileListView, Glow, Grid, Note, Panel, ref, Rich, size, TextButton } from '@/ui/kit';
import { PfChengHaoItem, TitleBadge } from '../head';
import { LookCell, PAGE } from './lookPieces';
import { PfChengHao } from './pfChengHao';

export default (
  <node name="pfChengHao" {...PAGE}>
    <PfChengHao
      grid={ref('grid', ETileListView)}
      titleIcon={ref('titleIcon', PfChengHaoItem)}
      attrs={ref('attrs', AttrListView)}
    />
    <Panel ground="dialog" top={4} width={584} height={330}>
      <Glow y={100} width={460} height={170} />
      <TitleBadge name="titleIcon" y={104} width={330} />
      <Note name="getDesc" y={42} width={520} height={32} />
      <Rich name="rTime" y={8} size={size.small} />
      <AttrList y={-28} width={500} />
    </Panel>
    <Grid top={348} bottom={100} left={4} right={4}>
      <LookCell width={284} height={104}>
        <TitleBadge />
      </LookCell>
    </Grid>
    <TextButton name="btnOK" other="jade" bottom={14} width={220} active={false} />
  </node>
);

import { ETileListView, full, Grid, ink, ref, size, Sprite, Text, TextButton } from '@/ui/kit';
import { LyWMZBTLZHSelect } from './lyWMZBTLZHSelect';

const Choice = ({ name }: { name: string }) => (
  <node name={name} width={140} height={176}>
    <node name="selected" {...full}>
      <Sprite frame="ui:select-frame" />
    </node>
    <node name="logo" y={20} width={92} height={104}>
      <Sprite />
    </node>
    <Text name="name" y={-62} size={size.note} color={ink.dark} width={134} height={44} />
  </node>
);

export default (
  <node name="lyWMZBTLZHSelect">
    <LyWMZBTLZHSelect content={ref('content')} grid={ref('grid', ETileListView)} />
    <node name="content" width={600} height={500}>
      <Grid top={0} height={396} left={0} right={0} layout={{ column: 4 }}>
        {Choice({ name: 'choice' })}
      </Grid>
      <node name="boss" y={60}>
        {Choice({ name: 'beast' })}
      </node>
      <TextButton name="btnSure" tid="WMZB_CHOOSE" bottom={4} width={280} height={80} />
    </node>
  </node>
);

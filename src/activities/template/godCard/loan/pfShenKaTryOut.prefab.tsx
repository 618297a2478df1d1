import { Enter, Float, full, Glow, Motes, Panel, ref, Rich, size, Sprite, TextButton, Title } from '@/ui/kit';
import { Figure, FigureView } from '@/cards/kit';
import { HeadItem } from '../headItem';
import { PfShenKaTryOut } from './pfShenKaTryOut';

export default (
  <node name="pfShenKaTryOut" {...full}>
    <PfShenKaTryOut figure={ref('figure', FigureView)} />
    <node top={56} bottom={330} left={0} right={0}>
      <Enter from="pop" />
      <Glow color="#ffb46a" width={860} y={30} />
      <Motes color="#ffb46a" reach={330} />
      <node y={-262} width={560} height={110}>
        <Sprite frame="ui:shadow" />
      </node>
      <Figure y={-256} scale={0.95} />
      <node y={-250} width={460} height={76}>
        <Sprite frame="ui:ink-stroke-red" />
        <Title name="godName" size={size.name} width={380} height={56} />
      </node>
    </node>
    <Panel bottom={14} width={688} height={300}>
      <Enter delay={0.1} />
      <HeadItem x={-230} y={6} />
      <node x={-96} y={20} width={48} height={48}>
        <Sprite frame="ui:icon-linked-rings" />
        <Float reach={4} />
      </node>
      <Rich name="text" x={132} y={72} size={size.body} width={400} height={110} />
      <TextButton name="btnResonate" tid="PFSHENKATRYOUT_0" x={30} y={-78} width={200} />
      <TextButton name="btnFormation" tid="PFSHENKATRYOUT_3" x={240} y={-78} width={180} metal="jade" />
    </Panel>
  </node>
);

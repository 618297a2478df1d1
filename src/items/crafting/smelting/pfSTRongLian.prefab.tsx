import { Bar, Emblem, Enter, full, Glow, IconButton, Motes, Panel, size, Text, TextButton, Title } from '@/ui/kit';
import { PfSTRongLian } from './pfSTRongLian';

export default (
  <node name="pfSTRongLian" {...full}>
    <PfSTRongLian />
    <node name="stage" top={0} bottom={420} left={0} right={0}>
      <node name="fire" active={false}>
        <Glow color="#ff7ad0" width={760} />
        <Motes color="#ffb0e0" />
        <Emblem art="smelting" color="#b9a0ff" width={440} />
      </node>
      <Emblem name="cold" art="smelterCold" color="#5c6672" width={400} ring={false} />
      <IconButton name="btnShenTong" icon="ui:icon-third-eye" tid="PFSTRONGLIAN_4" top={24} right={36} />
      <IconButton name="btnRules" icon="ui:sign-help" top={24} left={36} />
    </node>
    <Panel bottom={48} width={672} height={350}>
      <Enter />
      <Title name="points" y={116} width={600} height={56} />
      <Text name="time" y={44} size={size.large} />
      <Bar look="gold" width={560} height={24} y={-4} />
      <TextButton name="btnSpeedUp" tid="LYSTRONGLIANSELECT_5" metal="jade" x={-140} y={-104} width={240} />
      <TextButton name="btnSmelt" x={140} y={-104} width={240} />
    </Panel>
  </node>
);

import { GoodsRow } from '@/items/kit';
import { BlockInput, Emblem, Enter, ink, Panel, size, Text, TextButton, Title } from '@/ui/kit';
import { LyQXPass } from './lyQXPass';

export default (
  <node name="lyQXPass">
    <LyQXPass />
    <Emblem art="trial-seekers" color="#ffd890" y={290} width={320}>
      <Enter from="pop" />
    </Emblem>
    <Panel ground="dialog" y={-140} width={660} height={420}>
      <BlockInput />
      <Enter delay={0.15} />
      <Title tid="QX_ROAD_ENDS" top={24} size={size.name} />
      <Text name="stars" top={86} width={580} height={64} color={ink.text} />
      <GoodsRow y={-30} width={600} align="center" />
      <TextButton name="btnOk" tid="OK" bottom={24} width={240} />
    </Panel>
  </node>
);

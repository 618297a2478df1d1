import { AttrList, Enter, Float, Glow, ink, Rich, size, Spin, Sprite, Text, Title, Veil } from '@/ui/kit';
import { ResultSheet } from '../../../results/resultSheet';
import { LySQForgeResult } from './lySQForgeResult';

/** The forged weapon before turning rays. */
const Hero = () => (
  <node y={190}>
    <Enter from="pop" />
    <Glow width={620} color="#ff9a5a" />
    <node width={760} height={760} opacity={120}>
      <Sprite frame="ui:rays" color="#ffc27a" blend="add" />
      <Spin speed={-5} />
    </node>
    <node name="weapon" width={310} height={310}>
      <Sprite />
      <Float reach={5} />
    </node>
  </node>
);

export default (
  <node name="lySQForgeResult">
    <LySQForgeResult />
    <Veil />
    <ResultSheet y={-130} hero={<Hero />}>
      <Title name="tName" width={560} height={48} />
      <node width={560} height={44}>
        <Text name="oldCount" x={-80} size={size.name} />
        <node width={32} height={32}>
          <Sprite frame="ui:sign-next" />
        </node>
        <Text name="newCount" x={80} size={size.name} color={ink.good} />
      </node>
      <AttrList showsGain />
      <Rich name="talent" width={560} />
    </ResultSheet>
  </node>
);

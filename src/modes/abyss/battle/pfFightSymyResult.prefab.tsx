import { ResultButtons } from '@/battle/results/resultSheet';
import { GoodsRow } from '@/items/kit';
import { Glow, ink, Layout, Note, size, Sprite, Text, Title } from '@/ui/kit';
import { PfFightSymyResult } from './pfFightSymyResult';

/** The damage stands in the light of the deep after a victory, and in its dark after a defeat. */
export default (
  <node name="pfFightSymyResult">
    <PfFightSymyResult />
    <node name="successBg" y={70}>
      <Glow color="#4fe0d0" width={620} height={300} />
    </node>
    <node name="failBg" y={70}>
      <Glow color="#4a5c94" width={620} height={300} />
    </node>
    <node name="imgbar" y={184} width={620} height={12}>
      <Sprite frame="ui:divider" />
    </node>
    <node name="desc1" y={222}>
      <node name="tag" x={-150} width={40} height={40}>
        <Sprite frame="ui:icon-crystal-shine.jade" />
      </node>
      <node name="failTag" x={-150} width={40} height={40}>
        <Sprite frame="ui:icon-broken-skull.iron" />
      </node>
      <Title name="txt" width={250} height={56} />
    </node>
    <node name="lines" y={28} width={660}>
      <Layout type="column" spacingY={10} />
      <Note tid="SYMY_DAMAGE" width={400} height={30} />
      <Title name="attack" size={72} color={ink.text} outline={3} outlineColor={ink.rim} width={600} height={92} />
      <Text name="tips" tid="PFFIGHTSUCCESSSYMY_0" size={size.small} width={620} />
      <GoodsRow name="panelReward" width={640} cell={100} gap={16} align="center" />
    </node>
    <ResultButtons y={-170} />
  </node>
);

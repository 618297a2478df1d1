import { full, Glow, Heading, Layout, Note, ref, size, Sprite, Text, TextButton } from '@/ui/kit';
import { PagePanel } from '../detail/pagePanel';
import { PfSMCardDeTailPotential } from './pfSMCardDeTailPotential';

export default (
  <node name="pfSMCardDeTailPotential" {...full}>
    <PfSMCardDeTailPotential container={ref('container')} />
    <PagePanel>
      <Heading tid="CARD_POTENTIAL" top={24} />
      <node name="container" y={30} height={180}>
        <Layout spacingX={4} />
        <node name="slot" width={124} height={180}>
          <Glow y={32} width={190} color="#c9a6ff" />
          <node name="holder" y={32} width={100} height={100}>
            <node name="icon" {...full}>
              <Sprite />
            </node>
            <node name="mask" {...full}>
              <Sprite frame="items:q_1" color="#000000" alpha={170} />
              <node width={40} height={40}>
                <Sprite frame="ui:sign-lock" />
              </node>
            </node>
          </node>
          <Text name="tName" y={-56} width={120} height={56} size={size.small} lineHeight={26} verticalAlign="top" />
        </node>
      </node>
      <node name="bottomLock" y={44} width={170} height={170}>
        <Glow width={340} color="#c9a6ff" />
        <node {...full}>
          <Sprite frame="ui:icon-third-eye" />
        </node>
      </node>
      <Note tid="CARD_POTENTIAL_HINT" y={-100} width={620} />
      <TextButton name="btnUnLock" tid="CARD_POTENTIAL_AWAKEN" bottom={28} width={340} />
      <TextButton name="btnChange" tid="LYPOTENTIALCHANGE_1" bottom={28} width={340} />
    </PagePanel>
  </node>
);

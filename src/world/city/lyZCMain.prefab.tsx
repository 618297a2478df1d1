import { BlockInput, Enter, full, Glow, ink, Panel, type Place, size, Sprite, Text, Title, TitleBar } from '@/ui/kit';
import { Island, Sky } from '../travel/island';
import { LyZCMain } from './lyZCMain';

const Door = ({ icon, tid, delay, ...place }: Place & { icon: string; tid: string; delay: number }) => (
  <Panel width={212} height={290} {...place}>
    <Enter delay={delay} />
    <Glow y={44} width={230} />
    <node y={44} width={132} height={132}>
      <Sprite frame={icon} />
    </node>
    <Title tid={tid} y={-84} size={size.heading} width={184} height={84} />
  </Panel>
);

export default (
  <node name="lyZCMain" {...full}>
    <LyZCMain />
    <BlockInput />
    <Sky />
    <Island y={210} scale={1.2}>
      <node y={96} width={400} height={300}>
        <Sprite frame="worldBuildings:city" />
      </node>
    </Island>
    <Title name="lbName" y={-140} size={size.title} width={600} height={76} outline={2} outlineColor={ink.rim} />
    <Text name="lbDesc" y={-214} width={620} height={72} outline={2} outlineColor={ink.rim} />
    <node name="bg" y={-430}>
      <Door name="btnXuanShang" icon="ui:icon-scroll-unfurled" tid="ZC_XUAN_SHANG" x={-230} delay={0} />
      <Door name="btnFengMoTai" icon="ui:icon-daemon-skull" tid="ZC_FENG_MO_TAI" y={-24} delay={0.08} />
      <Door name="btnBaoKu" icon="ui:icon-open-treasure-chest" tid="ZC_BAO_KU" x={230} delay={0.16} />
    </node>
    <TitleBar back="btnBack" />
  </node>
);

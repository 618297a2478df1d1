import {
  Emblem,
  Enter,
  Glow,
  ink,
  Motes,
  Note,
  Panel,
  type Place,
  ref,
  ResultRibbon,
  size,
  Sprite,
  Text,
  Title,
} from '@/ui/kit';
import { LyWMZBSettlement } from './lyWMZBSettlement';

const WIDTH = 600;

const Gain = ({ tid, ...place }: Place & { tid?: string }) => (
  <node width={260} height={130} {...place}>
    <Title name="num" y={16} size={72} color={ink.gold} width={250} height={86} />
    <Note name="caption" tid={tid} y={-44} width={250} height={30} />
  </node>
);

/** What a round or the war has brought to the player's sect. A tap closes it. */
export default (
  <node name="lyWMZBSettlement" width={720} height={960}>
    <LyWMZBSettlement rays={ref('rays')} />
    <Panel ground="dialog" y={-190} width={WIDTH + 60} height={530} />
    <Glow name="rays" color="#ffc890" y={240} width={700} />
    <Emblem color="#ffc890" ring="blades" y={250} width={290}>
      <node name="crest" width={220} height={220}>
        <Sprite />
      </node>
    </Emblem>
    <Motes color="#ffc890" reach={260} y={190} />
    <ResultRibbon y={70} width={500} />
    <Title name="lbTitle1" y={-14} size={size.heading} width={WIDTH} height={52}>
      <Enter delay={0.2} />
    </Title>
    <Text name="lbTitle2" y={-62} color={ink.faint} width={WIDTH} height={40}>
      <Enter delay={0.3} />
    </Text>
    <node name="numbers" y={-170} width={WIDTH} height={130}>
      <Enter from="pop" delay={0.4} />
      <Gain name="place" x={-140} />
      <Gain name="points" tid="LYWMZB_23" x={140} />
    </node>
    <Text name="lbDesc" y={-316} size={size.small} width={WIDTH - 40} height={120}>
      <Enter delay={0.5} />
    </Text>
    <Text tid="LYFIGHTSUCCESS_7" y={-418} size={size.small} color={ink.faint} width={WIDTH} height={32} />
  </node>
);

import { Emblem, Enter, Glow, ink, Motes, Panel, ref, ResultRibbon, size, Sprite, Text, Title } from '@/ui/kit';
import { LyWMZBSettlement } from './lyWMZBSettlement';

const WIDTH = 600;

/** What a round or the war has brought to the player's sect. A tap closes it. */
export default (
  <node name="lyWMZBSettlement" width={720} height={760}>
    <LyWMZBSettlement rays={ref('rays')} />
    <Panel ground="dialog" y={-90} width={WIDTH + 60} height={470} />
    <Glow name="rays" color="#ffc890" y={200} width={560} />
    <Emblem color="#ffc890" ring="blades" y={210} width={250}>
      <node name="crest" width={190} height={190}>
        <Sprite />
      </node>
    </Emblem>
    <Motes color="#ffc890" reach={230} y={150} />
    <ResultRibbon y={74} width={500} />
    <Title name="lbTitle1" y={-8} size={size.heading} width={WIDTH} height={52}>
      <Enter delay={0.2} />
    </Title>
    <Text name="lbTitle2" y={-58} color={ink.gold} width={WIDTH} height={40}>
      <Enter delay={0.3} />
    </Text>
    <Text name="lbDesc" y={-160} width={WIDTH - 40} height={140}>
      <Enter delay={0.4} />
    </Text>
    <Text tid="LYFIGHTSUCCESS_7" y={-290} size={size.small} color={ink.faint} width={WIDTH} height={32} />
  </node>
);

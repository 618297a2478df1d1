import { CostButton, GoodsRow } from '@/items/kit';
import { Bar, Emblem, full, ink, Panel, ref, size, Sprite, Text, TextButton } from '@/ui/kit';
import { CityStars } from '../cityStars';
import { PfWMZBCityPreWar } from './pfWMZBCityPreWar';

const Kind = ({ x, icon }: { x: number; icon: string }) => (
  <Panel ground="rowPaper" name="kind" x={x} width={286} height={456}>
    <node top={18} width={112} height={112}>
      <Sprite frame="ui:round" />
      <node width={84} height={84}>
        <Sprite frame={icon} />
      </node>
    </node>
    <Text name="gain" top={142} bold color={ink.darkTitle} width={266} height={36} />
    <GoodsRow name="rewards" top={190} width={266} cell={64} align="center" />
    <Text name="left" top={272} size={size.small} color={ink.darkFaint} width={266} height={30} />
    <CostButton onPaper bottom={14} width={220} />
  </Panel>
);

/** The sect's city, and the two ways to make it stronger. */
export default (
  <node name="pfWMZBCityPreWar" {...full}>
    <PfWMZBCityPreWar kinds={ref('kinds')} />
    <Panel ground="inset" top={8} width={584} height={330}>
      <Emblem art="wmzbCity" color="#ffc890" ring={false} y={52} width={190} />
      <CityStars y={-50} />
      <Text name="level" x={-20} y={-86} align="right" bold color={ink.darkTitle} width={240} height={36} />
      <Text name="bonus" x={20} y={-86} align="left" color={ink.dark} width={250} height={36} />
      <Bar name="exp" look="gold" y={-130} width={500} text="" />
      <TextButton name="btnLevels" tid="LYWMZB_CITY_LEVELS" small metal="jade" left={14} top={14} width={140} />
      <TextButton name="btnDetail" tid="LYWMZBJMASSIST_MEMBERS" small metal="jade" right={14} top={14} width={140} />
    </Panel>
    <node name="kinds" top={352} width={584} height={456}>
      <Kind x={-149} icon="ui:icon-crystal-growth" />
      <Kind x={149} icon="ui:icon-grain-bundle" />
    </node>
  </node>
);

import { BlockInput, Emblem, Enter, ink, size, Skeleton, Sprite, Text, Title } from '@/ui/kit';
import { LyWJLingQuan } from './lyWJLingQuan';

const Line = ({ row, y }: { row: number; y: number }) => (
  <node name={`bg${row}`} y={y} width={620} height={60}>
    <Enter delay={0.3 * row} />
    <Sprite frame="ui:title-plate" />
    <Text name={`txt${row}`} size={size.large} color={ink.good} width={560} height={44} />
  </node>
);

export default (
  <node name="lyWJLingQuan">
    <LyWJLingQuan />
    <Emblem y={190} width={460} color="#9ff0e0">
      <node width={345} height={255}>
        <Sprite frame="worldBuildings:spring-locked" />
      </node>
      <node name="awake" width={345} height={255} opacity={0}>
        <Sprite frame="worldBuildings:spring" />
      </node>
    </Emblem>
    <node name="skt" y={190}>
      <Skeleton path="spine/world/spring" />
    </node>
    <Title name="title" y={-100} size={size.title} width={620} height={76} />
    <Text name="desc" y={-174} width={580} height={72} color={ink.faint} />
    <Line row={1} y={-260} />
    <Line row={2} y={-332} />
    <node name="block" width={2000} height={2000}>
      <BlockInput />
    </node>
  </node>
);

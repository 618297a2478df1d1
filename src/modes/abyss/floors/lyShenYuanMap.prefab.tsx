import { PlayerHead } from '@/player/head';
import { outlined, ref, size, Sprite, Text, Title } from '@/ui/kit';
import { LyShenYuanMap } from './lyShenYuanMap';
import { FloorWindow } from './window';

const [WIDTH, HEIGHT, STEP, FLOORS] = [600, 134, 140, 6];

/** A team-mate's head with the name below. */
const Mate = () => (
  <node name="mate" width={90} height={110} active={false}>
    <PlayerHead y={12} scale={0.66} />
    <Text name="name" y={-40} size={size.note} width={92} height={26} {...outlined} />
  </node>
);

const Floor = ({ floor }: { floor: number }) => (
  <node name={`floor${floor}`} y={STEP * ((FLOORS + 1) / 2 - floor)} width={WIDTH} height={HEIGHT}>
    <node name="view" width={WIDTH} height={HEIGHT}>
      <FloorWindow floor={floor} width={WIDTH} height={HEIGHT} />
      <node width={WIDTH} height={HEIGHT}>
        <Sprite frame="ui:panel-line" />
      </node>
    </node>
    <node name="title" x={-186} y={36} width={210} height={48}>
      <Title name="name" x={-96} align="left" size={size.body} width={200} height={44} {...outlined} />
    </node>
    <node name="lock" x={-258} y={-22} width={46} height={46}>
      <Sprite frame="ui:sign-lock" />
    </node>
    <node name="selfNode" x={-30} y={-4} width={100} height={100}>
      <PlayerHead y={2} scale={0.84} />
    </node>
    <node name="others" x={80}>
      <Mate />
    </node>
  </node>
);

/** The floors from the top down, with everybody where he stands. */
export default (
  <node name="lyShenYuanMap">
    <LyShenYuanMap content={ref('content')} ui={ref('ui')} />
    <node name="content" width={616} height={STEP * FLOORS + 8}>
      <node name="ui">
        {Array.from({ length: FLOORS }, (_, index) => (
          <Floor floor={index + 1} />
        ))}
      </node>
    </node>
  </node>
);

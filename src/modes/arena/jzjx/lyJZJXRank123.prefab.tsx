import { PlayerFigure } from '@/player/head';
import {
  Backdrop,
  CloseButton,
  Enter,
  full,
  Glow,
  ink,
  Motes,
  outlined,
  Panel,
  size,
  Sprite,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { LyJZJXRank123 } from './lyJZJXRank123';

const PLACES = [
  [0, 130, 0.42],
  [-228, -10, 0.34],
  [228, -60, 0.34],
] as const;

export default (
  <node name="lyJZJXRank123" {...full}>
    <LyJZJXRank123 />
    <Backdrop scene="ninthHeaven" />
    <Motes y={200} reach={420} color="#f8f2d8" />
    <Title tid="LYJZJXMAIN_7" size={size.title} y={500} width={560} height={90} {...outlined} />
    <node name="places">
      {PLACES.map(([x, y, scale], index) => (
        <node name="place" x={x} y={y} width={230} height={460}>
          <Enter delay={0.1 * (PLACES.length - index)} />
          <Glow y={60} width={330} color="#ffe2a0" />
          <node name="touch" y={60} width={210} height={320} />
          <PlayerFigure y={-100} scale={scale} />
          <node x={-92} y={-110} width={60} height={60}>
            <Sprite frame={`ui:rank-${index + 1}`} />
          </node>
          <Panel ground={index ? 'row' : 'framed'} y={-184} width={218} height={104}>
            <Text name="userName" y={18} bold width={200} height={38} wrap={false} />
            <Text name="serverName" y={-22} size={size.small} color={ink.gold} width={200} height={32} />
          </Panel>
          <TextButton small metal="jade" name="btnLike" tid="LYJZJXMAIN_10" y={-272} width={150} />
        </node>
      ))}
    </node>
    <node name="btnClose" top={24} right={24} width={72} height={72} safe>
      <CloseButton />
      <Sprite frame="ui:sign-close" />
    </node>
  </node>
);

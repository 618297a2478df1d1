import { Figure } from '@/cards/kit';
import { PlayerFigure, TitleBadge } from '@/player/head';
import {
  Backdrop,
  Enter,
  full,
  ink,
  Motes,
  Note,
  outlined,
  Panel,
  type Place,
  size,
  Sprite,
  Text,
  TitleBar,
} from '@/ui/kit';
import { LyMeiShanOfBattle } from './lyMeiShanOfBattle';

/** The seats, from the summit down. */
const PLACES = [
  [0, 330],
  [-212, 170],
  [212, 130],
  [-232, -160],
  [0, -104],
  [232, -190],
] as const;

const Seat = ({ delay, ...place }: Place & { delay: number }) => (
  <node name="seat" width={210} height={290} {...place}>
    <Enter delay={delay} />
    <node y={-62} width={190} height={84}>
      <Sprite frame="arena:seat" />
    </node>
    <node name="snow" y={-60} width={190} height={84}>
      <Sprite frame="arena:snow" />
    </node>
    <node name="guardian" y={-56} opacity={150}>
      <Figure scale={0.4} />
    </node>
    <node name="holder">
      <PlayerFigure y={-56} scale={0.24} />
    </node>
    <TitleBadge y={-104} width={214} />
    <Text name="name" y={-142} size={size.small} width={206} height={32} wrap={false} {...outlined} />
    <node name="corner" x={70} y={96} width={40} height={40} />
  </node>
);

export default (
  <node name="lyMeiShanOfBattle" {...full}>
    <LyMeiShanOfBattle />
    <Backdrop scene="seats" />
    <Motes y={300} reach={420} direction={-90} color="#eafcff" />
    <node name="places" y={-10}>
      {PLACES.map(([x, y], index) => (
        <Seat x={x} y={y} delay={0.06 * index} />
      ))}
    </node>
    <Panel ground="soft" bottom={16} width={690} height={130} safe>
      <Note name="conditions" color={ink.text} width={660} height={116} />
    </Panel>
    <TitleBar />
  </node>
);

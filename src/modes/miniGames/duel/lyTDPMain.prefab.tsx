import { Script } from '@/world/buildings/run/script';
import {
  Backdrop,
  BlockInput,
  Emblem,
  Enter,
  full,
  ink,
  Panel,
  type Place,
  ref,
  Rich,
  size,
  Sprite,
  Text,
  Title,
  TitleBar,
  Veil,
} from '@/ui/kit';
import { DuelCard } from './duelCard';
import { BOARD_SCALE, HAND_SCALE, HAND_X, LyTDPMain } from './lyTDPMain';

const outlined = { outline: 3, outlineColor: ink.rim };
/** The sides differ in brightness and sign as well as in colour. */
const sides = { self: { ground: 'selfCardBg', sign: 'person' }, enemy: { ground: 'enemyCardBg', sign: 'card-joker' } };

const Player = ({ name, ...place }: Place & { name: keyof typeof sides }) => (
  <node name={name} width={692} height={56} {...place}>
    {/* It also keeps the room's lanterns from shining through the name. */}
    <Sprite frame="ui:tip" />
    <Text name="name" x={-326} align="left" width={260} height={36} size={size.body} {...outlined} />
    <node name="num" x={290} width={44} height={50}>
      <Sprite frame={`tidemarkPai:${sides[name].ground}`} />
      <Text name="txt" size={size.heading} bold {...outlined} />
    </node>
  </node>
);

const Mark = ({ name }: { name: 'selfMark' | 'enemyMark' }) => {
  const { ground, sign } = name === 'selfMark' ? sides.self : sides.enemy;
  return (
    <node name={name} width={120} height={120} active={false}>
      <Sprite frame="ui:ring-gold" />
      <node width={74} height={92}>
        <Sprite frame={`tidemarkPai:${ground}`} />
      </node>
      <node width={56} height={56} opacity={110}>
        <Sprite frame={sign === 'person' ? 'ui:icon-person' : 'ui:icon-card-joker'} />
      </node>
      <Title name="txt" size={size.title} color="#ffffff" {...outlined} />
    </node>
  );
};

export default (
  <node name="lyTDPMain" {...full}>
    <LyTDPMain
      script={ref('', Script)}
      board={ref('board')}
      selfHand={ref('selfHand')}
      enemyHand={ref('enemyHand')}
      drag={ref('selfHand/drag')}
      target={ref('target')}
      shadows={ref('shadows')}
    />
    <Script />
    <Backdrop scene="duelRoom" />
    <node name="shadows" y={-18} opacity={150}>
      {Array.from({ length: 9 }, () => (
        <node width={104} height={125} active={false}>
          <Sprite />
        </node>
      ))}
    </node>
    <Player name="enemy" y={490} />
    <node name="desk" y={-18}>
      <node name="table" width={474} height={610}>
        <Sprite frame="sprite/duel/table" />
        <node name="target" width={152} height={194} active={false}>
          <Sprite frame="ui:select-frame" />
        </node>
        <node name="board" />
      </node>
    </node>
    {/* Over the table, to which its cards fly. */}
    <node name="enemyHand" y={380} width={720} height={170}>
      {HAND_X.map((x) => (
        <node name="back" x={x} width={129} height={168}>
          <Sprite />
        </node>
      ))}
    </node>
    <DuelCard name="template" scale={BOARD_SCALE} active={false} />
    <node name="selfHand" y={-424} width={720} height={180}>
      {HAND_X.map((x) => (
        <DuelCard name="held" x={x} scale={HAND_SCALE} />
      ))}
      <DuelCard name="drag" scale={BOARD_SCALE} active={false} />
    </node>
    <Player name="self" y={-540} />
    <Text name="time" y={-540} size={size.name} bold {...outlined} active={false} />
    <Panel name="advice" ground="soft" y={-600} width={692} height={68}>
      <Rich name="hint" width={664} height={62} size={size.small} color={ink.text} />
    </Panel>
    <Mark name="selfMark" />
    <Mark name="enemyMark" />
    <node name="banner" y={-18} width={560} height={110} active={false}>
      <Sprite frame="ui:ink-stroke-red" />
      <Title name="txt" size={size.title} width={460} height={80} />
    </node>
    <node name="result" {...full} active={false}>
      <BlockInput />
      <Veil />
      {(['win', 'loss'] as const).map((name) => (
        <node name={name} y={150}>
          <Emblem
            width={340}
            art={name === 'win' ? 'duelWon' : 'duelLost'}
            color={name === 'win' ? '#ffe6c0' : '#7fa4b8'}
          />
          <Title tid={name === 'win' ? 'TDP_WON' : 'TDP_LOST'} y={-250} size={72} width={640} height={90} />
        </node>
      ))}
      <Panel ground="soft" y={-210} width={240} height={100}>
        <Enter from="pop" />
        <Text name="score" size={size.title} bold />
      </Panel>
      <Text tid="TDP_LEAVE" y={-330} size={size.body} color={ink.faint} />
    </node>
    <TitleBar tid="TDP_TITLE" back="btnBack" />
  </node>
);

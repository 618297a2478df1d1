import { MOST_CHARACTERS } from '@/social/chat/chatMessage';
import { PfTileScrollView } from '@/ui/controls/list/pfTileScrollView';
import {
  Bar,
  EditBox,
  full,
  Glow,
  IconButton,
  ink,
  outlined,
  Panel,
  type Place,
  ref,
  Rich,
  size,
  Sprite,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { GuessSide, SIDE_COLORS } from './guessSide';
import { CHAT_WIDTH, PfXDZDGuess } from './pfXDZDGuess';
import { Stands, StandsOfLight } from './stands';

const Bet = ({ side, ...place }: Place & { side: 0 | 1 }) => (
  <node name="guess" width={340} height={92} {...place}>
    <node name="effect" width={250} height={110} x={side ? 66 : -66}>
      <Glow color={SIDE_COLORS[side]} width={260} height={130} />
    </node>
    <TextButton name="btn_guess" tid="PFXDZDGUESS_2" x={side ? 66 : -66} y={14} width={200} height={64} />
    <Text
      name="lb_percent"
      x={side ? -94 : 94}
      y={14}
      size={size.heading}
      bold
      color={SIDE_COLORS[side]}
      width={110}
      height={44}
      {...outlined}
    />
    <Bar name="pb" look={side ? 'red' : 'blue'} y={-36} width={324} />
  </node>
);

/** The stands: the match of the round in the arena, the bets below it, and the talk of the spectators. */
export default (
  <node name="pfXDZDGuess" {...full}>
    <PfXDZDGuess
      stands={ref('stands', Stands)}
      sv_chat={ref('sv_chat', PfTileScrollView)}
      eb_input={ref('eb_input', EditBox)}
    />
    <Panel ground="soft" top={6} width={704} height={56}>
      <Title name="img_state" x={-336} align="left" size={size.large} width={330} height={46} />
      <Text name="lb_state" x={336} align="right" width={330} height={40} />
    </Panel>
    <StandsOfLight top={66} />

    <node name="matchPanel" top={200} width={720} height={412}>
      <node name="sidePanel" y={50}>
        <GuessSide side={0} x={-180} />
        <GuessSide side={1} x={180} />
      </node>
      <node name="versus" y={84} width={64} height={64}>
        <Sprite frame="ui:icon-crossed-swords" />
      </node>
      <node name="guessSide" y={-158}>
        <Bet side={0} x={-180} />
        <Bet side={1} x={180} />
      </node>
    </node>

    <Panel name="pfXDZDGuessEndState" ground="soft" top={200} width={704} height={400} active={false}>
      <Title name="lb_endTime" y={150} size={size.heading} width={660} height={54} />
      <Text name="lb_time" y={84} color={ink.gold} width={640} height={40} />
      <Text name="lb_conditon" y={14} size={size.small} width={640} height={64} />
      <Text name="lb_self" y={-46} bold width={640} height={40} />
      <TextButton name="btnArena" tid="PFXDZDGUESS_25" metal="jade" y={-126} width={260} />
    </Panel>

    <node name="actions" top={618} width={704} height={92}>
      <Panel ground="soft" x={-256} width={190} height={56}>
        <Rich name="lb_guess" imageAtlas="items" width={176} size={size.body} />
      </Panel>
      <TextButton small name="btnPlay" tid="PFXDZDGUESS_8" x={-50} width={180} />
      <node name="btn_redPacket" x={-78} width={90} height={90}>
        <IconButton name="btnTake" icon="ui:icon-envelope" tid="PFXDZDGUESS_9" y={4} />
        <Bar name="progress" look="red" y={42} width={84} />
      </node>
      <IconButton name="btn_guessSelf" icon="ui:icon-scroll-quill" tid="PFXDZDGUESS_14" x={110} />
      <IconButton name="btn_guessReward" icon="ui:icon-checklist" tid="PFXDZDGUESS_12" x={270} />
    </node>

    <Panel ground="soft" top={736} bottom={78} width={704}>
      <node name="chatItem" width={CHAT_WIDTH} height={34} anchorY={1} active={false}>
        <Rich name="line" align="left" size={size.small} lineHeight={30} anchorY={1} left={0} width={CHAT_WIDTH} />
      </node>
      <node name="sv_chat" top={8} bottom={8} width={CHAT_WIDTH}>
        <PfTileScrollView itemPs={[ref('chatItem')]} />
      </node>
    </Panel>
    <node name="ed" bottom={6} width={704} height={66}>
      <node name="eb_input" left={0} width={548} height={62}>
        <Sprite frame="ui:edit" />
        <EditBox size={24} maxLength={MOST_CHARACTERS} />
      </node>
      <TextButton name="btnSend" tid="LYCHATMAIN_2" small right={0} width={142} />
    </node>
  </node>
);

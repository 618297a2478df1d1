import {
  Float,
  Glow,
  ink,
  ItemCell,
  Layout,
  Note,
  Panel,
  type Place,
  ref,
  SignButton,
  size,
  Sprite,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { SquirrelTeam } from '../mountain/squirrelTeam';
import { LyDTResources } from './lyDTResources';

/** Half of the ring: a team, or the note that nobody is there. */
const Side = ({ tid, ...place }: Place & { tid: string }) => (
  <node width={170} height={230} {...place}>
    <Text tid={tid} y={96} size={size.small} color={ink.gold} width={160} height={30} />
    <SquirrelTeam name="team" y={-86} />
    <node name="nobody" y={-10} width={130} height={130}>
      <Sprite frame="ui:glow" color="#000000" alpha={160} />
      <node width={74} height={74} opacity={90}>
        <Sprite frame="veins:squirrel" color="#9fb8ae" />
      </node>
      <Note name="note" y={-76} size={size.note} width={166} height={50} />
    </node>
  </node>
);

/** One tree: who pulls at it, how long that takes, and how many squirrels the player sends. */
export default (
  <node name="lyDTResources">
    <LyDTResources content={ref('content')} />
    <node name="content" width={600} height={640}>
      <Panel ground="dialog" top={0} width={590} height={290}>
        <Side name="owner" tid="DONGTIAN_30" x={-200} y={-8} />
        <Side name="robber" tid="DONGTIAN_31" x={200} y={-8} />
        <Glow color="#ffe08a" width={260} />
        <node name="crown" y={14} width={166} height={216}>
          <Sprite />
          <Float reach={3} />
        </node>
        <node name="fruit" y={46} width={72} height={72}>
          <Sprite />
        </node>
        <node name="arrow" y={-112} width={110} height={44}>
          <Sprite frame="ui:icon-fast-backward-button" color="#ffe08a" />
        </node>
      </Panel>
      <ItemCell x={-236} top={304} width={96} />
      <Title name="itemName" x={-176} top={306} align="left" size={size.large} color={ink.darkTitle} width={310} height={44} />
      <Text name="level" x={-176} top={352} align="left" size={size.small} color={ink.dark} width={100} height={32} />
      <Text name="expiry" x={-66} top={352} align="left" size={size.small} color={ink.darkGood} width={350} height={32} />
      <TextButton name="btnDetails" small metal="plain" tid="DONGTIAN_10" x={222} top={312} width={140} />
      <Text name="time" top={412} bold color={ink.dark} width={560} height={38} />
      <Text name="tip" bottom={70} color={ink.darkFaint} width={540} height={70} active={false} />
      <node name="control" bottom={0} width={590} height={186}>
        <SignButton name="btnLess" sign="minus" color="#6b4a1c" x={-130} y={54} />
        <Text name="chosen" y={54} size={size.heading} bold color={ink.dark} width={150} height={46} />
        <SignButton name="btnMore" sign="plus" color="#6b4a1c" x={130} y={54} />
        <node name="cost" x={232} y={54} width={110} height={36}>
          <Layout spacingX={4} />
          <node width={34} height={34}>
            <Sprite frame="ui:icon-night-sleep" color="#6b4a1c" />
          </node>
          <Text name="tired" size={size.small} bold color={ink.dark} />
        </node>
        <node name="buttons" y={-44} height={76}>
          <Layout spacingX={30} />
          <TextButton name="btnBack" metal="jade" tid="DONGTIAN_9" width={220} height={76} />
          <TextButton name="btnSend" tid="DONGTIAN_8" width={260} height={76} />
          <TextButton name="btnAdd" tid="DONGTIAN_25" width={260} height={76} />
        </node>
      </node>
    </node>
  </node>
); // prettier-ignore

import { Moment, PrizeLanterns } from '@/activities/kit/eventCall';
import {
  CheckButton,
  Glow,
  ink,
  Mask,
  Motes,
  Note,
  outlined,
  Panel,
  ref,
  SignButton,
  Sprite,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { LyShenYuanOnLine } from './lyShenYuanOnLine';

/** The chasm, with the lantern that waits for its bearer. */
export default (
  <node name="lyShenYuanOnLine">
    <LyShenYuanOnLine content={ref('content')} />
    <Panel ground="dialog" name="content" width={640} height={880}>
      <node name="place" top={10} width={620} height={340}>
        <Mask />
        <node y={-120} width={720} height={1440}>
          <Sprite frame="sprite/landscape/abyssFloor1" />
        </node>
        <Glow color="#8ff0e4" width={420} y={-10} />
        <node width={3} height={150} y={150}>
          <Sprite frame="ui:white" color="#d8b76a" />
        </node>
        <node width={150} height={213} y={-20}>
          <Sprite frame="sprite/abyss/lantern" />
        </node>
        <Motes color="#b8fff0" reach={260} />
      </node>
      <Title tid="ABYSS_CALL" y={46} width={580} height={64} {...outlined} />
      <Note tid="ABYSS_CALL_TEXT" y={0} width={580} height={34} />
      <node name="dates" y={-64} width={600} height={76}>
        <Moment name="start" x={-146} />
        <Text text="—" color={ink.faint} />
        <Moment name="end" x={146} />
      </node>
      <Text name="countdown" y={-126} color={ink.good} width={560} height={38} />
      <PrizeLanterns count={3} y={-210} />
      <TextButton name="btnGo" tid="ABYSS_GO" y={-318} width={280} height={80} />
      <CheckButton name="toggle" tid="DUEL_QUIET" bottom={16} width={420} height={48} />
      <SignButton sign="close" name="btnClose" top={8} right={8} />
    </Panel>
  </node>
);

import { CheckButton } from '@/social/checkButton';
import {
  CloseButton,
  Countdown,
  CountdownView,
  Emblem,
  Enter,
  Float,
  ink,
  Panel,
  ref,
  SignButton,
  size,
  Sprite,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { LyMATEntrance } from './lyMATEntrance';

const Host = ({ name, icon, x }: { name: string; icon: string; x: number }) => (
  <node x={x} y={150} width={150} height={150}>
    <Sprite frame={icon} />
    <Float reach={6} seconds={x < 0 ? 3 : 4} />
    <Text name={name} y={-96} size={size.body} color={ink.gold} outline={2} outlineColor={ink.rim} />
  </node>
);

export default (
  <node name="lyMATEntrance">
    <LyMATEntrance time={ref('panel/time', CountdownView)} />
    <Panel ground="dialog" width={640} height={720}>
      <Enter from="pop" />
      <Emblem y={150} width={250} color="#fffbe0" ring="waves">
        <node width={170} height={170}>
          <Sprite frame="ui:icon-rolling-dices" />
        </node>
      </Emblem>
      <Host name="name1" icon="ui:icon-fox-head.ember" x={-226} />
      <Host name="name2" icon="ui:icon-stag-head.pale" x={226} />
      <Title tid="MAT_ENTRANCE" y={-70} width={560} height={100} />
      <Countdown name="time" y={-142} width={300} />
      <TextButton name="btnGo" tid="MAT_GO" y={-216} width={300} height={80} />
      <CheckButton name="btnNotToday" tid="MAT_NOT_TODAY" y={-306} width={260} />
      <SignButton sign="close" right={4} top={4}>
        <CloseButton />
      </SignButton>
    </Panel>
  </node>
);

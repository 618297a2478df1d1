import { Figure, FigureView } from '@/cards/kit';
import {
  CheckButton,
  CloseButton,
  Countdown,
  CountdownView,
  Emblem,
  Enter,
  ink,
  outlined,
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

const Host = ({ name, label, x }: { name: string; label: string; x: number }) => (
  <node name={name} x={x} y={150}>
    <Figure y={-70} scale={0.24} />
    <Text name={label} y={-96} size={size.body} color={ink.gold} {...outlined} />
  </node>
);

export default (
  <node name="lyMATEntrance">
    <LyMATEntrance
      time={ref('panel/time', CountdownView)}
      fox={ref('panel/fox/figure', FigureView)}
      stag={ref('panel/stag/figure', FigureView)}
    />
    <Panel ground="dialog" width={640} height={720}>
      <Enter from="pop" />
      <Emblem y={150} width={250} color="#fffbe0" ring="waves">
        <node width={170} height={170}>
          <Sprite frame="ui:icon-rolling-dices" />
        </node>
      </Emblem>
      <Host name="fox" label="name1" x={-226} />
      <Host name="stag" label="name2" x={226} />
      <Title tid="MAT_ENTRANCE" y={-70} width={560} height={100} />
      <Countdown name="time" y={-142} width={300} />
      <TextButton name="btnGo" tid="MAT_GO" y={-216} width={300} height={80} />
      <CheckButton name="btnNotToday" tid="MAT_NOT_TODAY" y={-306} width={340} />
      <SignButton sign="close" right={4} top={4}>
        <CloseButton />
      </SignButton>
    </Panel>
  </node>
);

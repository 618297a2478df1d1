import { Figure, FigureView } from '@/cards/kit';
import {
  CloseButton,
  Countdown,
  CountdownView,
  Enter,
  Glow,
  ink,
  Motes,
  Panel,
  ref,
  SignButton,
  size,
  Sprite,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { LyShenKaOnLine } from './lyShenKaOnLine';

export default (
  <node name="lyShenKaOnLine">
    <LyShenKaOnLine role={ref('role', FigureView)} lb_time={ref('lb_time', CountdownView)} />
    <Panel ground="dialog" width={660} height={1000}>
      <Enter from="pop" />
      <Glow name="themeLight" y={110} width={820} />
      <Motes color="#e8f2ff" direction={-90} reach={300} />
      <node y={-168} width={520} height={100}>
        <Sprite frame="ui:shadow" />
      </node>
      <Figure name="role" y={-164} scale={0.95} />
      <Title tid="LYSHENKAONLINE_0" top={30} size={size.title} width={560} height={80} />
      <Text
        tid="LYSHENKAONLINE_1"
        y={-256}
        size={size.body}
        lineHeight={38}
        width={580}
        height={120}
        color={ink.text}
      />
      <Countdown name="lb_time" y={-340} />
      <TextButton name="btn_use" text="" bottom={34} width={340} />
      <SignButton name="btnClose" sign="close" x={290} y={456}>
        <CloseButton />
      </SignButton>
    </Panel>
  </node>
);

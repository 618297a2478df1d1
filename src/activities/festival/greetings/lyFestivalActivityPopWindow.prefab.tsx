import {
  Enter,
  Float,
  full,
  Glow,
  ink,
  Layout,
  Motes,
  SignButton,
  size,
  Sprite,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { LyFestivalActivityPopWindow } from './lyFestivalActivityPopWindow';

const WIDTH = 640;

const Prize = () => (
  <node name="prize" width={176} height={210}>
    <Glow width={190} color="#f0a850" y={30} />
    <node name="icon" y={36} width={104} height={104}>
      <Sprite />
      <node name="corner" right={-8} top={-8} width={44} height={44}>
        <Sprite />
      </node>
    </node>
    <Text name="num" y={-34} bold color={ink.darkTitle} width={170} height={32} />
    <Text name="name" y={-74} size={size.small} color={ink.dark} width={176} height={52} />
  </node>
);

/** A red letter under a golden seal; open, its sheet rises out of the envelope. */
export default (
  <node name="lyFestivalActivityPopWindow" {...full}>
    <LyFestivalActivityPopWindow />
    <Motes color="#ffcf8a" reach={340} />
    <node name="closed" width={WIDTH} height={573} y={40} active={false}>
      <Enter from="above" />
      <Glow color="#ffb060" width={900} />
      <node name="envelope" {...full}>
        <Sprite frame="festival:letter-closed" />
        <Float reach={8} />
      </node>
      <Text
        tid="FESTIVAL_TAP_LETTER"
        y={-350}
        color={ink.gold}
        outline={2}
        outlineColor={ink.rim}
        width={600}
        height={36}
      />
    </node>
    <node name="open" {...full} active={false}>
      <node y={-300} width={WIDTH} height={573}>
        <Sprite frame="festival:letter-open" />
      </node>
      <node name="sheet" y={-20} width={580} height={860}>
        <Sprite frame="ui:dialog-paper" />
        <Title tid="FESTIVAL_LETTER_TITLE" top={36} color={ink.darkTitle} width={520} height={60} />
        <Text name="txtOne" top={116} color={ink.dark} width={500} height={150} />
        <node name="prizes" y={20} width={560} height={210}>
          <Layout align="center" spacingX={10} resize={false} />
          <Prize />
        </node>
        <Text name="txtTwo" y={-120} size={size.small} color={ink.darkFaint} width={500} height={32} />
      </node>
      <node y={-413} width={WIDTH} height={347}>
        <Sprite frame="festival:letter-front" />
      </node>
      <TextButton name="btnTake" tid="FESTIVAL_TAKE_GIFTS" y={-500} width={320} />
    </node>
    <SignButton name="btnClose" sign="close" x={300} y={470} />
  </node>
);

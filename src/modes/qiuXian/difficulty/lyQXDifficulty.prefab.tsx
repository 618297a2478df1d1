import {
  BlockInput,
  Enter,
  Glow,
  ink,
  Motes,
  Panel,
  type Place,
  Rich,
  SignButton,
  size,
  Skeleton,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { LyQXDifficulty } from './lyQXDifficulty';

const Way = ({ tone, light, tid, ...place }: Place & { tone: string; light: string; tid: string }) => (
  <node width={300} height={560} {...place}>
    <Glow color={light} y={100} width={420} />
    <node y={110} scale={0.8}>
      <Skeleton path={`spine/fx/portal.${tone}`} animation="xunhuan" />
    </node>
    <Title tid={tid} y={-66} size={size.heading} />
    <Rich name="reward" y={-112} width={280} height={34} color={ink.text} />
    <Rich name="strength" y={-148} width={280} height={34} color={ink.text} />
    <TextButton name="btnChoose" tid="QX_SET_OUT" y={-222} width={220} />
  </node>
);

export default (
  <node name="lyQXDifficulty">
    <LyQXDifficulty />
    <Panel ground="dialog" width={680} height={760}>
      <BlockInput />
      <Enter />
      <Motes color="#ffd9a0" reach={300} />
      <Title tid="QX_CHOOSE_WAY" top={32} size={size.name} />
      <Text tid="QX_RUN_NOTE" top={96} width={600} height={56} size={size.small} color={ink.faint} />
      <Way name="way1" x={-162} y={-30} tone="gold" light="#ffd890" tid="LYQXDIFFICULTY_0" />
      <Way name="way2" x={162} y={-30} tone="cinnabar" light="#ff8a6a" tid="LYQXDIFFICULTY_1" />
      <Text
        name="closed"
        tid="LYQXDIFFICULTY_6"
        bottom={34}
        width={620}
        height={34}
        size={size.small}
        color={ink.alarm}
      />
      <SignButton sign="close" top={8} right={8} />
    </Panel>
  </node>
);

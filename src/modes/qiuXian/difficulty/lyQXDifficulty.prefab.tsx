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
import { LyQXDifficulty, OPEN } from './lyQXDifficulty';

const Way = ({ gate, light, tid, ...place }: Place & { gate: string; light: string; tid: string }) => (
  <node width={300} height={560} {...place}>
    <Glow color={light} y={100} width={420} />
    <node y={110} scale={0.8}>
      <Skeleton path={`spine/fx/${gate}`} animation="xunhuan" />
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
    <Panel name="sheet" ground="dialog" width={680} height={OPEN}>
      <BlockInput />
      <Enter />
      <Motes color="#ffd9a0" reach={300} />
      <Title tid="QX_CHOOSE_WAY" top={32} size={size.name} />
      <Text tid="QX_RUN_NOTE" top={96} width={600} height={56} size={size.small} color={ink.faint} />
      <Way name="way1" x={-162} top={130} gate="portal.gold" light="#ffd890" tid="LYQXDIFFICULTY_0" />
      <Way name="way2" x={162} top={130} gate="stormGate.cinnabar" light="#ff8a6a" tid="LYQXDIFFICULTY_1" />
      <Text
        name="closed"
        tid="LYQXDIFFICULTY_6"
        top={690}
        width={620}
        height={34}
        size={size.small}
        color={ink.alarm}
      />
      <SignButton sign="close" top={8} right={8} />
    </Panel>
  </node>
);

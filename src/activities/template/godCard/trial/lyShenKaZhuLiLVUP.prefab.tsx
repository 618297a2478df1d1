import {
  AttrList,
  Enter,
  Glow,
  ink,
  Layout,
  Note,
  outlined,
  Panel,
  ref,
  ResultRibbon,
  size,
  Skeleton,
  Sprite,
  Text,
  Title,
} from '@/ui/kit';
import { LyShenKaZhuLiLVUP } from './lyShenKaZhuLiLVUP';

/** What all cards gain, or one of the gods. */
const Block = ({ name }: { name: string }) => (
  <node name={name} width={592}>
    <Layout type="column" spacingY={8} />
    <Text name="heading" size={size.body} bold color={ink.gold} width={560} height={40} />
    <AttrList width={592} />
    <Text name="skill" size={size.small} color={ink.faint} width={560} height={34} />
  </node>
);

export default (
  <node name="lyShenKaZhuLiLVUP">
    <LyShenKaZhuLiLVUP spine={ref('spine', Skeleton)} blocks={['all', 'god1', 'god2'].map((name) => ref(name))} />
    <node name="spine" y={470} opacity={150}>
      <Skeleton path="spine/fx/circle.gold" />
    </node>
    <ResultRibbon tid="LYSHENKAZHULILVUP_3" y={470} />
    <node name="levels" y={336}>
      <Title name="before" x={-110} size={size.title} color={ink.text} width={130} height={76} {...outlined} />
      <node width={56} height={56}>
        <Sprite frame="ui:sign-right" />
      </node>
      <Glow x={110} width={220} />
      <Title name="after" x={110} size={80} width={130} height={100} {...outlined} />
    </node>
    <Panel name="bg" ground="dialog" y={250} anchorY={1} width={640}>
      <Enter delay={0.15} />
      <Layout type="column" spacingY={18} paddingTop={24} paddingBottom={28} />
      <Block name="all" />
      <Block name="god1" />
      <Block name="god2" />
    </Panel>
    <Note name="tip" tid="LYALERT_0" y={-560} size={size.small} />
  </node>
);

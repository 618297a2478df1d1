import {
  full,
  Heading,
  ink,
  ItemCell,
  Label,
  Layout,
  LittleCard,
  Mask,
  Note,
  ref,
  Rich,
  ScrollFade,
  ScrollView,
  size,
  Sprite,
  Text,
  TextButton,
  Title,
  UnfoldButton,
} from '@/ui/kit';
import { PfGLMain } from './pfGLMain';

const WIDTH = 672;

const TeamRow = () => (
  <node name="teamRow" width={WIDTH} height={216}>
    <Sprite frame="ui:row" />
    <UnfoldButton height={84} />
    <Title name="name" top={16} left={24} align="left" size={size.heading} width={280} height={42} />
    <Note name="source" top={24} right={84} align="right" width={290} height={30} />
    <node name="cards" top={76} left={18} height={112}>
      <Layout spacingX={6} />
      <LittleCard scale={0.9}>
        <node name="mask" {...full}>
          <Sprite frame="ui:white" color="#0a100e" alpha={120} />
        </node>
      </LittleCard>
    </node>
    <node name="detail" top={202} left={0} right={0} height={240} active={false}>
      <node name="view" top={8} left={24} width={624} height={62}>
        <ScrollView content={ref('./desc')} />
        <ScrollFade />
        <Mask />
        <Rich name="desc" top={0} left={0} anchorY={1} align="left" size={size.small} lineHeight={30} width={624} />
      </node>
      <Title name="title" top={76} left={24} align="left" size={size.large} width={300} height={36} />
      <node name="artifacts" top={116} left={24} height={120}>
        <Layout spacingX={20} />
        <node name="artifact" width={190} height={110}>
          <ItemCell left={0} scale={0.78} />
          <Text name="name" left={96} align="left" size={size.note} width={96} height={80} />
        </node>
      </node>
    </node>
  </node>
);

const ResourceRow = () => (
  <node name="resourceRow" width={WIDTH} height={124}>
    <Sprite frame="ui:row" />
    <UnfoldButton height={124} />
    <ItemCell top={10} left={18} scale={0.9} />
    <Title name="name" top={16} left={138} align="left" size={size.large} width={420} height={40} />
    <Note name="desc" top={56} left={138} align="left" size={size.note} width={450} height={54} />
    <node name="detail" top={120} left={0} right={0} height={160} active={false}>
      <node name="ways" top={0} width={WIDTH - 36} height={160}>
        <Layout type="column" spacingY={8} />
        <node name="way" width={WIDTH - 36} height={68}>
          <Sprite frame="ui:panel-soft" />
          <Text name="name" left={24} align="left" color={ink.text} width={400} height={40} />
          <TextButton name="btnGo" tid="sameless_46" small metal="jade" right={14} />
        </node>
      </node>
    </node>
  </node>
);

export default (
  <node name="pfGLMain" {...full}>
    <PfGLMain
      title={ref('heading/txt', Label)}
      teams={ref('teams', ScrollView)}
      teamRow={ref('teamRow')}
      resources={ref('resources', ScrollView)}
      resourceRow={ref('resourceRow')}
    />
    <Heading top={16} />
    <node name="teams" top={80} bottom={8} left={0} right={0}>
      <ScrollView />
      <TeamRow />
    </node>
    <node name="resources" top={80} bottom={8} left={0} right={0} active={false}>
      <ScrollView />
      <ResourceRow />
    </node>
  </node>
);

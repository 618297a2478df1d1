import {
  Backdrop,
  Enter,
  Float,
  full,
  Glow,
  ink,
  Layout,
  Motes,
  Panel,
  ref,
  size,
  Sprite,
  Text,
  TextButton,
  Title,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { PointTasks, PointTasksView } from '../../kit/pointTasks';
import { LyInfinteCallMain } from './lyInfinteCallMain';

/** Five soul lamps over an abyss. Each is lit by the summons of the day. */
export default (
  <node name="lyInfinteCallMain" {...full}>
    <LyInfinteCallMain tasks={ref('pointTasks', PointTasksView)} />
    <Backdrop scene="soulLamps" />
    <Motes color="#b8ffe8" top={320} reach={330} />
    <node top={TITLE_BAR + 10} width={720} height={330} safe>
      <Enter from="above" />
      <Title tid="SUMMONS_TITLE" size={size.title} y={130} width={640} height={76} />
      <node name="lamps" y={0} height={190}>
        <Layout spacingX={20} />
        <node name="lamp" width={116} height={160}>
          <Float reach={4} />
          <Glow name="flame" color="#8ffce0" width={230} />
          <node name="picture" width={106} height={146}>
            <Sprite />
          </node>
          <Text name="count" y={-4} bold size={size.large} outline={3} outlineColor={ink.rim} />
        </node>
      </node>
      <node y={-126} width={700} height={60}>
        <Sprite frame="ui:tip-band" />
        <Text name="text" size={size.small} width={560} height={56} />
      </node>
    </node>
    <Panel top={TITLE_BAR + 356} bottom={16} left={16} right={16} safe>
      <PointTasks top={14} bottom={92} />
      <TextButton name="btnGo" tid="SUMMONS_GO" bottom={14} width={340} />
    </Panel>
    <TitleBar />
  </node>
);

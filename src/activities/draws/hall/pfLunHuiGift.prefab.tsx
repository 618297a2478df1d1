import { Figure } from '@/cards/kit';
import { Enter, full, Glow, ink, Motes, Panel, ref, size, Spin, Sprite, Text, TextButton, Title } from '@/ui/kit';
import { PointTasks, PointTasksView } from '../../kit/pointTasks';
import { TURN_STRIP } from '../turnFrame';
import { PfLunHuiGift } from './pfLunHuiGift';

const WHEEL = 440;

const Gate = () => (
  <node name="gate" width={90} height={110}>
    <Glow name="flame" color="#ffb45a" width={190} />
    <node name="picture" width={74} height={90}>
      <Sprite />
    </node>
    <Text name="count" y={-30} size={size.body} bold outline={3} outlineColor={ink.rim} width={70} height={36} />
  </node>
);

export default (
  <node name="pfLunHuiGift" {...full}>
    <PfLunHuiGift tasks={ref('pointTasks', PointTasksView)} />
    <node name="wheel" top={TURN_STRIP} width={720} height={WHEEL}>
      <Enter from="pop" />
      <Motes color="#ffd09a" reach={300} />
      <node name="rim" width={WHEEL} height={WHEEL}>
        <Sprite frame="sprite/draws/rim" />
        <Spin speed={-2} />
      </node>
      <Glow width={420} />
      <Figure name="imgSp" y={-200} scale={0.5} />
      <node name="gates">
        <Gate />
      </node>
      <Panel ground="soft" bottom={0} width={688} height={72}>
        <Title name="title" size={size.heading} x={-324} align="left" width={480} height={56} />
        <TextButton small name="btnSp" tid="HALL_GO" metal="jade" right={12} width={150} />
      </Panel>
    </node>
    <Panel top={TURN_STRIP + WHEEL + 6} bottom={14} left={16} right={16}>
      <PointTasks top={14} bottom={14} />
    </Panel>
  </node>
);

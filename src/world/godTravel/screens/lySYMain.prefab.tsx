/*
 * Lays out the idle screen from back to front: the scenery and the shooter's field, then the
 * clouds, the title bar and the foot with its buttons. The order of the nodes is the order of
 * painting, so a field placed later would draw its monsters over the controls. The component gets
 * the shooter and the chest by reference and looks up the rest by name.
 */
import {
  Backdrop,
  Bar,
  Enter,
  full,
  Glow,
  IconButton,
  ink,
  Motes,
  Note,
  ref,
  size,
  Spin,
  Sprite,
  Text,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { Field } from '../shooter/field';
import { Shooter } from '../shooter/shooter';
import { LySYMain } from './lySYMain';

/**
 * The chest is a node of its own inside `btnReward`, so its bounce leaves the rays and the
 * button's size alone. The strip behind the title starts 200 above the top edge and is 200 higher
 * than the bar, so both end at the same line.
 */
export default (
  <node name="lySYMain" {...full}>
    <LySYMain shooter={ref('field', Shooter)} chest={ref('chest')} />
    <Backdrop scene="godTravel" />
    <node width={680} height={680} opacity={60}>
      <Sprite frame="sprite/godTravel/array" color="#9fb4ff" blend="add" />
      <Spin speed={2} />
    </node>
    <Motes color="#b9c8ff" reach={640} />
    <Field />
    {/* The monsters pass behind the clouds and the bar, not behind words. */}
    <node bottom={0} width={720} height={240}>
      <Sprite frame="sprite/godTravel/clouds" />
    </node>
    <node top={-200} left={0} right={0} height={TITLE_BAR + 200} safe>
      <Sprite frame="ui:white" color="#171e4a" />
    </node>
    <TitleBar back="btnBack" />
    <node name="foot" bottom={0} left={0} right={0} height={290} safe>
      <Enter />
      <Note name="hint" tid="SY_STEER" y={160} outline={2} outlineColor={ink.rim} />
      <IconButton name="btnLingMai" icon="ui:icon-mountains.jade" text=" " x={-250} y={-30} scale={1.05} />
      <IconButton name="btnQuick" icon="ui:icon-sands-of-time" tid="LYSYQUICK_0" x={250} y={-30} scale={1.05} />
      <node name="btnReward" y={20} width={200} height={190}>
        <Glow width={340} />
        <node name="rays" width={280} height={280} opacity={130}>
          <Sprite frame="ui:rays" color="#f3cf7f" blend="add" />
          <Spin speed={-8} />
        </node>
        <node name="chest" width={180} height={180}>
          <Sprite frame="sprite/emblem/travelChest" />
        </node>
      </node>
      <Bar look="gold" y={-96} width={260} height={34} />
      <Text name="spendNum" y={-95} size={size.small} bold outline={2} outlineColor={ink.rim} />
    </node>
  </node>
);

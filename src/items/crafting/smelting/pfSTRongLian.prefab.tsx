/*
 * Draws the smelter's page: a stage with the bowl and its fire, and a panel below with the points,
 * the time, the bar and the buttons. The fire group starts hidden and is shown by `PfSTRongLian`
 * while a job has time left. Inside it, `Orbit` moves the smelted things between a strong flame
 * behind them and a fainter one in front.
 */
import {
  Bar,
  Enter,
  full,
  Glow,
  IconButton,
  Motes,
  Panel,
  size,
  Skeleton,
  Sprite,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { Orbit } from './orbit';
import { PfSTRongLian } from './pfSTRongLian';

/**
 * The picture is square, so its upper edge is 200 above the middle and the mouth at 84 lies 116
 * below that edge.
 */
const BOWL = 400;
/** The height of the bowl's mouth above its middle. */
const MOUTH = 84;

/**
 * The things circle around a point 84 + 120 = 204 above the bowl's middle, and `Orbit` halves its
 * sizes, so they swing 165 to each side and 55 up and down. The stage ends 420 above the bottom
 * and the panel reaches 48 + 350 = 398, which leaves a gap of 22.
 */
export default (
  <node name="pfSTRongLian" {...full}>
    <PfSTRongLian />
    <node name="stage" top={0} bottom={420} left={0} right={0}>
      <node y={-90}>
        <node name="shadow" y={-150} width={520} height={130} opacity={170}>
          <Sprite frame="ui:glow" color="#000000" />
        </node>
        <node name="bowl" width={BOWL} height={BOWL}>
          <Sprite frame="sprite/emblem/smelter" color="#7f8b96" />
        </node>
        <node name="fire" y={MOUTH} active={false}>
          <Glow color="#c06aff" width={820} y={60} />
          <node scale={1.5}>
            <Skeleton path="spine/fx/flames.violet" />
          </node>
          <node name="things" y={120}>
            <Orbit width={330} height={110} />
            <node name="thing" width={96} height={96}>
              <Glow color="#ffb0e0" width={150} />
              <node name="icon" width={96} height={96}>
                <Sprite />
              </node>
            </node>
          </node>
          <node y={-24} opacity={150}>
            <Skeleton path="spine/fx/flames.violet" />
          </node>
          <Motes color="#ffb0e0" reach={260} y={60} />
        </node>
      </node>
      <IconButton name="btnShenTong" icon="ui:icon-third-eye" tid="PFSTRONGLIAN_4" top={24} right={36} />
      <IconButton name="btnRules" icon="ui:sign-help" top={24} left={36} />
    </node>
    <Panel bottom={48} width={672} height={350}>
      <Enter />
      <Title name="points" y={116} width={600} height={56} />
      <Text name="time" y={44} size={size.large} />
      <Bar look="gold" width={560} height={24} y={-4} />
      <TextButton name="btnSpeedUp" tid="LYSTRONGLIANSELECT_5" metal="jade" x={-140} y={-104} width={240} />
      <TextButton name="btnSmelt" x={140} y={-104} width={240} />
    </Panel>
  </node>
);

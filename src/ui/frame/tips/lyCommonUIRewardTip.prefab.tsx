import { Sprite } from '@/engine/draw/sprite';
import { ref } from '@/engine/prefab/element';
import { Skeleton } from '@/engine/skeleton/skeleton';
import { LyCommonUIRewardTip } from './lyCommonUIRewardTip';

const STREAKS = 12;

const target = (name: string, place: { top?: number; bottom?: number; right: number }, icon: string) => (
  <node name={name} width={72} height={72} active={false} {...place}>
    <Sprite frame="ui:round" />
    <node width={48} height={48}>
      <Sprite frame={icon} />
    </node>
    <node name="skeBoom" active={false}>
      <Skeleton path="spine/ui/burst" />
    </node>
  </node>
);

export default (
  <node name="lyCommonUIRewardTip" top={0} bottom={0} left={0} right={0}>
    <LyCommonUIRewardTip lines={ref('lines')} moneyN={ref('moneyN')} bagN={ref('bagN')} />
    {target('moneyN', { top: 40, right: 40 }, 'ui:icon-two-coins')}
    {target('bagN', { bottom: 240, right: 40 }, 'ui:icon-swap-bag')}
    <node name="lines">
      {Array.from({ length: STREAKS }, (_, index) => (
        <node name={`line${index}`} active={false}>
          <Skeleton path="spine/ui/rewardStreak" />
        </node>
      ))}
    </node>
  </node>
);

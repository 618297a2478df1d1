/*
 * Lays out the dialog for exchanging jade points: a tip, the reward cells with the point count and
 * bar, and one button. `LyMakeLianyuRewards` fills these nodes by their names, so a renamed node
 * must be renamed there too.
 */
import { Bar, ink, Panel, ref, Rich, Text, TextButton } from '@/ui/kit';
import { GoodsRow } from '../../kit/goodsRow';
import { LyMakeLianyuRewards } from './lyMakeLianyuRewards';

export default (
  <node name="lyMakeLianyuRewards">
    <LyMakeLianyuRewards content={ref('content')} />
    <node name="content" width={600} height={440}>
      <Text name="tips" top={4} width={560} height={56} color={ink.dark} />
      <Panel ground="inset" y={20} width={570} height={250}>
        <GoodsRow name="rewardsLayout" y={50} cell={112} align="center" />
        <Rich name="curInterGralsTips" y={-44} color={ink.dark} />
        <Bar look="gold" y={-88} width={440} />
      </Panel>
      <TextButton name="btnGetRewards" tid="LYMAKELIANYUREWARD_4" width={240} bottom={16} />
    </node>
  </node>
);

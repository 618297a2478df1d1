/*
 * Lays out the battle title: the bout text in the middle and a prize panel at the side, which the
 * component hides when no first reward is left.
 */
import { GoodsRow } from '@/items/kit';
import { Glow, Panel, Rich, size, Title } from '@/ui/kit';
import { PfFightTitleBuZhouShan } from './pfFightTitleBuZhouShan';

export default (
  <node name="pfFightTitleBuZhouShan">
    <PfFightTitleBuZhouShan />
    <Title name="numL" y={-160} size={size.heading} />
    <Panel name="prize" ground="soft" x={290} y={-206} width={124} height={140}>
      <Glow name="anim" y={16} width={220} />
      <GoodsRow name="rewardN" y={16} width={88} />
      <Rich name="rewardDesc" y={-48} size={size.note} />
    </Panel>
  </node>
);

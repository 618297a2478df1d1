import { full, Glow, Panel, ref, size, Spin, Sprite, TextButton, Title } from '@/ui/kit';
import { Packs, PacksView } from '../../kit/packs';
import { TURN_STRIP } from '../turnFrame';
import { PfLunHuiShop } from './pfLunHuiShop';

export default (
  <node name="pfLunHuiShop" {...full}>
    <PfLunHuiShop packs={ref('packs', PacksView)} />
    {/* The upper half of the wheel rises behind the counter. */}
    <node top={TURN_STRIP + 4} width={440} height={440}>
      <Sprite frame="sprite/draws/rim" />
      <Spin speed={-2} />
    </node>
    <Glow color="#ffb45a" top={TURN_STRIP} width={360} />
    <Panel ground="soft" top={TURN_STRIP + 108} width={688} height={72}>
      <Title name="title" size={size.heading} x={-324} align="left" width={480} height={56} />
      <TextButton small name="btnSp" tid="HALL_GO" metal="jade" right={12} width={150} />
    </Panel>
    <Panel top={TURN_STRIP + 186} bottom={14} left={16} right={16}>
      <Packs top={14} bottom={14} />
    </Panel>
  </node>
);

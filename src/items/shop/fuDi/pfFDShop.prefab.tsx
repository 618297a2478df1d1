import { CountdownView } from '@/ui';
import { Countdown, Enter, full, Glow, ink, Motes, Panel, ref, Skeleton, Text } from '@/ui/kit';
import { ShopGrid, ShopGridView } from '../../kit';
import { PfFDShop } from './pfFDShop';

export default (
  <node name="pfFDShop" {...full}>
    <PfFDShop
      goods={ref('shop', ShopGridView)}
      countdown={ref('countdown', CountdownView)}
      keeper={ref('keeper', Skeleton)}
    />
    <node name="counter" top={0} width={720} height={300}>
      <Glow color="#8ff0c0" width={640} height={460} />
      <node name="keeper" y={-138} scale={0.42}>
        <Skeleton />
      </node>
      <Motes color="#c8ffe0" reach={260} />
    </node>
    <Panel top={300} bottom={20} width={688}>
      <Enter delay={0.1} />
      <Text name="level" top={20} left={24} align="left" color={ink.gold} />
      <Countdown top={22} anchorX={1} x={320} color={ink.faint} />
      <ShopGrid top={68} bottom={16} width={660} />
    </Panel>
  </node>
);

import { CountdownView } from '@/ui';
import { Countdown, Emblem, Enter, full, ink, Panel, ref, Text } from '@/ui/kit';
import { ShopGrid, ShopGridView } from '../../kit';
import { PfFDShop } from './pfFDShop';

export default (
  <node name="pfFDShop" {...full}>
    <PfFDShop goods={ref('shop', ShopGridView)} countdown={ref('countdown', CountdownView)} />
    <Emblem art="fuDiShop" color="#8ff0c0" top={24} width={250}>
      <Enter from="pop" />
    </Emblem>
    <Panel top={300} bottom={20} width={688}>
      <Enter delay={0.1} />
      <Text name="level" top={20} left={24} align="left" color={ink.gold} />
      <Countdown top={22} anchorX={1} x={320} color={ink.faint} />
      <ShopGrid top={68} bottom={16} width={660} />
    </Panel>
  </node>
);

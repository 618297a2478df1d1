import { Label, Mask, ref, Sprite } from '@/ui/kit';
import { PfBarrage } from './pfBarrage';

export default (
  <node name="pfBarrage" width={200} height={70}>
    <PfBarrage
      mask={ref('mask')}
      lbBarrage={ref('mask/lbBarrage', Label)}
      spfs={['festival:wish-0', 'festival:wish-1', 'festival:wish-own']}
    />
    <Sprite />
    <node name="mask" width={144} height={60}>
      <Mask />
      <node name="lbBarrage" anchorX={0}>
        <Label size={28} fit="grow" />
      </node>
    </node>
  </node>
);

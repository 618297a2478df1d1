import { ChosenBackdrop, full, ref, Sprite, TITLE_BAR } from '@/ui/kit';
import { LyNPCShop } from './lyNPCShop';

/** A pedlar's wares, at the roadside of the world that they travel. */
export default (
  <node name="lyNPCShop" {...full}>
    <LyNPCShop
      content={ref('content')}
      scene={ref('scene', Sprite)}
      tapInfos={[{ layerName: 'pfShangHuiMain' }]}
      hasRow={false}
    />
    <ChosenBackdrop />
    <node name="content" top={TITLE_BAR} bottom={0} left={0} right={0} safe />
  </node>
);

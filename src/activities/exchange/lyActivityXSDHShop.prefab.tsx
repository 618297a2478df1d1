import { ChosenBackdrop, Enter, full, ref, Sprite, TITLE_BAR } from '@/ui/kit';
import { LyActivityXSDHShop } from './lyActivityXSDHShop';

const Awning = ({ x, flip = 1 }: { x: number; flip?: number }) => (
  <node name="curtain" top={TITLE_BAR - 8} x={x} width={360} height={120} scaleX={flip}>
    <Enter from="above" />
    <Sprite frame="sprite/exchange/awning" />
  </node>
);

/** The shop of the running theme, under the market's awning. */
export default (
  <node name="lyActivityXSDHShop" {...full}>
    <LyActivityXSDHShop
      content={ref('content')}
      scene={ref('scene', Sprite)}
      tapInfos={[{ layerName: 'pfShangHuiMain' }]}
      hasRow={false}
    />
    <ChosenBackdrop />
    <Awning x={-180} />
    <Awning x={180} flip={-1} />
    <node name="content" top={TITLE_BAR} bottom={0} left={0} right={0} safe />
  </node>
);

import { Figure } from '@/cards/kit';
import { GoodsRow } from '@/items/kit';
import { Bar, Glow, ink, Mask, ref, Sprite, Text, TextButton } from '@/ui/kit';
import { LyTowerReward } from './lyTowerReward';

export default (
  <node name="lyTowerReward">
    <LyTowerReward content={ref('content')} />
    <node name="content" width={580} height={720}>
      <node y={180} width={560} height={340}>
        <Mask />
        <node y={-100} width={560} height={1120}>
          <Sprite frame="sprite/landscape/tower" />
        </node>
        <Figure y={-160} scale={0.55} />
      </node>
      <node y={180} width={572} height={352}>
        <Sprite frame="ui:panel-line" />
      </node>
      {[0, 1, 2].map((index) => (
        <node name={`stage${index}`} x={180 * (index - 1)} y={-72}>
          <Glow name="anim" width={220} />
          <GoodsRow width={104} cell={104} />
          <Text name="name" y={-80} color={ink.darkTitle} bold />
        </node>
      ))}
      <Bar look="gold" text="" y={-208} width={500} />
      <TextButton name="btnClaim" tid="sameless_2" y={-296} width={240} />
    </node>
  </node>
);

import { CostLine, CostLineView } from '@/items/kit';
import { full, ItemCell, Layout, Note, ref, Rich, size, Sprite, TextButton, Title } from '@/ui/kit';
import { PfLBUpStar } from './pfLBUpStar';
import { UpgradeSheet } from './upgradeSheet';

export default (
  <node name="pfLBUpStar" {...full}>
    <PfLBUpStar spends={ref('spends')} cost={ref('cost', CostLineView)} />
    <UpgradeSheet height={610} figure={330}>
      <node name="spends" bottom={150} height={164}>
        <Layout spacingX={12} />
        <node name="spend" width={160} height={164}>
          <ItemCell y={30} scale={0.9} />
          <node name="add" y={30} width={48} height={48}>
            <Sprite frame="ui:sign-plus" />
          </node>
          <Rich name="amount" y={-40} size={size.small} />
          <Note name="any" y={-68} size={size.note} width={160} height={28} />
        </node>
      </node>
      <CostLine bottom={104} />
      <Title name="maxTip" tid="PFLBUPSTAR_2" bottom={140} width={600} height={56} />
      <TextButton name="btnUp" tid="sameless_54" bottom={28} width={300} />
    </UpgradeSheet>
  </node>
);

import { GoodsRow, GoodsRowView } from '@/items/kit';
import { Bar, EmptyNote, IconButton, Panel, ref, TextButton } from '@/ui/kit';
import { LyMyYuKuang } from './lyMyYuKuang';
import { VeinHead } from './vein';

export default (
  <node name="lyMyYuKuang">
    <LyMyYuKuang content={ref('content')} goods={ref('goods', GoodsRowView)} />
    <node name="content" width={600} height={560}>
      <VeinHead top={0} />
      <Bar name="progress" look="gold" text="" top={182} width={560} />
      <Panel ground="inset" top={226} width={584} height={210}>
        <GoodsRow name="goods" width={560} cell={92} align="center" />
        <EmptyNote name="empty" tid="LYMYYUKUANG_7" scale={0.8} active={false} />
      </Panel>
      <IconButton onPaper name="btnRewards" icon="ui:icon-present" tid="sameless_39" x={-220} bottom={36} />
      <TextButton name="btnCollect" tid="LYMYYUKUANG_8" x={60} bottom={24} width={260} height={76} />
    </node>
  </node>
);

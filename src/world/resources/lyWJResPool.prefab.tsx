import { CostLine } from '@/items/kit';
import { Bar, Enter, ETileListView, Grid, ink, Panel, ref, Rich, size, Sprite, Text, TextButton } from '@/ui/kit';
import { LyWJResPool } from './lyWJResPool';

const Amount = ({ row, y }: { row: number; y: number }) => (
  <node y={y}>
    <node name={`icon${row}`} x={-92} width={40} height={40}>
      <Sprite />
    </node>
    <Rich name={`num${row}`} align="left" x={-62} size={size.small} color={ink.dark} />
  </node>
);

export default (
  <node name="lyWJResPool">
    <LyWJResPool content={ref('content')} grid={ref('grid', ETileListView)} />
    <node name="content" width={600} height={750}>
      <Enter delay={0.15} />
      <Grid top={4} height={450} left={4} right={4}>
        <Panel name="pool" ground="inset" width={284} height={436}>
          <node name="bg" y={116}>
            <Sprite sizeMode="raw" />
          </node>
          <Text name="title" font="title" size={size.large} color={ink.darkTitle} y={-6} width={256} height={42} />
          <Text name="num" size={size.small} color={ink.darkFaint} y={-46} />
          <Amount row={1} y={-96} />
          <Amount row={2} y={-142} />
          <Bar look="gold" y={-186} width={232} />
        </Panel>
      </Grid>
      <Text name="lbTime" top={470} height={36} width={560} color={ink.dark} />
      <Text name="lbTip" top={510} size={size.small} color={ink.darkFaint} />
      <CostLine onPaper x={-144} y={-212} />
      <TextButton name="btnQuick" tid="WJ_QUICK" metal="jade" x={-144} y={-274} width={260} />
      <Rich name="lbCount" x={-144} y={-336} size={size.small} color={ink.dark} />
      <TextButton name="btn" tid="WJ_COLLECT" x={144} y={-274} width={260} />
    </node>
  </node>
);

/*
 * Lays out the picker, with one row for each kind of fragment above the total and the OK button.
 * `LyLBSpend` fills the rows and the total by name, so the names must match. The list ends 140
 * above the bottom, which clears the total, whose top is at 92 + 36 = 128.
 */
import { ETileListView, ink, ItemCell, List, Panel, ref, SignButton, size, Text, TextButton } from '@/ui/kit';
import { LyLBSpend } from './lyLBSpend';

export default (
  <node name="lyLBSpend">
    <LyLBSpend list={ref('list', ETileListView)} />
    <node name="content" width={620} height={720}>
      <List top={0} bottom={140} width={600} gap={6} empty="LYLBSPEND_2">
        <Panel ground="rowPaper" width={600} height={136}>
          <ItemCell x={-230} />
          <Text name="name" x={-156} y={36} align="left" bold color={ink.darkTitle} width={430} height={36} />
          <SignButton name="btnSub" sign="minus" color={ink.darkTitle} x={-128} y={-24} />
          <Text name="count" x={-44} y={-24} size={size.large} bold color={ink.dark} />
          <SignButton name="btnAdd" sign="plus" color={ink.darkTitle} x={40} y={-24} />
          <TextButton name="btnMost" tid="LYLBSPEND_3" metal="jade" small x={210} y={-24} />
        </Panel>
      </List>
      <Text name="total" bottom={92} height={36} width={400} color={ink.dark} />
      <TextButton name="btnOK" tid="OK" bottom={12} width={260} />
    </node>
  </node>
);

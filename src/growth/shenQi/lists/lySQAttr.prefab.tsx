import { AttrList, ETileListView, ink, ItemCell, List, Panel, ref, size, Text } from '@/ui/kit';
import { LySQAttr } from './lySQAttr';

export default (
  <node name="lySQAttr">
    <LySQAttr list={ref('list', ETileListView)} />
    <node name="content" width={620} height={880}>
      <AttrList top={0} width={600} onPaper />
      <List top={220} bottom={0} width={600} gap={6} empty="PFBQMAIN_2">
        <Panel ground="rowPaper" width={600} height={154}>
          <ItemCell x={-230} />
          <Text name="lName" x={-158} y={48} align="left" bold color={ink.darkTitle} width={440} height={36} />
          <Text name="eDesc" x={-158} y={-20} align="left" size={size.small} color={ink.dark} width={440} height={84} />
        </Panel>
      </List>
    </node>
  </node>
);

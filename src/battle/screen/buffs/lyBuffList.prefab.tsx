import { CheckBox, ETileListView, ink, List, Panel, ref, Rich, size, Sprite, Text, Title } from '@/ui/kit';
import { LyBuffList } from './lyBuffList';

const Filter = ({ name, tid, x }: { name: string; tid: string; x: number }) => (
  <node name={name} x={x} top={64} width={220} height={56}>
    <CheckBox x={-80} />
    <Text tid={tid} x={-50} align="left" color={ink.dark} />
  </node>
);

export default (
  <node name="lyBuffList">
    <LyBuffList content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={560} height={640}>
      <Title name="lbName" top={6} width={520} height={48} color={ink.darkTitle} shadow="" />
      <Filter name="btnPositive" tid="LYBUFFLIST_1" x={-100} />
      <Filter name="btnNegative" tid="LYBUFFLIST_2" x={140} />
      <Panel ground="inset" top={130} bottom={0} width={560}>
        <List top={10} bottom={10} left={10} right={10} gap={8} empty="LYBUFFLIST_3">
          <Panel name="item" ground="rowPaper" width={540} height={120}>
            <node name="icon" x={-216} width={64} height={64}>
              <Sprite />
            </node>
            <Rich name="name" x={-176} y={34} align="left" color={ink.darkTitle} />
            <Rich
              name="desc"
              x={-168}
              y={-20}
              align="left"
              width={416}
              height={64}
              size={size.small}
              color={ink.dark}
            />
          </Panel>
        </List>
      </Panel>
    </node>
  </node>
);

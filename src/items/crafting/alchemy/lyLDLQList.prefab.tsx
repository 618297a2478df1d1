/*
 * Lays out a scrolling list whose `row` panel is the template that `LyLDLQList` fills by node
 * name, for products and for materials alike. The bar is hidden for materials, which leaves `des`
 * room for a longer amount; for products it starts at 100 - 320 / 2 = -60, 96 units right of where
 * `des` begins.
 */
import { Bar, ETileListView, full, ink, ItemCell, List, Panel, ref, Rich, size, Sprite, Text } from '@/ui/kit';
import { LyLDLQList } from './lyLDLQList';

export default (
  <node name="lyLDLQList">
    <LyLDLQList content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={600} height={520}>
      <List {...full} empty="sameless_33" layout={{ padding_begin: 8 }}>
        <Panel name="row" ground="rowPaper" width={570} height={116}>
          <ItemCell x={-222} scale={0.82} />
          <Text
            name="name"
            x={-156}
            y={22}
            align="left"
            size={size.large}
            bold
            color={ink.darkTitle}
            width={360}
            height={42}
          />
          <Rich name="des" x={-156} y={-22} align="left" color={ink.dark} />
          <Bar look="gold" x={100} y={-22} width={320} />
          <node name="arrow" right={20} width={40} height={40}>
            <Sprite frame="ui:sign-right" color={ink.darkFaint} />
          </node>
        </Panel>
      </List>
    </node>
  </node>
);

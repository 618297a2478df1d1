import { ETileListView, ink, ItemCell, Layout, List, Panel, ref, Rich, size, Text, Title } from '@/ui/kit';
import { SHOP_CELL, ShopCell } from '../kit';
import { LinkRow } from './linkRow';
import { LyItemSource } from './lyItemSource';

export default (
  <node name="lyItemSource">
    <LyItemSource content={ref('content')} strip={ref('strip', ETileListView)} links={ref('links', ETileListView)} />
    <node name="content" width={600} height={890}>
      <Panel ground="inset" name="head" top={4} width={580} height={184}>
        <ItemCell x={-214} y={18} />
        <node name="owned" x={-214} y={-62} height={28}>
          <Layout />
          <Text tid="sameless_51" size={size.note} color={ink.darkFaint} />
          <Text name="num" size={size.note} bold color={ink.dark} />
        </node>
        <Title
          name="name"
          x={-130}
          y={54}
          align="left"
          size={size.heading}
          color={ink.darkTitle}
          shadow="#00000000"
          width={400}
          height={46}
        />
        <Rich
          name="des"
          x={-130}
          y={-26}
          align="left"
          verticalAlign="top"
          size={size.small}
          color={ink.dark}
          width={400}
          height={104}
        />
      </Panel>
      <List name="strip" horizontal top={200} width={580} height={SHOP_CELL.height}>
        <ShopCell />
      </List>
      <List name="links" anchorY={0} y={-437} width={580} height={380} gap={8} empty="LYITEMSOURCE_1">
        <LinkRow />
      </List>
    </node>
  </node>
);

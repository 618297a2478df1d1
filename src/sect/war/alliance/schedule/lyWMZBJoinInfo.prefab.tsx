import { ETileListView, ink, List, Panel, ref, Text } from '@/ui/kit';
import { LyWMZBJoinInfo } from './lyWMZBJoinInfo';

const TWO_COLUMNS = { column: 2, gap_x: 8, gap_y: 6 };

const Name = () => (
  <node name="entry" width={276} height={48}>
    <Text name="lb_name" color={ink.dark} width={260} height={36} />
  </node>
);

export default (
  <node name="lyWMZBJoinInfo">
    <LyWMZBJoinInfo
      content={ref('content')}
      servers={ref('servers', ETileListView)}
      members={ref('members', ETileListView)}
    />
    <node name="content" width={600} height={690}>
      <Text name="lbDate" top={6} bold color={ink.darkTitle} width={580} height={40} />
      <Text name="lbServerTitle" top={58} bold color={ink.dark} width={560} height={36} />
      <Panel ground="inset" top={100} width={584} height={118}>
        <List name="servers" top={8} bottom={8} width={568} layout={TWO_COLUMNS}>
          <Name />
        </List>
      </Panel>
      <Text name="lbGuildTitle" top={234} bold color={ink.dark} width={560} height={36} />
      <Panel ground="inset" top={276} bottom={8} width={584}>
        <List name="members" top={8} bottom={8} width={568} layout={TWO_COLUMNS}>
          <Name />
        </List>
        <Text name="lbTips" color={ink.darkFaint} width={500} height={80} />
      </Panel>
    </node>
  </node>
);

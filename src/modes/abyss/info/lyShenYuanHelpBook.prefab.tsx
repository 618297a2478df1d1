import { GoodsRow } from '@/items/kit';
import { ETapButtonGroup, ETileListView, ink, List, Panel, ref, size, Sprite, TabRow, Text, Title } from '@/ui/kit';
import { EnemyWindow } from '../explore/enemyWindow';
import { LyShenYuanHelpBook } from './lyShenYuanHelpBook';

const WIDTH = 604;

const Entry = () => (
  <Panel name="entry" ground="rowPaper" width={592} height={212}>
    <EnemyWindow name="window" x={-222} width={124} height={188}>
      <node name="monster" width={124} height={165}>
        <Sprite />
      </node>
      <node name="picture" width={112} height={112}>
        <Sprite />
      </node>
    </EnemyWindow>
    <Title
      name="name"
      x={-146}
      y={76}
      align="left"
      size={size.large}
      color={ink.darkTitle}
      shadow=""
      width={310}
      height={42}
    />
    <Text name="heading" x={282} y={76} align="right" size={size.note} color={ink.darkFaint} width={120} height={30} />
    <Text name="desc" x={-146} y={28} align="left" size={size.small} color={ink.dark} width={428} height={58} />
    <GoodsRow name="goods" x={68} y={-54} width={428} cell={80} gap={10} />
  </Panel>
);

export default (
  <node name="lyShenYuanHelpBook">
    <LyShenYuanHelpBook
      content={ref('content')}
      tabs={ref('tabs', ETapButtonGroup)}
      list={ref('list', ETileListView)}
    />
    <node name="content" width={620} height={920}>
      <TabRow top={0} left={8} right={8} tabWidth={190} />
      <Panel ground="inset" top={66} bottom={0} width={WIDTH}>
        <List top={6} bottom={6} width={592} gap={10}>
          <Entry />
        </List>
      </Panel>
    </node>
  </node>
);

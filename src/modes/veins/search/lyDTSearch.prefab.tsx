import { PlayerLine } from '@/player/head';
import {
  ETapButtonGroup,
  ETileListView,
  ink,
  List,
  Panel,
  ref,
  size,
  Sprite,
  TabRow,
  Text,
  TextButton,
} from '@/ui/kit';
import { LyDTSearch } from './lyDTSearch';

/** Other mountains: friends and neighbours, and those who have robbed the player. */
export default (
  <node name="lyDTSearch">
    <LyDTSearch content={ref('content')} tabs={ref('tabs', ETapButtonGroup)} list={ref('list', ETileListView)} />
    <node name="content" width={620} height={840}>
      <TabRow top={0} />
      <List width={604} top={84} bottom={96} gap={8} empty="LYDTSEARCH_5">
        <Panel name="neighbour" ground="rowPaper" width={600} height={148}>
          <PlayerLine onPaper left={10} top={6} width={400} />
          <node name="tree" x={-164} y={-48} width={34} height={44}>
            <Sprite />
          </node>
          <Text name="trees" x={-140} y={-50} align="left" size={size.note} color={ink.dark} width={420} height={30} />
          <TextButton name="btnVisit" small tid="DONGTIAN_32" x={222} width={130} />
        </Panel>
      </List>
      <TextButton name="btnOthers" metal="jade" tid="LYDTSEARCH_4" bottom={10} width={250} height={70} />
    </node>
  </node>
);

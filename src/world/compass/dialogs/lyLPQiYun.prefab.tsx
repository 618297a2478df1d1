/*
 * Lays out the dialog of luck buffs as a list with its own text for when there are none. Each row
 * has the icon at the left, title and description beside it, and the remaining turns at the right.
 * `drawLuck` fills these nodes by name.
 */
import { ETileListView, full, ink, List, Panel, ref, size, Sprite, Text } from '@/ui/kit';
import { LyLPQiYun } from './lyLPQiYun';

export default (
  <node name="lyLPQiYun">
    <LyLPQiYun content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={600} height={600}>
      <List {...full} gap={8} empty="LP_LUCK_EMPTY">
        <Panel name="pfLPQiYunItem" ground="rowPaper" width={590} height={120}>
          <node name="icon" x={-230} width={92} height={92}>
            <Sprite />
          </node>
          <Text name="lbTitle" font="title" size={size.large} align="left" x={-168} y={22} width={280} height={42} />
          <Text name="lbTimes" size={size.small} color={ink.darkFaint} align="right" x={272} y={22} />
          <Text
            name="lbDesc"
            size={size.small}
            color={ink.dark}
            align="left"
            x={-168}
            y={-22}
            width={440}
            height={34}
          />
        </Panel>
      </List>
    </node>
  </node>
);

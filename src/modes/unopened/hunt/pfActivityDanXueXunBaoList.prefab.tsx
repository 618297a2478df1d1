/*
 * Lays out the list page: a figure in the header, and below it a shelf with four lists in the same
 * space. The class shows one list at a time and fills it with rows drawn from the single cell
 * declared here.
 */
import { Figure, FigureView } from '@/cards/kit';
import { ShopCell, TaskRow } from '@/items/kit';
import { ETileListView, full, Grid, List, Panel, ref, Sprite } from '@/ui/kit';
import { ChoiceGiftRow } from '@/modes/miniGames/hunt/trade/giftCell';
import { PackCell } from '@/modes/miniGames/hunt/trade/packCell';
import { PfActivityDanXueXunBaoList } from './pfActivityDanXueXunBaoList';

const HEADER = 360;
/**
 * Shared by all four lists, so that switching tabs does not move the content's edges.
 */
const inset = { top: 14, bottom: 14, left: 14, right: 14 };

/**
 * The `special` frame lies over a shop cell, and drawGood shows it on the first few goods.
 */
export default (
  <node name="pfActivityDanXueXunBaoList" {...full}>
    <PfActivityDanXueXunBaoList
      taskSv={ref('shelf/taskSv', ETileListView)}
      bzSv={ref('shelf/bzSv', ETileListView)}
      giftSv={ref('shelf/giftSv', ETileListView)}
      specialSv={ref('shelf/specialSv', ETileListView)}
      figure={ref('figure', FigureView)}
    />
    <Figure top={HEADER - 10} scale={0.5} />
    <Panel name="shelf" top={HEADER} bottom={12} left={16} right={16}>
      <List name="taskSv" {...inset} gap={15} empty="sameless_33">
        <TaskRow width={656} />
      </List>
      <Grid name="bzSv" {...inset} gap={8}>
        <PackCell />
      </Grid>
      <List name="giftSv" {...inset} gap={15}>
        <ChoiceGiftRow />
      </List>
      <Grid name="specialSv" {...inset} gap={8} empty="SHOP_EMPTY">
        <ShopCell>
          <node name="special" width={212} height={294}>
            <Sprite frame="ui:select-frame" />
          </node>
        </ShopCell>
      </Grid>
    </Panel>
  </node>
);

/*
 * Lays out the dialog of past matches as a list with one row for each match. A row has the
 * outcome's picture, the opponent's head, name and level on the left, and the score change over
 * the time on the right. The script fills these nodes by their names.
 */
import { PlayerHead } from '@/player/head';
import { ETileListView, ink, List, Note, Panel, ref, Rich, size, Sprite, Text } from '@/ui/kit';
import { LyXLDCFightRecord } from './lyXLDCFightRecord';

/**
 * The keys of recolor are the very colours that the script writes into the score text. They are
 * swapped for darker inks on the paper row, so a colour changed there needs its key changed here.
 */
export default (
  <node name="lyXLDCFightRecord">
    <LyXLDCFightRecord content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={600} height={820}>
      <List top={8} bottom={8} width={592} gap={10} empty="LYXLDC_NO_RECORDS">
        <Panel ground="rowPaper" name="match" width={584} height={118}>
          <node name="outcome" x={-242} width={84} height={84}>
            <Sprite />
          </node>
          <PlayerHead x={-140} scale={0.8} />
          <Text
            name="playerName"
            x={-80}
            y={22}
            align="left"
            bold
            color={ink.dark}
            width={200}
            height={36}
            wrap={false}
          />
          <Text
            name="lv"
            x={-80}
            y={-18}
            align="left"
            size={size.small}
            color={ink.darkFaint}
            width={200}
            height={32}
          />
          <Rich
            name="score"
            x={276}
            y={20}
            align="right"
            size={size.small}
            color={ink.dark}
            recolor={{ '#01ff59': ink.darkGood, '#fa2321': ink.darkBad }}
            width={180}
          />
          <Note name="time" x={276} y={-20} align="right" color={ink.darkFaint} width={180} height={30} />
        </Panel>
      </List>
    </node>
  </node>
);

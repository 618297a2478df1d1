/*
 * Lays out the result of a run: a sign and verdict, a note, the exploration reached, and the goods
 * gained above a button to leave.
 */
import { GoodsRow } from '@/items/kit';
import { Emblem, Enter, Heading, ink, Note, Panel, size, Sprite, Text, TextButton, Title } from '@/ui/kit';
import { LyBuildingEventOver } from './lyBuildingEventOver';

/**
 * The goods row and the "empty" note occupy the same area, so the component shows that note just
 * when the reward list has no entries.
 */
export default (
  <node name="lyBuildingEventOver">
    <LyBuildingEventOver />
    <Panel ground="dialog" y={-80} width={640} height={720}>
      <Emblem y={400} width={240}>
        <Enter from="pop" />
        <node name="sign" width={120} height={120}>
          <Sprite />
        </node>
      </Emblem>
      <Title name="verdict" top={92} width={560} height={72} size={size.title} />
      <Text name="note" top={174} width={560} height={170} />
      <Note name="explored" top={350} color={ink.good} />
      <Heading tid="BUILDING_HAUL" top={396} />
      <GoodsRow top={464} width={580} cell={100} align="center" />
      <Note name="empty" tid="sameless_33" top={500} />
      <TextButton name="btnClose" tid="BUILDING_LEAVE" bottom={40} width={280} />
    </Panel>
  </node>
);

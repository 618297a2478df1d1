/*
 * Lays out the dialog that raises a tool: its present level above, an arrow, the next level and
 * the price below. At the highest level a single line of text takes the place of all but the first
 * block.
 */
import { Glow, ink, Note, Panel, type Place, ref, Rich, size, Sprite, Text, TextButton, Title } from '@/ui/kit';
import { CostLine } from '@/items/kit';
import { LyFaQiUpLv } from './lyFaQiUpLv';

/**
 * Both blocks use the same inner names, so drawLevel can fill either of them, given only the name
 * of the block.
 */
const Level = (place: Place) => (
  <Panel ground="dialog" width={600} height={156} {...place}>
    <Glow x={-220} width={200} color="#8fd0ff" />
    <node name="icon" x={-220} width={104} height={104}>
      <Sprite />
    </node>
    <Title name="skillName" x={-146} y={34} align="left" width={300} height={44} size={size.heading} />
    <Note name="title" x={270} y={34} align="right" />
    <Rich name="desc" x={-146} y={-26} align="left" width={420} height={64} size={24} />
  </Panel>
);

/**
 * LyFaQiUpLv shows either "rising" or "atTop", so the two may overlap.
 */
export default (
  <node name="lyFaQiUpLv">
    <LyFaQiUpLv content={ref('content')} />
    <node name="content" width={620} height={620}>
      <Level name="now" y={226} />
      <node name="rising">
        <node y={126} width={36} height={36} angle={-90}>
          <Sprite frame="ui:sign-next" color={ink.darkTitle} />
        </node>
        <Level name="next" y={26} />
        <CostLine cells onPaper y={-138} />
      </node>
      <Text name="atTop" tid="sameless_9" y={-30} size={size.name} bold color={ink.darkTitle} />
      <TextButton name="btnBaoLiu" y={-262} width={280} />
    </node>
  </node>
);

/*
 * Lays out the story screen: a landscape with an emblem, a column for the lines, and a text that
 * LyWJZhenFaUnlock copies for each line.
 */
import { Emblem, full, ink, Layout, ref, size, Sprite, Text } from '@/ui/kit';
import { LyWJZhenFaUnlock } from './lyWJZhenFaUnlock';

/**
 * `item` is inactive because it is just the template; its copies are activated and put into
 * `content`.
 */
export default (
  <node name="lyWJZhenFaUnlock" {...full}>
    <LyWJZhenFaUnlock bg={ref('bg')} item={ref('item')} content={ref('content')} />
    <node name="bg" width={900} height={1800}>
      <Sprite frame="sprite/landscape/transferArray" />
      <Emblem y={280} width={460} color="#9fd8ff">
        <node width={360} height={255}>
          <Sprite frame="worldBuildings:array" />
        </node>
      </Emblem>
    </node>
    <node name="content" y={-90} anchorY={1} width={660}>
      <Layout type="column" spacingY={20} />
    </node>
    <Text name="item" size={size.large} width={660} height={76} outline={2} outlineColor={ink.rim} active={false} />
  </node>
);

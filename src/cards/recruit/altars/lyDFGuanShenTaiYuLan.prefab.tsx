/*
 * Lays out the dialog that lists a pool's chances. The script fills the scrolling `rows` with
 * copies of two templates, `titleItem` for a group's heading and `entry` for one item. Both are
 * inactive here, so that only their copies are seen.
 */
import { ink, ItemCell, Mask, Panel, ref, Rich, ScrollFade, ScrollView, size, Text } from '@/ui/kit';
import { LyDFGuanShenTaiYuLan } from './lyDFGuanShenTaiYuLan';

/**
 * `rows` is anchored at its top edge and sits at y 360, half of the content's height of 720, so
 * the list starts at the top and grows downwards.
 */
export default (
  <node name="lyDFGuanShenTaiYuLan">
    <LyDFGuanShenTaiYuLan
      content={ref('content')}
      rows={ref('rows')}
      titleItem={ref('titleItem')}
      pfItem={ref('entry')}
    />
    <node name="content" width={620} height={720}>
      <Mask />
      <ScrollView content={ref('rows')} />
      <ScrollFade />
      <node name="rows" anchorY={1} y={360} width={620} />
    </node>
    <Panel name="titleItem" ground="dialog" width={604} height={56} active={false}>
      <Text name="txt" left={20} align="left" bold color={ink.gold} />
      <Rich name="desc" x={282} align="right" size={size.small} />
    </Panel>
    <node name="entry" active={false}>
      <ItemCell name="item" y={16} />
      <Text name="rate" y={-58} size={size.small} color={ink.dark} />
    </node>
  </node>
);

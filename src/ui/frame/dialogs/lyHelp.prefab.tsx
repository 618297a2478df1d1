/*
 * Lays out the paper help dialog: a titled sheet with a scrollable text, which `LyHelp` fills when
 * the layer opens.
 */
import { ref } from '@/engine/prefab/element';
import { Label } from '@/engine/text/label';
import { RichText } from '@/engine/text/richText';
import { ink } from '@/ui/kit/ink';
import { Divider, Panel } from '@/ui/kit/frames/panel';
import { Title } from '@/ui/kit/text/text';
import { OutsideNote } from './outsideNote';
import { LyHelp } from './lyHelp';
import { Rules } from './rules';

/**
 * The height of 900 is the upper limit, since `fitPanel` only takes away what a short text leaves
 * free.
 */
export default (
  <node name="lyHelp">
    <LyHelp titleL={ref('title', Label)} desL={ref('rules', RichText)} />
    <Panel ground="paper" width={640} height={900}>
      <Title name="title" top={28} color={ink.darkTitle} shadow="" />
      <Divider top={92} />
      <Rules top={122} bottom={36} left={44} right={44} width={552} />
      <OutsideNote />
    </Panel>
  </node>
);

/*
 * Lays out the dark, untitled variant of the help dialog, filled by `LyHelp2`.
 */
import { ref } from '@/engine/prefab/element';
import { RichText } from '@/engine/text/richText';
import { Panel } from '@/ui/kit/frames/panel';
import { OutsideNote } from './outsideNote';
import { LyHelp2 } from './lyHelp';
import { Rules } from './rules';

/**
 * The text's width is the panel's 620 less both margins of 40, so these numbers change together.
 */
export default (
  <node name="lyHelp2">
    <LyHelp2 desL={ref('rules', RichText)} />
    <Panel ground="dialog" width={620} height={620}>
      <Rules top={36} bottom={36} left={40} right={40} width={540} />
      <OutsideNote />
    </Panel>
  </node>
);

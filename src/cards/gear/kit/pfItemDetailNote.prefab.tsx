/*
 * Stacks a section title over one left-aligned rich text, which holds the note's lines.
 */
import { Layout, Rich } from '@/ui/kit';
import { SectionTitle } from './sectionTitle';

export default (
  <node name="pfItemDetailNote" width={560}>
    <Layout type="column" spacingY={4} />
    <SectionTitle />
    <Rich name="des" imageAtlas="ui" x={-268} align="left" width={536} size={24} lineHeight={34} />
  </node>
);

import { Layout, Note, Rich } from '@/ui/kit';
import { SectionTitle } from '../kit';

/** The attributes or skills that a kind of jade can have, in the item details. */
export default (
  <node name="pfItemDetailSkills3" width={560}>
    <Layout type="column" spacingY={8} />
    <SectionTitle>
      <Note name="desc" x={268} align="right" />
    </SectionTitle>
    <node name="detailsItemParent" width={560}>
      <Rich name="des" x={-268} align="left" width={536} size={24} lineHeight={34} />
    </node>
  </node>
);

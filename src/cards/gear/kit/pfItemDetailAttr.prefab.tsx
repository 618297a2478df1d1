import { AttrList, Layout } from '@/ui/kit';
import { SectionTitle } from './sectionTitle';

/** A titled list of attributes in the item details. */
export default (
  <node name="pfItemDetailAttr" width={560}>
    <Layout type="column" spacingY={8} />
    <SectionTitle />
    <AttrList />
  </node>
);

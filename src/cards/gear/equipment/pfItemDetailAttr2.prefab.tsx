import { Layout, Note, size, Text } from '@/ui/kit';
import { SectionTitle } from '../kit';

/** The suit bonuses in the item details. */
export default (
  <node name="pfItemDetailAttr2" width={560}>
    <Layout type="column" spacingY={4} />
    <SectionTitle tid="LYITEMDETAIL_35">
      <Note name="txt2" tid="LYITEMDETAIL_32" x={272} align="right" width={380} height={30} size={size.note} />
    </SectionTitle>
    <node name="rows" width={560}>
      <Layout type="column" />
      <node name="attr0" width={560} height={38}>
        <Text name="name" x={-268} align="left" width={170} height={32} size={24} />
        <Text name="name2" x={-90} align="left" width={280} height={32} size={size.small} />
        <Text name="num" x={268} align="right" size={24} />
      </node>
    </node>
  </node>
);

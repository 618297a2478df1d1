import { ink, Layout, Panel, Rich, SignButton, size, Sprite, Text } from '@/ui/kit';
import { SectionTitle } from '../kit';

/** The skills of a jade in the item details. */
export default (
  <node name="pfItemDetailSkills2" width={560}>
    <Layout type="column" spacingY={8} />
    <SectionTitle tid="LYITEMDETAIL_36">
      <SignButton name="btn" sign="search" x={248} scale={0.8} />
    </SectionTitle>
    <node name="skillItemParent" width={560}>
      <Layout type="column" spacingY={6} />
      <Panel name="skill" ground="soft" width={560} height={84}>
        <node name="icon" x={-236} width={64} height={64}>
          <Sprite />
        </node>
        <Text name="name" x={-190} y={19} align="left" size={24} color={ink.gold} />
        <Rich name="des" x={-190} y={-17} align="left" width={450} height={32} size={size.small} />
        <node name="nWarn" x={246} y={16} width={44} height={44}>
          <Sprite frame="ui:icon-hazard-sign.ember" />
        </node>
      </Panel>
    </node>
  </node>
);

/*
 * Lays out the page of cases: tabs for the cases, three rows of goods to choose from, and a bar
 * with the fixed reward, the purchases left and the buy button. The tab, the row and the option
 * are each written once, and PfActivityArtifactOptionGift repeats them for its data through
 * showRows.
 */
import { Enter, full, ink, ItemCell, Layout, Note, Panel, ref, size, Sprite, Text, TextButton } from '@/ui/kit';
import { PfActivityArtifactOptionGift } from './pfActivityArtifactOptionGift';

/**
 * The distance from one row to the next: 112 of height and a gap of 10. The outer node adds 66 to
 * three of these, 56 for the tabs and 10 below them.
 */
const PITCH = 122;

/** A good that can be chosen, with a ring once it is. */
const Option = () => (
  <node name="option" width={218} height={112}>
    <Sprite frame="ui:row" />
    <node name="select" width={224} height={118}>
      <Sprite frame="ui:select-frame" />
    </node>
    <node name="frame" x={-66} width={76} height={76}>
      <Sprite />
    </node>
    <node name="icon" x={-66} width={62} height={62}>
      <Sprite />
    </node>
    <Text name="name" x={37} y={20} size={size.small} width={120} height={62} lineHeight={24} wrap />
    <Text name="num" x={37} y={-28} size={size.small} bold width={118} height={32} />
  </node>
);

/**
 * Three options of 218 with two gaps of 9 fill the row's 672 exactly, so a fourth good in a group
 * would not fit.
 */
export default (
  <node name="pfActivityArtifactOptionGift" {...full}>
    <PfActivityArtifactOptionGift tabs={ref('tabs')} rows={ref('rows')} />
    <node top={300} bottom={174} width={672}>
      <node width={672} height={PITCH * 3 + 66}>
        <Enter delay={0.1} />
        <node name="tabs" top={0} height={56}>
          <Layout spacingX={14} />
          <TextButton name="tab" metal="plain" small width={170}>
            <node name="img_select" width={176} height={60}>
              <Sprite frame="ui:select-frame" />
            </node>
          </TextButton>
        </node>
        <node name="rows" bottom={0} width={672} height={PITCH * 3}>
          <Layout type="column" spacingY={PITCH - 112} />
          <node name="row" width={672} height={112}>
            <Layout spacingX={9} />
            <Option />
          </node>
        </node>
      </node>
    </node>
    <Panel ground="row" bottom={12} width={672} height={150}>
      <Enter delay={0.2} />
      <ItemCell name="reward" x={-268} scale={0.9} />
      <Note tid="ACTIVITYARTIFATC_6" x={-70} y={28} width={270} height={34} />
      <Text name="times" x={-70} y={-20} size={size.small} color={ink.gold} width={270} height={34} />
      <TextButton name="btnBuy" x={210} width={220} />
    </Panel>
  </node>
);

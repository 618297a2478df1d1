/*
 * Lays out the dialog of camp effects: a scrolling column of sections, each with an icon, a name
 * and lines of text. The hidden `item` is the template that the component copies for each section,
 * and `desc0` the one for its further lines.
 */
import { full, Layout, Mask, Panel, ref, Rich, ScrollFade, ScrollView, size, Sprite, Title } from '@/ui/kit';
import { LyFormationEffect } from './lyFormationEffect';

/**
 * `sections` is anchored at its top edge, at 424, half the scroll view's 848, so added sections
 * extend it downwards.
 */
export default (
  <node name="lyFormationEffect">
    <LyFormationEffect content={ref('content')} item={ref('item')} />
    <node name="content" width={624} height={880}>
      <Panel ground="dialog" {...full} />
      <node name="sv" width={612} height={848}>
        <Mask />
        <ScrollView content={ref('sections')} />
        <ScrollFade />
        <node name="sections" width={592} anchorY={1} y={424}>
          <Layout type="column" spacingY={8} />
          <Panel name="item" ground="row" width={592} active={false}>
            <Layout type="column" spacingY={6} paddingTop={12} paddingBottom={18} />
            <node width={556} height={52}>
              <node name="icon" left={0} width={48} height={48}>
                <Sprite />
              </node>
              <Title name="name" left={62} align="left" size={size.large} />
            </node>
            <Rich name="desc0" x={-278} width={556} align="left" size={size.small} />
          </Panel>
        </node>
      </node>
    </node>
  </node>
);

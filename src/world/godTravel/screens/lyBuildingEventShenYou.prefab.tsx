/*
 * Lays out the announcement of a rise in god travel: a skeleton animation, a heading and an empty
 * column for the yields. The row is a template passed as a prop, so the column stays empty until
 * the component instantiates one row for each yield.
 */
import { Enter, Heading, ink, Layout, Note, Panel, ref, size, Skeleton, Sprite, Text } from '@/ui/kit';
import { LyBuildingEventShenYou } from './lyBuildingEventShenYou';

/**
 * The component fills `icon`, `name`, `oldNum` and `newNum` by these names, so a rename has to be
 * made there too. The arrow has no name because it stays the same.
 */
const row = (
  <Panel name="itemP" ground="row" width={620} height={72}>
    <Enter from="pop" />
    <node name="icon" left={18} width={52} height={52}>
      <Sprite />
    </node>
    <Text name="name" align="left" left={82} width={190} height={40} />
    <Note name="oldNum" align="right" x={100} width={130} height={40} size={size.body} />
    <node x={130} width={32} height={32}>
      <Sprite frame="ui:sign-right" />
    </node>
    <Text name="newNum" align="left" x={160} width={140} height={40} bold />
  </Panel>
);

export default (
  <node name="lyBuildingEventShenYou">
    <LyBuildingEventShenYou box={ref('box')} itemP={row} skeleton={ref('skeleton', Skeleton)} />
    <node name="skeleton" y={300}>
      <Skeleton path="spine/godTravel/rise" />
    </node>
    <Heading tid="SY_RISE" y={50} scale={1.4} />
    <node name="box" y={-16} anchorY={1} width={620}>
      <Layout type="column" spacingY={10} />
    </node>
    {/* The labels of the world's buttons would shine through the text. */}
    <node y={-480} width={360} height={52}>
      <Sprite frame="ui:tip" />
      <Note tid="SY_TAP_TO_CLOSE" color={ink.faint} />
    </node>
  </node>
);

/*
 * Lays out the door's dialog: the banner with the way up and the sweep on it, then two texts and a
 * column of buttons. The column holds a single `btnEntry` as the pattern for its rows, and the
 * script fills in the icon, label and power of each row, so they are empty here.
 */
import { full, IconButton, ink, Layout, ref, Rich, size, Sprite, Text, TextButton } from '@/ui/kit';
import { Banner } from './banner';
import { LyBuildingDetails } from './lyBuildingDetails';

/**
 * The script reaches these nodes by name through `fill` and `part`, so a name changed here must
 * change there too.
 */
export default (
  <node name="lyBuildingDetails">
    <LyBuildingDetails content={ref('content')} />
    <node name="content" width={600} height={730}>
      <Banner />
      <IconButton name="btnUp" icon="ui:sign-back" left={26} top={18} />
      <TextButton name="btnSweep" tid="LYBUILDINGDETAILS_9" small right={28} top={236} />
      <Text name="lbDesc" top={320} width={550} height={84} color={ink.dark} />
      <Rich name="lbState" top={414} width={560} height={68} size={size.small} color={ink.darkTitle} />
      <node name="buttons" y={-242}>
        <Layout type="column" spacingY={14} />
        <node name="btnEntry" width={560} height={96}>
          <node name="ground" {...full}>
            <Sprite frame="ui:button-jade" />
          </node>
          <node name="icon" left={30} width={56} height={56}>
            <Sprite />
          </node>
          <Text
            name="label"
            align="left"
            left={104}
            width={260}
            height={72}
            size={size.large}
            bold
            color={ink.onJade}
          />
          <Text name="power" align="right" right={32} width={150} height={40} size={size.small} color={ink.gold} />
        </node>
      </node>
    </node>
  </node>
);

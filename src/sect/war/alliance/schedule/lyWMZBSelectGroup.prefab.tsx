import { Glow, ink, Layout, ref, size, Sprite, Text } from '@/ui/kit';
import { LyWMZBSelectGroup } from './lyWMZBSelectGroup';

/** A battlefield for each group of the stage. */
export default (
  <node name="lyWMZBSelectGroup">
    <LyWMZBSelectGroup content={ref('content')} groups={ref('groups')} />
    <node name="content" width={600} height={260}>
      <node name="groups" width={592} height={230}>
        <Layout spacingX={16} />
        <node name="group" width={184} height={220}>
          <Sprite frame="ui:row-paper" />
          <Glow name="glow" color="#ffb45e" y={26} width={190} />
          <node y={26} width={104} height={104}>
            <Sprite frame="ui:icon-pagoda" color={ink.darkTitle} />
          </node>
          <Text name="lbName" y={-50} size={size.small} color={ink.darkFaint} width={168} height={30} />
          <Text name="lbGroup" y={-82} bold color={ink.darkTitle} width={168} height={40} />
          <node name="spMine" right={-4} top={-6} width={92} height={38}>
            <Sprite frame="ui:ribbon" />
            <Text tid="LYWMZB_MINE" size={size.note} bold color={ink.onRed} y={3} width={72} height={26} />
          </node>
        </node>
      </node>
    </node>
  </node>
);

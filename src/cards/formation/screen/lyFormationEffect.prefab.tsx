import { Layout, Mask, Panel, ref, Rich, ScrollFade, ScrollView, size, Sprite, Title } from '@/ui/kit';
import { LyFormationEffect } from './lyFormationEffect';

export default (
  <node name="lyFormationEffect">
    <LyFormationEffect content={ref('content')} item={ref('item')} />
    <node name="content" width={624} height={880}>
      <node name="sv" width={612} height={870}>
        <Mask />
        <ScrollView content={ref('sections')} />
        <ScrollFade />
        <node name="sections" width={604} anchorY={1} y={435}>
          <Layout type="column" spacingY={8} />
          <Panel name="item" ground="dialog" width={604} active={false}>
            <Layout type="column" spacingY={6} paddingTop={18} paddingBottom={22} />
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

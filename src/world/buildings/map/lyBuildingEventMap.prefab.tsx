import {
  Backdrop,
  Float,
  full,
  Layout,
  Mask,
  Note,
  Panel,
  ref,
  ScrollView,
  Sprite,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { PlayerHead } from '@/player/head';
import { LyBuildingEventMap } from './lyBuildingEventMap';
import { EventMap, PfBuildingEventMap } from './pfBuildingEventMap';

export default (
  <node name="lyBuildingEventMap" {...full}>
    <LyBuildingEventMap map={ref('pfBuildingEventMap', PfBuildingEventMap)} scroll={ref('view', ScrollView)} />
    <Backdrop scene="night" />
    <Panel ground="paper" top={TITLE_BAR + 24} bottom={250} left={24} right={24} safe>
      <node bottom={10} width={640} height={300}>
        <Sprite frame="sprite/building/inkHills" />
      </node>
      <node name="view" top={12} bottom={12} left={12} right={12}>
        <Mask />
        <ScrollView content={ref('./content')} horizontal vertical />
        <node name="content">
          <EventMap look="paper" />
          <node name="you">
            <node y={62}>
              <PlayerHead scale={0.66} />
              <Float reach={5} seconds={2.4} />
            </node>
          </node>
        </node>
      </node>
    </Panel>
    <Note tid="BUILDING_MAP_NOTE" bottom={200} width={660} height={36} />
    <Panel ground="soft" bottom={24} width={672} height={164}>
      <node name="legend" width={640} height={128}>
        <Layout type="grid" columns={4} />
        <node name="entry" width={160} height={64}>
          <node name="icon" left={8} width={34} height={34}>
            <Sprite />
          </node>
          <Note name="label" align="left" left={48} width={104} height={34} />
        </node>
      </node>
    </Panel>
    <TitleBar tid="BUILDING_MAP" />
  </node>
);

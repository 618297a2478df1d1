import {
  CheckButton,
  Countdown,
  full,
  IconButton,
  ink,
  outlined,
  ref,
  size,
  Skeleton,
  Sprite,
  Text,
  Title,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { EventPanel, EventPanelView } from './eventPanel';
import { FloorScene, FloorSceneView } from './floorScene';
import { LyShenYuanExplore } from './lyShenYuanExplore';
import { MiniMap, MiniMapView } from './miniMap';
import { OwnPanel, OwnPanelView } from './ownPanel';

/** The place, whoever stands there, and the lantern that goes deeper. */
export default (
  <node name="lyShenYuanExplore" {...full}>
    <LyShenYuanExplore
      scene={ref('scene', FloorSceneView)}
      event={ref('controls/event', EventPanelView)}
      own={ref('controls/own', OwnPanelView)}
      miniMap={ref('controls/top/miniMap', MiniMapView)}
      lantern={ref('explore/btnExplore/lantern', Skeleton)}
      harm={ref('harm')}
    />
    <FloorScene />
    <node name="explore" y={70}>
      <node name="btnExplore" width={300} height={360}>
        <node name="rope" anchorY={0} y={130} width={4} height={700}>
          <Sprite frame="ui:white" color="#d8b76a" alpha={150} />
        </node>
        <node name="lantern">
          <Skeleton path="spine/abyss/lantern" />
        </node>
      </node>
      <node name="exploreLabel" y={-196}>
        <Title tid="ABYSS_EXPLORE" size={size.title} y={14} width={420} height={70} {...outlined} />
        <Text name="cost" y={-36} size={size.small} width={420} height={32} {...outlined} />
      </node>
    </node>
    <node name="controls" {...full}>
      <EventPanel />
      <node name="top" top={TITLE_BAR} width={720} safe>
        <MiniMap x={-308} y={-200} />
        <IconButton name="btnLog" icon="ui:icon-scroll-unfurled" tid="ABYSS_LOG" x={306} y={-60} />
        <IconButton name="btnGift" icon="ui:icon-shop" tid="ABYSS_OFFER" x={306} y={-190} active={false}>
          <Countdown y={-72} anchorX={0.5} />
        </IconButton>
      </node>
      <CheckButton name="btnSkip" tid="DYZS_SKIP" left={16} bottom={216} width={230} height={52} safe />
      <OwnPanel />
    </node>
    <Title name="harm" size={76} color={ink.bad} active={false} width={500} height={96} {...outlined} />
    <TitleBar />
  </node>
);

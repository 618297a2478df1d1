import { full, ref, Sprite } from '@/ui/kit';
import { NpcInfoTemplates } from '../map/views/npcInfo';
import { WorldScene } from '../map/worldScene';
import { Hud } from './hud/hud';
import { WorldHud } from './hud/worldHud';
import { LyWJMain } from './lyWJMain';
import { MapTouch } from './mapTouch';

export default (
  <node name="lyWJMain" {...full}>
    <LyWJMain
      panel_map={ref('panel_map')}
      actor={ref('panel_map/stage/ground/actor')}
      touchNode={ref('touchNode', MapTouch)}
      hud={ref('hud', WorldHud)}
    />
    <WorldScene>
      <node name="actorDirction" y={50} active={false}>
        <node y={-130} width={44} height={44}>
          <Sprite frame="ui:icon-plain-arrow" />
        </node>
      </node>
    </WorldScene>
    <NpcInfoTemplates />
    <node name="touchNode" {...full}>
      <MapTouch />
    </node>
    <Hud arrow={ref('panel_map/stage/ground/actor/actorDirction')} />
  </node>
);

import { Sprite } from '@/engine/draw/sprite';
import { ref } from '@/engine/prefab/element';
import { CommonUI } from './commonUI';

const full = { top: 0, bottom: 0, left: 0, right: 0 };

/** The panels above every scene, from bottom to top. */
export default (
  <node name="CommonUI" {...full}>
    <CommonUI
      panelUI={ref('panel_ui')}
      panelCommon={ref('panel_common')}
      panelMarquee={ref('panel_marquee')}
      panelTips={ref('panel_tips')}
      panelLoading={ref('panel_loading')}
      panelAudio={ref('panel_audio')}
      alertPrefab="prefab/layer/lyAlert"
      loadingPrefab="prefab/layer/lyLoading"
      pfMarquee="prefab/node/pfMarquee"
      tipsPrefab="prefab/node/pfTipsPanel"
      builderInfos={['pfRedPoint', 'pfNumRedPoint', 'pfMoneyList', 'pfDialog'].map((key) => ({
        key,
        source: `prefab/node/${key}`,
      }))}
    />
    <node name="panel_ui" {...full}>
      <node name="mask" {...full} opacity={165}>
        <Sprite frame="ui:white" color="#050a09" alpha={0} />
      </node>
    </node>
    <node name="panel_common" {...full} />
    <node name="panel_marquee" {...full} />
    <node name="panel_tips" {...full} />
    <node name="panel_loading" {...full} />
    <node name="panel_audio" />
  </node>
);

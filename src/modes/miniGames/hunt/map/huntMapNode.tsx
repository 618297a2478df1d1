import { Float, full, Glow, IconButton, Motes, ref, Sprite } from '@/ui/kit';
import { PlayerModel } from '@/player/head';
import { Boxes, BoxPanel } from './boxPanel';
import { Ground, GroundPanel } from './groundPanel';
import { PfDXXBMap } from './pfDXXBMap';

const LIGHT = '#fff0a8';

/** The maze with the player in it, and the buttons that belong to it. */
export const HuntMap = () => (
  <node name="pfDXXBMap" {...full}>
    <PfDXXBMap
      sv={ref('./sv')}
      content={ref('./sv/content')}
      player={ref('./sv/content/player')}
      ground={ref('./sv/content/ground', GroundPanel)}
      boxes={ref('./sv/content/boxTilePanel', BoxPanel)}
      btnAuto={ref('./btnAuto')}
      btnReset={ref('./btnReset')}
    />
    <node name="sv" {...full}>
      <node name="content">
        <Ground />
        <node name="goal" width={170} height={84} active={false}>
          <Sprite frame="hunt:goal" />
        </node>
        <node name="seal" width={130} height={90}>
          <Sprite frame="hunt:seal" />
        </node>
        <Boxes />
        <node name="player">
          <Glow color={LIGHT} y={40} width={420} height={300} />
          <PlayerModel isShowName={false} isShowTitle={false} scale={0.4} />
          <node name="lamp" x={34} y={52} width={30} height={44}>
            <Sprite frame="hunt:lamp" />
            <Float reach={2} seconds={1.4} />
          </node>
        </node>
      </node>
      <Motes color={LIGHT} reach={360} />
    </node>
    <IconButton name="btnAuto" icon="ui:icon-old-lantern" tid="DXXB_AUTO" right={28} bottom={196}>
      <node name="halo" width={120} height={120} active={false}>
        <Sprite frame="ui:glow-gold" blend="add" />
      </node>
    </IconButton>
    <IconButton name="btnReset" icon="ui:icon-cave-entrance" tid="DXXB_RESET" left={28} bottom={196} />
  </node>
);

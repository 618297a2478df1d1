/*
 * Declares the node tree of the world view, with the avatar, its speech bubble, the destination
 * marker and the dash that serves as template for the guide line. The walking code finds these
 * nodes by name, so a renamed node must be renamed there too. Marker, dash and bubble start
 * inactive and are shown or copied on demand. The dash has its anchor at the right end and is 42
 * wide, matching the step by which the guide line sizes its segments.
 */
import { Float, full, ink, Mask, type PrefabChildren, Rich, size, Skeleton, Sprite } from '@/ui/kit';
import { Camera } from '@/engine/draw/camera';
import { Particles } from '@/engine/draw/particles';
import { PlayerModel } from '@/player/head';

/**
 * One particle trail of the sword. It starts switched off, because `Avatar` restarts it when
 * walking begins and stops it when walking ends. The name must be one of those listed beside
 * `Avatar`: the lookup there skips a name it cannot find, without an error.
 */
const Trail = ({ name, x, color }: { name: string; x: number; color: string }) => (
  <node name={name} x={x} y={-4}>
    <Particles
      playing={false}
      rate={16}
      life={0.6}
      speed={14}
      size={22}
      scatter={10}
      color={color}
      endColor="#5fb0c8"
    />
  </node>
);

/** The avatar, who rides a flying sword. Children move with it. */
const Actor = ({ children }: { children?: PrefabChildren }) => (
  <node name="actor" priority={3}>
    <node name="shadow" y={-6} width={110} height={34}>
      <Sprite frame="ui:shadow" />
    </node>
    {children}
    <PlayerModel figureScale={0.47} y={10}>
      <node name="sword" y={-6} scale={1.7}>
        <Sprite frame="worldMarks:sword" />
      </node>
      <Trail name="yujian_lizi_1" x={-90} color="#fff2c4" />
      <Trail name="yujian_lizi_2" x={-50} color="#c8ffe8" />
      <Trail name="yujian_lizi_3" x={10} color="#bfe6ff" />
    </PlayerModel>
    <node name="effect" active={false} y={60} scale={0.6}>
      <Skeleton path="spine/fx/beam.jade" />
    </node>
    <node name="bubble" active={false} y={200}>
      <node name="content" anchorY={0} width={240} height={60}>
        <Sprite frame="ui:row-paper" />
        <Rich name="txt" y={14} anchorY={0} maxWidth={300} size={size.small} color={ink.dark} />
      </node>
    </node>
  </node>
);

/**
 * The nodes that `WWorld` works with. The camera renders "ground" into the sprite "view". The map adds its layers to
 * "ground" below the nodes that have a priority. Children are placed in "actor".
 */
export const WorldScene = ({ children }: { children?: PrefabChildren }) => (
  <node name="panel_map" {...full}>
    <Mask />
    <node name="view">
      <Sprite sizeMode="raw" />
    </node>
    <node name="stage">
      <node name="Camera">
        <Camera />
      </node>
      <node name="ground">
        <node name="panel_line" priority={1} />
        <node name="line" active={false} anchorX={1} width={42} height={14}>
          <Sprite frame="worldMarks:dash" type="tiled" />
        </node>
        <node name="tag" active={false} priority={2}>
          <Sprite frame="worldMarks:destination" />
          <node name="pin" y={40}>
            <Sprite frame="worldMarks:pin" />
            <Float />
          </node>
        </node>
        <Actor>{children}</Actor>
      </node>
    </node>
  </node>
);

import { scenes, type SceneLayer, type SceneName } from '#content/art/scenes/scenes';
import { Component } from '@/engine/component';
import { Sprite } from '@/engine/draw/sprite';
import { BlockInput } from '@/engine/input/blockInput';
import type { PrefabChildren } from '@/engine/prefab/element';
import { full } from '../place';

/** Scrolls a repeating strip to the left, and moves it back after `length` units. */
class Drift extends Component {
  /** The speed in units per second. */
  speed = 0;
  length = 0;
  private _way = 0;

  override update(dt: number): void {
    const step = this.speed * dt;
    this._way += step;
    this.node.x -= step;
    if (this._way < this.length) return;
    this._way -= this.length;
    this.node.x += this.length;
  }
}

/** A single layer of a backdrop, for screens that put their own nodes between the layers. */
export function Layer({ frame, x = 0, y = 0, width = 0, height = 0, opacity = 1, fill, edge, drift }: SceneLayer) {
  const place = fill ? full : edge === 'top' ? { top: y, x } : edge === 'bottom' ? { bottom: y, x } : { x, y };
  const picture = <Sprite frame={`scene:${frame}`} alpha={Math.round(opacity * 255)} />;
  if (!drift) {
    return (
      <node name={frame} width={width} height={height} {...place}>
        {picture}
      </node>
    );
  }
  return (
    <node name={frame} height={height} {...place}>
      <Drift speed={drift} length={width} />
      {[0, width].map((shift) => (
        <node x={shift} width={width} height={height}>
          {picture}
        </node>
      ))}
    </node>
  );
}

/** Darkens the screen below a result, so that no text shines through. Taps pass through it. */
export const Veil = () => (
  <node name="veil" {...full} opacity={190}>
    <Sprite frame="ui:white" color="#060d0b" />
  </node>
);

/** The size of a landscape, which covers the tallest window. */
const tallest = { width: 900, height: 1800 };

/**
 * Fills the screen behind everything else and blocks touches. `scene` is a layered scene ("still" for lists and forms,
 * "night", "moonrise", "battle"), a shared landscape ("dusk", "fire", "snow", "violet", "jade") or the name given to
 * `backdrop()` in an art file.
 */
export const Backdrop = ({ scene = 'still' }: { scene?: SceneName | (string & {}) }) => (
  <node name="backdrop" {...full}>
    <BlockInput />
    {scene in scenes ? (
      scenes[scene as SceneName].map((layer) => <Layer {...layer} />)
    ) : (
      <node {...tallest}>
        <Sprite frame={`sprite/landscape/${scene}`} />
      </node>
    )}
  </node>
);

/** A backdrop whose landscape the screen chooses: it sets the frame of "scene". Children stand in front of that. */
export const ChosenBackdrop = ({ children }: { children?: PrefabChildren }) => (
  <node name="backdrop" {...full}>
    <BlockInput />
    <node name="scene" {...tallest}>
      <Sprite />
    </node>
    {children}
  </node>
);

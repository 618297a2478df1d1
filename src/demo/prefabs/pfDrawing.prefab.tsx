import { Component } from '@/engine/component';
import type { Node } from '@/engine/node';
import { ref } from '@/engine/prefab/element';
import { Camera } from '@/engine/draw/camera';
import { Drawing } from '@/engine/draw/drawing';
import { Mask } from '@/engine/draw/mask';
import { Particles } from '@/engine/draw/particles';
import { Sprite } from '@/engine/draw/sprite';

const gold = 'ui:button-gold';
const cell = (x: number, y: number, name: string) => ({
  name,
  x: -240 + x * 160,
  y: 480 - y * 160,
  width: 130,
  height: 130,
});

/** Drives the samples that need code: drawn lines, effect uniforms, a moving node and a camera's view. */
class Showing extends Component {
  pen!: Drawing;
  burning!: Sprite;
  comet!: Node;
  camera!: Camera;
  view!: Sprite;
  private _time = 0;

  override start(): void {
    this.pen
      .moveTo(-50, -50)
      .curveTo({ x: -50, y: 50 }, { x: 50, y: -50 }, { x: 50, y: 50 })
      .stroke({ color: '#e3c98c', width: 6, round: true });
    this.pen.circle(0, 0, 16).fill('#5f9f78');
    this.camera.ground = this.camera.node.parent!.childByName('ground');
    this.view.frame = this.camera.frame;
  }

  override update(dt: number): void {
    this._time += dt;
    this.burning.setUniform('burnThreshold', 0.45);
    this.comet.setPosition(Math.cos(this._time * 3) * 90, Math.sin(this._time * 3) * 50);
  }
}

/** Every way to draw a picture, for looking at: `npm run shot -- pfDrawing`. */
export default (
  <node name="pfDrawing">
    <Showing
      pen={ref('drawn', Drawing)}
      burning={ref('burning', Sprite)}
      comet={ref('comet')}
      camera={ref('camera', Camera)}
      view={ref('view', Sprite)}
    />
    <node name="ground" width={720} height={1280}>
      <Sprite frame="ui:panel" />
    </node>
    <node {...cell(0, 0, 'native')} width={0} height={0}>
      <Sprite frame="ui:sign-close" />
    </node>
    <node {...cell(1, 0, 'stretched')} width={150} height={60}>
      <Sprite frame={gold} />
    </node>
    <node {...cell(2, 0, 'tinted')} width={150} height={60}>
      <Sprite frame={gold} color="#66aaff" alpha={160} />
    </node>
    <node {...cell(3, 0, 'grey')} width={150} height={60}>
      <Sprite frame={gold} grey />
    </node>
    <node {...cell(0, 1, 'tiled')}>
      <Sprite frame="ui:sign-close" type="tiled" />
    </node>
    <node {...cell(1, 1, 'bar')} height={50}>
      <Sprite frame={gold} type="filled" fillRange={0.6} />
    </node>
    <node {...cell(2, 1, 'barFromTop')}>
      <Sprite frame="ui:seal" type="filled" fill="vertical" fillStart={1} fillRange={-0.7} />
    </node>
    <node {...cell(3, 1, 'radialLeft')}>
      <Sprite frame="ui:seal" type="filled" fill="radial" fillStart={0.25} fillRange={0.4} />
    </node>
    <node {...cell(0, 2, 'radialRight')}>
      <Sprite frame="ui:seal" type="filled" fill="radial" fillStart={0.25} fillRange={-0.4} />
    </node>
    <node {...cell(1, 2, 'radialAlmost')}>
      <Sprite frame="ui:seal" type="filled" fill="radial" fillStart={0} fillRange={0.9} />
    </node>
    <node {...cell(2, 2, 'trimmed')}>
      <Sprite frame="ui:sign-close" trimmed />
    </node>
    <node {...cell(3, 2, 'missing')}>
      <Sprite frame="ui:no-such-frame" />
    </node>
    <node {...cell(0, 3, 'maskRect')} angle={15}>
      <Mask />
      <node width={260} height={260}>
        <Sprite frame="ui:rays" />
      </node>
    </node>
    <node {...cell(1, 3, 'maskEllipse')} height={100}>
      <Mask shape="ellipse" />
      <node width={200} height={200}>
        <Sprite frame={gold} />
      </node>
    </node>
    <node {...cell(2, 3, 'maskPicture')}>
      <Mask picture="ui:seal" />
      <node width={200} height={200}>
        <Sprite frame={gold} />
      </node>
    </node>
    <node {...cell(3, 3, 'burning')}>
      <Sprite frame="ui:seal" effect="burn" />
    </node>
    <node {...cell(0, 4, 'drawn')}>
      <Drawing />
    </node>
    <node {...cell(1, 4, 'mirrored')} scaleX={-1} angle={20}>
      <Sprite frame="ui:corner-tag" />
      <node y={40} width={60} height={60}>
        <Sprite frame="ui:sign-help" />
      </node>
    </node>
    <node x={170} y={-160} width={0} height={0}>
      <node name="comet" width={40} height={40}>
        <Sprite frame="ui:dot-on" />
        <Particles color="#ffd98a" endColor="#ff5a3c" rate={60} speed={12} />
      </node>
    </node>
    <node name="world" y={-400}>
      <node name="camera" x={30} y={20} scale={2}>
        <Camera size={{ width: 300, height: 200 }} />
      </node>
      <node name="ground">
        <node x={-60} y={0} width={90} height={90}>
          <Sprite frame="ui:seal" />
        </node>
        <node x={100} y={40} width={90} height={90}>
          <Sprite frame="ui:sign-help" />
        </node>
      </node>
      <node name="view" width={300} height={200}>
        <Sprite />
        <Mask />
      </node>
    </node>
  </node>
);

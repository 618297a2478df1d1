import { Drawing } from './drawing';
import { Mask } from './mask';
import { Sprite } from './sprite';

const gold = 'ui:button-gold';
const cell = (x: number, y: number, name: string) => ({ name, x: -240 + x * 160, y: 480 - y * 160, width: 130, height: 130 });

/** Every way to draw a picture, for looking at: `npm run shot -- pfDrawing`. */
export default (
  <node name="pfDrawing">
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
  </node>
);

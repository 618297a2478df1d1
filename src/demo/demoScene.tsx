import { gd } from '@/core/data/gd';
import { gui } from '@/core/ui/gui';
import { Component } from '@/engine/component';
import { Sprite } from '@/engine/draw/sprite';
import { Label } from '@/engine/text/label';
import { kinds } from './demoLayer';

const text = '突破需消耗<color=#c16d12>筑基丹×3</c>，成功后修为归零。确定要突破吗？';

/** By the name that the address can begin with. */
export const actions: [name: string, act: () => void][] = [
  ['layers', () => kinds.forEach((kind, index) => setTimeout(() => gui.openLayer(`lyDemo${kind}`), index * 300))],
  ['alert', () => gui.alert({ content: text, ok: { cb: () => gui.showTips('突破成功') }, cancel: {}, enableClose: true })],
  ['countdown', () => gui.alert({ content: '连接已断开，即将重新连接', ok: { ts: 5, cb: () => gui.showTips('重新连接') } })],
  ['mute', () => gui.alert({ content: text, noTipKey: 'demo-mute', ok: { cb: () => gui.showTips('已确定') }, cancel: {} })],
  ['unmute', () => gd.user.remove('demo-mute')],
  ['tips', () => gui.showTips(['获得筑基丹×3', '灵力不足', '<color=#63e172>境界突破</c>，修为大增'])],
  ['loading', () => gui.loading({ ts: 4 })],
];

class DemoScene extends Component {
  override onLoad(): void {
    for (const [name, act] of actions) gui.onclick(this.node.childByName(name), act, true);
  }
}

export const demoScene = (
  <node name="demo">
    <DemoScene />
    <Sprite frame="scene:sky-night" />
    {actions.map(([name], index) => (
      <node name={name} x={(index % 3) * 220 - 220} y={-300 - Math.floor(index / 3) * 90} width={200} height={68}>
        <Sprite frame="ui:button-gold" />
        <node width={170} height={44}>
          <Label text={name} size={26} color="#2c2111" />
        </node>
      </node>
    ))}
  </node>
);

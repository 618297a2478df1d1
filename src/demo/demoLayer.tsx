import { registerKind, loaderOf, type KindLoader } from '@/engine/assets/kinds';
import '@/engine/assets/prefabs';
import { Sprite } from '@/engine/draw/sprite';
import { BlockInput } from '@/engine/input/blockInput';
import { ref, type PrefabElement } from '@/engine/prefab/element';
import { Label } from '@/engine/text/label';
import { UIBase } from '@/core/ui/base/uiBase';
import { UIType } from '@/core/ui/base/uiType';
import { gui } from '@/core/ui/gui';
import type { Node } from '@/engine/node';

export const kinds = ['FULLSCREEN', 'NORMAL', 'NORMAL_BLOCK', 'INDEPEND', 'DIALOG', 'BLOCK', 'INDEPEND_DARK'] as const;
type KindName = (typeof kinds)[number];

/** A layer of some kind, from which all others can be opened. */
class DemoLayer extends UIBase {
  kind: KindName = 'DIALOG';
  btnClose: Node | null = null;

  override get uiType(): UIType {
    return UIType[this.kind];
  }

  override onInit(): void {
    gui.onclick(this.btnClose, () => gui.closeLayer(this), true);
    for (const kind of kinds) gui.onclick(this.node.search(kind), () => gui.openLayer(`lyDemo${kind}`), true);
  }
}

const button = (name: string, x: number, y: number) => (
  <node name={name} x={x} y={y} width={190} height={52}>
    <Sprite frame="ui:button-jade-small" />
    <node width={170} height={32}>
      <Label text={name} size={22} color="#e9e2cd" />
    </node>
  </node>
);

const panelOf = (kind: KindName, place: number): PrefabElement => (
  <node name="panel" width={640} height={430} y={360 - place * 120} x={(place % 3) * 20 - 20}>
    <Sprite frame="ui:dialog" />
    <BlockInput />
    <node top={28}>
      <Label text={kind} size={40} font="title" color="#e3c98c" />
    </node>
    <node name="btnClose" top={16} right={16} width={56} height={56}>
      <Sprite frame="ui:sign-close" />
    </node>
    {kinds.map((name, index) => button(name, (index % 3) * 200 - 200, 60 - Math.floor(index / 3) * 72))}
  </node>
);

const layerOf = (kind: KindName, place: number): PrefabElement =>
  kind === 'FULLSCREEN' ? (
    <node top={0} bottom={0} left={0} right={0}>
      <DemoLayer kind={kind} btnClose={ref('btnClose')} />
      <Sprite frame="scene:sky-deep" />
      {panelOf(kind, place)}
    </node>
  ) : (
    <node>
      <DemoLayer kind={kind} btnClose={ref('btnClose')} />
      {panelOf(kind, place)}
    </node>
  );

const layers = new Map(kinds.map((kind, place) => [`prefab/layer/lyDemo${kind}`, layerOf(kind, place)]));

// These layers have no files of their own, so that a built game doesn't hold them.
const files = loaderOf('prefab') as KindLoader<PrefabElement>;
registerKind('prefab', {
  ...files,
  load: async (entry, progress) => {
    const layer = layers.get(entry.file);
    return layer ? { ...layer } : files.load(entry, progress);
  },
});

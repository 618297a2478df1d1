import { EAudio, gaudio } from '@/game';
import { copyNode, fill, type Node, part, stopTweens, tween, UIBase } from '@/ui';
import { Glow, ref, Sprite } from '@/ui/kit';
import type { Point } from '@/engine/math';
import { getPosById, type HuntCells } from '../huntMap';
import { EHuntBox } from '../huntTypes';
import { getAbsPosByPos, lightAt } from './huntPlaces';

/** An open box stays for a moment before it fades. */
const STAY = 1;
const DIM = 0.45;
/** Units above the cell's middle. */
const FOOT = 26;

const greyOf = (light: number) => {
  const level = Math.round(255 * (DIM + (1 - DIM) * light)).toString(16);
  return `#${level}${level}${level}`;
};

/** The boxes of the maze. A closed one throws a beam through its keyhole, which is seen from afar. */
export class BoxPanel extends UIBase {
  boxP!: Node;

  private readonly shown = new Map<number, { node: Node; isOpen: boolean }>();

  clear(): void {
    for (const { node } of this.shown.values()) node.destroy();
    this.shown.clear();
  }

  /** Returns the boxes that have appeared since the last time, unless all are drawn at once. */
  draw(mapData: HuntCells, opened: readonly number[], instant: boolean): number[] {
    const appeared: number[] = [];
    for (const [id, { type }] of mapData) {
      if (type <= 0) continue;
      const isOpen = opened.includes(id);
      const shown = this.shown.get(id);
      if (shown?.isOpen === isOpen) continue;
      if (shown) {
        shown.isOpen = isOpen;
        this.open(shown.node, type);
        continue;
      }
      const node = this.place(id, type);
      node.active = !isOpen;
      this.shown.set(id, { node, isOpen });
      if (!instant) {
        appeared.push(id);
        this.rise(node);
      }
    }
    return appeared;
  }

  shine(lamp: Point, opened: readonly Point[]): void {
    for (const [id, { node, isOpen }] of this.shown)
      if (!isOpen) fill(node, { box: { color: greyOf(lightAt(getPosById(id), lamp, opened)) } });
  }

  private place(id: number, type: EHuntBox): Node {
    const { x, y } = getPosById(id);
    const node = copyNode(this.boxP);
    node.name = `box${id}`;
    node.active = true;
    node.position = getAbsPosByPos(x, y);
    // Near boxes are drawn over far ones.
    node.priority = -x - y;
    this.node.addChild(node);
    fill(node, { box: { frame: `hunt:box_${type}` }, burst: false });
    part(node, 'box').scale = type === EHuntBox.GREAT ? 1.35 : 1;
    return node;
  }

  private rise(node: Node): void {
    const box = part(node, 'box');
    const { y } = box;
    box.y = y - 60;
    node.opacity = 0;
    tween(node).to(0.6, { opacity: 255 }).start();
    tween(box).to(0.6, { y }, { easing: 'backOut' }).start();
  }

  /** The lid flies up, light pours out, and the box fades. */
  private open(node: Node, type: EHuntBox): void {
    const [box, beam, burst] = [part(node, 'box'), part(node, 'beam'), part(node, 'burst')];
    fill(node, { box: { frame: `hunt:box_${type}_open`, color: '#ffffff' }, burst: true });
    gaudio.effect(1, type === EHuntBox.GREAT ? EAudio.TU_PO : EAudio.BUY);
    const { scaleX: scale } = box;
    box.scale = scale * 1.3;
    tween(box).to(0.35, { scaleX: scale, scaleY: scale }, { easing: 'backOut' }).start();
    burst.scale = 0.2;
    burst.opacity = 255;
    tween(burst).to(0.45, { scaleX: 1.5, scaleY: 1.5 }, { easing: 'cubicOut' }).to(0.4, { opacity: 0 }).start();
    stopTweens(beam);
    beam.scaleX = 3;
    beam.opacity = 255;
    tween(beam).to(0.8, { scaleX: 0.2, opacity: 0 }).start();
    tween(node).delay(STAY).to(0.4, { opacity: 0 }).set({ active: false }).start();
  }
}

export const Boxes = () => (
  <node name="boxTilePanel">
    <BoxPanel boxP={ref('./boxP')} />
    <node name="boxP" width={92} height={92} active={false}>
      <node name="beam" anchorY={0} y={FOOT} width={110} height={230}>
        <Sprite frame="hunt:beam" blend="add" alpha={150} />
      </node>
      <node name="box" y={FOOT} width={92} height={92}>
        <Sprite />
      </node>
      <node name="burst" y={FOOT}>
        <Glow width={300} />
        <node name="rays" width={260} height={260}>
          <Sprite frame="ui:rays" color="#fff0a8" blend="add" />
        </node>
      </node>
    </node>
  </node>
);

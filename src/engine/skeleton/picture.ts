import { Container, Matrix, Sprite } from 'pixi.js';
import type { SpriteFrame } from '../assets/spriteFrame';
import { Cloth } from './cloth';
import type { SlotFile } from './format';
import type { Pose } from './pose';
import { SLOT, type SkeletonData } from './skeletonData';

interface Part {
  view: Sprite | Cloth;
  /** The slot's index, and the offset of its bone's matrix in the pose. */
  slot: number;
  map: number;
  /** The image's transform relative to its bone. */
  a: number;
  b: number;
  c: number;
  d: number;
  x: number;
  y: number;
}

const matrix = new Matrix();

/** The display object of one skeleton: a flat list of sprites that are moved each frame. */
export class SkeletonPicture extends Container {
  private readonly parts: Part[] = [];
  private readonly dyed: (Sprite | Cloth)[] = [];
  private colour = '';

  constructor(data: SkeletonData) {
    super();
    data.slots.forEach((slot, index) => {
      const frame = slot.frame ? data.frame(slot.frame) : null;
      if (frame) this.parts.push(this.part(slot, frame, index, data.slotBones[index]! * 6));
    });
  }

  private part(slot: SlotFile, frame: SpriteFrame, index: number, map: number): Part {
    const { x = 0, y = 0, angle = 0, anchorX = 0.5, anchorY = 0.5 } = slot;
    const { size } = frame;
    const scaleX = (slot.scaleX ?? 1) * (slot.width === undefined ? 1 : slot.width / size.width);
    const scaleY = (slot.scaleY ?? 1) * (slot.height === undefined ? 1 : slot.height / size.height);
    const view = slot.cloth
      ? new Cloth(frame, slot.cloth, anchorX, anchorY)
      : new Sprite({ texture: frame.texture, anchor: { x: anchorX, y: 1 - anchorY } });
    if (slot.color) view.tint = slot.color;
    if (slot.blend) view.blendMode = slot.blend;
    if (slot.dyed) this.dyed.push(view);
    this.addChild(view);
    const turn = (angle * Math.PI) / 180;
    const cos = Math.cos(turn);
    const sin = Math.sin(turn);
    return { view, slot: index, map, a: cos * scaleX, b: sin * scaleX, c: -sin * scaleY, d: cos * scaleY, x, y };
  }

  dye(colour: string | undefined): void {
    if (!colour || colour === this.colour) return;
    this.colour = colour;
    for (const view of this.dyed) view.tint = colour;
  }

  /** `clock` keeps running across animations. */
  draw({ maps, slots }: Pose, clock: number): void {
    for (const part of this.parts) {
      const { view, map } = part;
      const at = part.slot * SLOT.size;
      const alpha = slots[at + SLOT.alpha]!;
      if (alpha < 0.004) {
        // Hiding it would rebuild the instruction list, and parts appear and vanish all the time.
        view.scale.set(0);
        continue;
      }
      view.alpha = alpha > 1 ? 1 : alpha;
      const a = maps[map]!;
      const b = maps[map + 1]!;
      const c = maps[map + 2]!;
      const d = maps[map + 3]!;
      // Pixi's y axis points down and the skeleton's up, so the mixed terms change sign.
      matrix.a = a * part.a + c * part.b;
      matrix.b = -(b * part.a + d * part.b);
      matrix.c = -(a * part.c + c * part.d);
      matrix.d = b * part.c + d * part.d;
      matrix.tx = a * part.x + c * part.y + maps[map + 4]!;
      matrix.ty = -(b * part.x + d * part.y + maps[map + 5]!);
      view.setFromMatrix(matrix);
      if (view instanceof Cloth)
        view.shape(slots[at + SLOT.bend]!, slots[at + SLOT.flutter]!, slots[at + SLOT.swell]!, clock);
    }
  }
}

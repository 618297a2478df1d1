/*
 * Holds a skeleton's animated numbers and turns them into the matrices that drawing and sockets
 * read. For a frame, `apply` puts the animation's tracks on top of the rest values, `lean` may
 * blend in the previous pose, and `resolve` then fills `maps`. The other methods change only
 * `bones` and `slots`, so `maps` is out of date until `resolve` runs.
 */
import { BONE, type Animation, type SkeletonData, type Track } from './skeletonData';

const RADIANS = Math.PI / 180;

/** The current pose of one skeleton. The arrays are allocated once and overwritten each frame. */
export class Pose {
  readonly bones: Float32Array;
  readonly slots: Float32Array;
  /** Each bone's matrix into the space of the skeleton's node, as six numbers (a, b, c, d, tx, ty). */
  readonly maps: Float32Array;

  constructor(private readonly data: SkeletonData) {
    // Copied, because several poses can share the data's rest arrays.
    this.bones = data.restBones.slice();
    this.slots = data.restSlots.slice();
    this.maps = new Float32Array(data.parents.length * 6);
  }

  rest(): void {
    this.bones.set(this.data.restBones);
    this.slots.set(this.data.restSlots);
  }

  /**
   * Both poses must come from the same data, so that their arrays match in length and layout.
   */
  take(other: Pose): void {
    this.bones.set(other.bones);
    this.slots.set(other.slots);
  }

  apply(animation: Animation, time: number, clock: number): void {
    // Tracks hold changes relative to rest, which would pile up from frame to frame without this
    // reset.
    this.rest();
    write(this.bones, animation.bones, time, clock);
    write(this.slots, animation.slots, time, clock);
  }

  /** Blends towards another pose. A `share` of 1 gives that pose exactly. */
  lean(towards: Pose, share: number): void {
    lean(this.bones, towards.bones, share);
    lean(this.slots, towards.slots, share);
  }

  /** Computes the bones' matrices from their local transforms. */
  resolve(): void {
    const { bones, maps, data } = this;
    for (let index = 0; index < data.parents.length; index++) {
      const own = index * BONE.size;
      const angle = bones[own + BONE.angle]! * RADIANS;
      const scaleX = bones[own + BONE.scaleX]!;
      const scaleY = bones[own + BONE.scaleY]!;
      const x = bones[own + BONE.x]!;
      const y = bones[own + BONE.y]!;
      const cos = Math.cos(angle);
      const sin = Math.sin(angle);
      const a = cos * scaleX;
      const b = sin * scaleX;
      const c = -sin * scaleY;
      const d = cos * scaleY;
      const at = index * 6;
      const parent = data.parents[index]! * 6;
      // A bone without a parent has index -1, which gives -6 here.
      if (parent < 0) {
        maps[at] = a;
        maps[at + 1] = b;
        maps[at + 2] = c;
        maps[at + 3] = d;
        maps[at + 4] = x;
        maps[at + 5] = y;
        continue;
      }
      // This matrix must already be from the current pass, so parents have to precede their
      // children in the list.
      const pa = maps[parent]!;
      const pb = maps[parent + 1]!;
      const pc = maps[parent + 2]!;
      const pd = maps[parent + 3]!;
      maps[at] = pa * a + pc * b;
      maps[at + 1] = pb * a + pd * b;
      maps[at + 2] = pa * c + pc * d;
      maps[at + 3] = pb * c + pd * d;
      // With a parent at x 10 turned by 90 degrees, pa is 0 and pb is 1, so a child at x 20 lands
      // at (10, 20).
      maps[at + 4] = pa * x + pc * y + maps[parent + 4]!;
      maps[at + 5] = pb * x + pd * y + maps[parent + 5]!;
    }
  }
}

function write(numbers: Float32Array, tracks: Track[], time: number, clock: number): void {
  for (const { at, multiplies, curve } of tracks) {
    const value = curve.at(time, clock);
    // Scales and alpha multiply, the rest adds: an arm resting at 90 with a track value of -90
    // ends at 0.
    numbers[at] = multiplies ? numbers[at]! * value : numbers[at]! + value;
  }
}

function lean(numbers: Float32Array, towards: Float32Array, share: number): void {
  for (let i = 0; i < numbers.length; i++) numbers[i] = numbers[i]! + (towards[i]! - numbers[i]!) * share;
}

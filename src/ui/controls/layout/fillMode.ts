import { uisize, viewsize } from '@/core/start/view';
import { Component } from '@/engine/component';
import type { Size } from '@/engine/math';

export enum FillType {
  /** Scales to fit inside the area. */
  MIN,
  /** Scales to cover the area. */
  MAX,
  WIDTH,
  HEIGHT,
}

export enum FillBy {
  SCALE,
  SIZE,
}

export enum FillSizeMode {
  /** The area in which layers are laid out. */
  UI,
  /** The whole view. */
  VIEW,
}

const factors: Record<FillType, (x: number, y: number) => number> = {
  [FillType.MIN]: Math.min,
  [FillType.MAX]: Math.max,
  [FillType.WIDTH]: (x) => x,
  [FillType.HEIGHT]: (_x, y) => y,
};

/** Scales an image to fill the screen or `fillSize` when it is first shown, keeping its aspect ratio. */
export class FillMode extends Component {
  fillType = FillType.MAX;
  fillBy = FillBy.SCALE;
  sizeMode = FillSizeMode.UI;
  /** The size to fill, in place of the screen. */
  fillSize: Size | null = null;

  override onLoad(): void {
    const { node } = this;
    const { width, height } = this.fillSize ?? (this.sizeMode === FillSizeMode.UI ? uisize() : viewsize());
    if (!node.width || !node.height) return;
    const factor = factors[this.fillType](width / node.width, height / node.height);
    if (this.fillBy === FillBy.SCALE) node.scale = factor;
    else node.setSize(node.width * factor, node.height * factor);
  }
}

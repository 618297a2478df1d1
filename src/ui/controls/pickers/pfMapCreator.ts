import { UIBase } from '@/ui/frame/base/uiBase';
import { SpriteFrame, type Picture } from '@/engine/assets/spriteFrame';
import { Sprite } from '@/engine/draw/sprite';
import type { Point, Size } from '@/engine/math';
import { Node } from '@/engine/node';

/** A tile sheet, by its path. */
export interface MapRawData {
  texture: string;
  /** The position of the top left tile in the sheet, and the tile size. */
  offSet: Point;
  cell: number;
}

/** Draws a map of square tiles cut from one texture. */
export class PfMapCreator extends UIBase {
  /** Only the first sheet is drawn. */
  maps: MapRawData[] = [];
  panel: Node | null = null;
  /** The map size in tiles, and the size of a tile on screen. */
  mapSize: Size = { width: 0, height: 0 };
  cell = 0;

  private readonly _frames = new Map<string, SpriteFrame>();

  override start(): void {
    const [map] = this.maps;
    if (!map) return;
    this.load(map.texture, 'picture', null, (_error, picture) => {
      if (picture) this._brushMap(map, picture);
    });
  }

  clearMap(): void {
    this.panel?.destroyAllChildren();
    for (const frame of this._frames.values()) frame.destroy();
    this._frames.clear();
  }

  private _brushMap(map: MapRawData, picture: Picture): void {
    this.clearMap();
    const { panel, cell, mapSize } = this;
    if (!panel) return;
    const { width: columns, height: rows } = mapSize;
    panel.setSize(columns * cell, rows * cell);
    for (let column = 0; column < columns; column++) {
      for (let row = 0; row < rows; row++) {
        const tile = new Node('PRIVATE_MAP_ITEM');
        tile.setSize(cell, cell);
        tile.setPosition((column + 0.5) * cell - panel.width / 2, panel.height / 2 - (row + 0.5) * cell);
        tile.addComponent(Sprite, { frame: this.cut(picture, map, column, row) });
        panel.addChild(tile);
      }
    }
  }

  private cut(picture: Picture, { offSet, cell }: MapRawData, column: number, row: number): SpriteFrame {
    const frame = new SpriteFrame(picture, {
      x: column * cell + offSet.x,
      y: row * cell + offSet.y,
      width: cell,
      height: cell,
    });
    this._frames.set(`${column}_${row}`, frame);
    return frame;
  }

  override onRemove(): void {
    this.clearMap();
  }
}

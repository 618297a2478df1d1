/** The files that the content build writes and the asset loader reads. */

export type AssetKind = 'atlas' | 'picture' | 'skeleton' | 'audio' | 'video' | 'json' | 'text';

/** "index.json" beside the built assets: what there is, by bundle and path. The bundle "main" is always open. */
export interface AssetIndex {
  bundles: Record<string, Record<string, AssetEntry[]>>;
}

/** One asset; a path such as "sprite/item" may stand for several, told apart by their kind. */
export interface AssetEntry {
  kind: AssetKind;
  uuid: string;
  /** Relative to the index, with a digest of the content in its name. */
  file: string;
  /** Of a single picture: its pixels for one unit of the design size; 1 when absent. */
  scale?: number;
  /** Of music that repeats: the seconds of one round. The file holds a little more on both sides. */
  round?: number;
}

/** An atlas: named frames on one picture, or on several when it has grown past the greatest texture size. */
export interface AtlasFile {
  /** Relative to the index, as the atlas's own file is. */
  images: string[];
  /** Picture pixels for one unit of the design size. */
  scale: number;
  frames: Record<string, AtlasFrame>;
}

/** All numbers are picture pixels, counted from the picture's upper left corner. */
export interface AtlasFrame {
  /** Which of the pictures it lies on; 0 when absent. */
  image?: number;
  rect: [x: number, y: number, width: number, height: number];
  /** Where the transparent rim was cut off: the full size, and where the rectangle lies in it. */
  trim?: { size: [width: number, height: number]; offset: [left: number, top: number] };
  /** The nine-slice border. */
  border?: [top: number, right: number, bottom: number, left: number];
}

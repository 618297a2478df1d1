/** The files that the content build writes and the asset loader reads. */

export type AssetKind = 'atlas' | 'picture' | 'skeleton' | 'audio' | 'video' | 'json' | 'text';

/** The contents of "index.json", which lists the built assets by bundle and path. The bundle "main" is always open. */
export interface AssetIndex {
  bundles: Record<string, Record<string, AssetEntry[]>>;
}

/** One asset; a path such as "sprite/item" may stand for several, told apart by their kind. */
export interface AssetEntry {
  kind: AssetKind;
  uuid: string;
  /** Relative to the index, with a digest of the content in its name. */
  file: string;
  /** Pixels per design unit of a single image; defaults to 1. */
  scale?: number;
  /** The length of a compressed sound. Its file has a little padding on both sides. */
  seconds?: number;
}

/** Named frames on one image, or on several if they exceed the maximum texture size. */
export interface AtlasFile {
  /** Relative to the index, as the atlas's own file is. */
  images: string[];
  /** Image pixels per design unit. */
  scale: number;
  frames: Record<string, AtlasFrame>;
}

/** All numbers are pixels from the image's top left corner. */
export interface AtlasFrame {
  /** Index of the image that holds it; defaults to 0. */
  image?: number;
  rect: [x: number, y: number, width: number, height: number];
  /** For a frame whose transparent margin was trimmed: its original size and the rectangle's offset in it. */
  trim?: { size: [width: number, height: number]; offset: [left: number, top: number] };
  /** The nine-slice border. */
  border?: [top: number, right: number, bottom: number, left: number];
}

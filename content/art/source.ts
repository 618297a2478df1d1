/** The types of a `*.art.ts` file's export: sources for the art build, or a function that returns them. */

/** The inputs from which pictures can be generated. */
export interface World {
  /** The built configuration tables. */
  tables: Record<string, Record<string, Record<string, unknown>>>;
  /** Names X that client code uses as a frame "icon-X". */
  mentions: string[];
  warn: (problem: string) => void;
}

export type Source = AtlasSource | PictureSource | SoundSource | DataSource | AliasSource;

/** A drawing in design units: the elements inside an SVG picture of that size. */
export interface Drawing {
  width: number;
  height: number;
  svg: string;
  /** The inputs from which pictures can be generated. */
  border?: number | [top: number, right: number, bottom: number, left: number];
  /** The empty room around it in an atlas. A picture that is also drawn very small otherwise shows its neighbours' edges. */
  room?: number;
}

export interface AtlasSource {
  kind: 'atlas';
  path: string;
  /** Pixels for one unit. */
  scale: number;
  frames: Record<string, Drawing>;
}

export interface PictureSource {
  kind: 'picture';
  path: string;
  scale: number;
  drawing: Drawing;
}

/** A sound: one channel, values from -1 to 1. Made only when something under `content/art` that sounds use has changed. */
export interface SoundSource {
  kind: 'audio';
  path: string;
  rate: number;
  synthesise: () => Float32Array;
  /** Whether the sound is a seamless loop. */
  loops: boolean;
}

export interface DataSource {
  kind: 'skeleton' | 'json';
  path: string;
  value: unknown;
}

/** An alias for a built asset. The client loads the asset only once. */
export interface AliasSource {
  kind: 'alias';
  path: string;
  of: string;
}

export const alias = (path: string, of: string): AliasSource => ({ kind: 'alias', path, of });

/** Frames for the atlas "sprite/atlas/NAME". Several files may add to one atlas; a frame name may come once. */
export function atlas(name: string, frames: Record<string, Drawing>, scale = 1.5): AtlasSource {
  return { kind: 'atlas', path: `sprite/atlas/${name}`, scale, frames };
}

/** A single picture. Soft backdrops need fewer pixels than lines do. */
export function picture(path: string, drawing: Drawing, scale = 1): PictureSource {
  return { kind: 'picture', path, scale, drawing };
}

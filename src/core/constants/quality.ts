export enum EQualityType {
  WHITE = 1,
  GREEN = 2,
  BLUE = 3,
  PURPLE = 4,
  ORANGE = 5,
  RED = 6,
  COLOR = 7,
}

/** The same grades as items and cards name them. */
export enum QUALITY {
  WHITE = 1,
  GREEN = 2,
  BLUE = 3,
  PURPLE = 4,
  GOLD = 5,
  RED = 6,
}

/** Text colours for dark grounds. */
export const EDarkColor = {
  Grey: '#c6c6c6',
  Grey2: '#939393',
  Green: '#63e172',
  Blue: '#6fafff',
  Purple: '#d37fff',
  Yellow: '#f4bc51',
  Red: '#ff7358',
  Colourful: '#c2cbff',
} as const;
export type EDarkColor = (typeof EDarkColor)[keyof typeof EDarkColor];

/** Text colours for light grounds. */
export const ELightColor = {
  Grey: '#554131',
  Grey2: '#644e3d',
  Grey3: '#867263',
  Green: '#0f7b34',
  Blue: '#3c61b6',
  Purple: '#813ea4',
  Yellow: '#c16d12',
  Red: '#cd4f4f',
  Colourful: '#4b75ff',
} as const;
export type ELightColor = (typeof ELightColor)[keyof typeof ELightColor];

/** Colour by quality on dark grounds; 0 stands for no quality. */
export const qualityColorHex = [
  '#c6c6c6',
  '#c6c6c6',
  '#63e172',
  '#6fafff',
  '#d37fff',
  '#f4bc51',
  '#ff7358',
  '#c2cbff',
] as const;

/** Colour by quality on light grounds. */
export const qualityLightColorHex = [
  '#c6c6c6',
  '#c6c6c6',
  '#0f7b34',
  '#3c61b6',
  '#813ea4',
  '#c16d12',
  '#cd4f4f',
  '#4b75ff',
] as const;

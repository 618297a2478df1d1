export enum EQualityType {
  WHITE = 1,
  GREEN = 2,
  BLUE = 3,
  PURPLE = 4,
  ORANGE = 5,
  RED = 6,
  COLOR = 7,
}

/** The quality grades under the names that items and cards use. */
export enum QUALITY {
  WHITE = 1,
  GREEN = 2,
  BLUE = 3,
  PURPLE = 4,
  GOLD = 5,
  RED = 6,
}

/** Text colours for dark backgrounds. */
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

/** Text colours for light backgrounds. */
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

/** Text colour by quality on dark backgrounds. Index 0 means no quality. */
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

/** Text colour by quality on light backgrounds. */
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

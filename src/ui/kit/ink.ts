import { cinnabar, gold, jade, paper } from '#content/art/draw/palette';
import { EDarkColor, ELightColor } from '@/core/constants/quality';

/** Text colours. Names of things with a quality use `qualityColorHex`, on paper `qualityLightColorHex`. */
export const ink = {
  /** Text on dark backgrounds. */
  text: paper.main,
  faint: paper.dim,
  gold: gold.main,
  good: EDarkColor.Green,
  bad: EDarkColor.Red,
  /** Text on paper, as in dialogs. */
  dark: ELightColor.Grey2,
  darkFaint: ELightColor.Grey3,
  darkTitle: '#6b4a1c',
  darkGood: ELightColor.Green,
  darkBad: ELightColor.Red,
  /** Text on each style of button. */
  onGold: gold.text,
  onJade: '#eef3e6',
  onPlain: jade.light,
  onRed: '#ffeee4',
  /** The outline of text that lies over pictures. */
  rim: '#0a100e',
  alarm: cinnabar.light,
  stamp: '#e8806c',
} as const;

/** Sizes of text in units. Nothing is smaller than `note`. */
export const size = { note: 20, small: 22, body: 26, large: 30, heading: 34, name: 40, title: 56 } as const;

/** For text that lies over pictures: `<Text {...outlined} … />`. */
export const outlined = { outline: 2, outlineColor: ink.rim } as const;

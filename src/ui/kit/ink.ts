import { cinnabar, gold, jade, paper } from '#content/art/draw/palette';
import { EDarkColor, ELightColor } from '@/core/constants/quality';

/** Colours of text. What has a quality takes `qualityColorHex`, on paper `qualityLightColorHex`. */
export const ink = {
  /** On the night: what is read, what explains, what stands out. */
  text: paper.main,
  faint: paper.dim,
  gold: gold.main,
  good: EDarkColor.Green,
  bad: EDarkColor.Red,
  /** On paper, that is in dialogs. */
  dark: ELightColor.Grey2,
  darkFaint: ELightColor.Grey3,
  darkTitle: '#6b4a1c',
  darkGood: ELightColor.Green,
  darkBad: ELightColor.Red,
  /** On buttons of that metal. */
  onGold: gold.text,
  onJade: '#eef3e6',
  onPlain: jade.light,
  onRed: '#ffeee4',
  /** Of the rim around text that lies on pictures. */
  rim: '#0a100e',
  alarm: cinnabar.light,
  stamp: '#e8806c',
} as const;

/** Sizes of text in units. Nothing is smaller than `note`. */
export const size = { note: 20, small: 22, body: 26, large: 30, heading: 34, name: 40, title: 56 } as const;

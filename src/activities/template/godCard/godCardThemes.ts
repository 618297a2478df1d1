/** The looks of the event, by the element of the turn's god. */
export enum EShenKaThemeType {
  WIND = 1,
  FIRE = 2,
  WATER = 3,
  EARTH = 4,
}

interface GodCardTheme {
  /** Lights and outlines. */
  light: string;
  shade: string;
  /** The skeletons around the current chapter and around a gift, below "spine/activityShenKa/"; some have none. */
  chapter?: string;
  gift?: string;
}

const themes: Record<EShenKaThemeType, GodCardTheme> = {
  [EShenKaThemeType.WIND]: { light: '#a8f0c8', shade: '#455f41' },
  [EShenKaThemeType.FIRE]: { light: '#ffb45a', shade: '#832d32', chapter: 'shenka4huo', gift: 'shenka6huo' },
  [EShenKaThemeType.WATER]: {
    light: '#9fd4ff',
    shade: '#112f65',
    chapter: 'sktzzhangjiezhandou_shui',
    gift: 'sktzmeirizengli_shui',
  },
  [EShenKaThemeType.EARTH]: { light: '#ffe0a0', shade: '#634922' },
};

export const themeOf = (number: number | undefined): GodCardTheme =>
  themes[(number || EShenKaThemeType.WIND) as EShenKaThemeType] ?? themes[EShenKaThemeType.WIND];

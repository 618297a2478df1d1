import { HeadLayers } from '@/core/constants/layers';

/** The animation between two tabs. */
export interface Transition {
  name: 'zhuanchang01' | 'zhuanchang02';
  speed: number;
}

export const slow: Transition = { name: 'zhuanchang01', speed: 1 };
export const fast: Transition = { name: 'zhuanchang02', speed: 1.5 };

/** For each main tab in order: its icon, the index of its sound, and whether clouds pass when it opens. */
export const mainTabs = [
  { icon: 'ui:icon-pagoda', clip: 0, hasTransition: true },
  { icon: 'ui:icon-crossed-swords', clip: 1, hasTransition: true },
  { icon: 'ui:icon-mountains', clip: 3, hasTransition: true },
  { icon: 'ui:icon-dragon-head', clip: 3, hasTransition: false },
  { icon: 'ui:icon-meditation', clip: 4, hasTransition: false },
].map((tab, index) => ({ ...tab, layer: HeadLayers[index]! }));

/** The only tab layer that is kept while other tabs show, so that the map keeps its state. */
export const WORLD = 'lyWJMain';
export const HOME = 'lyDFMain';
/** A button in the tab bar that opens a layer instead of a tab. */
export const TASKS = 'lyRWMain';

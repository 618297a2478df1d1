/**
 * The barrel for prefabs. Files inside `src/ui/` import the individual modules instead, which keeps this file out of
 * import cycles.
 */
export * from './buttons/button';
export * from './buttons/checkButton';
export * from './buttons/claimButton';
export * from './buttons/tab';
export * from './buttons/tabRow';
export * from './cells/cardCell';
export * from './cells/head';
export * from './cells/itemCell';
export * from './frames/list';
export * from './frames/panel';
export * from './frames/resultRibbon';
export * from './frames/pfEmpty';
export * from './frames/titleBar';
export * from './ink';
export * from './marks/amount';
export * from './marks/bar';
export * from './marks/marks';
export * from './marks/milestoneBar';
export * from './marks/scrollArrows';
export * from './place';
export * from './rows/activityHeader';
export * from './rows/attrRow';
export * from './rows/countdown';
export * from './scenery/backdrop';
export * from './scenery/emblem';
export * from './scenery/motion';
export * from './text/field';
export * from './text/text';
export * from './text/tidLabel';

export { FrameAnimation } from '@/engine/draw/frameAnimation';
export { Mask } from '@/engine/draw/mask';
export { Sprite } from '@/engine/draw/sprite';
export { BlockInput } from '@/engine/input/blockInput';
export { ref, type PrefabChildren, type PrefabElement } from '@/engine/prefab/element';
export { Skeleton } from '@/engine/skeleton/skeleton';
export { Label } from '@/engine/text/label';
export { RichText } from '@/engine/text/richText';
export { EditBox } from '@/engine/widgets/editBox';
export { Layout } from '@/engine/widgets/layout';
export { ProgressBar } from '@/engine/widgets/progressBar';
export { ScrollFade } from '@/engine/widgets/scrollFade';
export { ScrollView } from '@/engine/widgets/scrollView';
export { Slider } from '@/engine/widgets/slider';
export { Toggle } from '@/engine/widgets/toggle';

export { ETapButton } from '../controls/buttons/eTapButton';
export { ETapButtonGroup } from '../controls/buttons/eTapButtonGroup';
export { PfBtn } from '../controls/buttons/pfBtn';
export { PfExpButton } from '../controls/buttons/pfExpButton';
export { Chest, RoundChest } from '../controls/chests/chests';
export { CompCountDown } from '../controls/labels/compCountDown';
export { PfCe } from '../controls/labels/pfCe';
export { ETileListView } from '../controls/list/eTileListView';
export { CountSlider, CountSliderView } from '../controls/pickers/countSlider';
export { NumberSlider } from '../controls/pickers/numberSlider';
export { PageDots } from '../controls/pickers/pageDots';
export { TapScreen } from '../controls/tabs/tapScreen';
export { ETilePanel } from '../controls/tile/eTilePanel';
export { CloseButton } from '../frame/press/closeButton';

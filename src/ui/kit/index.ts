/**
 * Everything that a prefab is written with. Files inside `src/ui/` import the single modules instead, which keeps this
 * file out of import cycles.
 */
export * from './amount';
export * from './backdrop';
export * from './bar';
export * from './button';
export * from './cardCell';
export * from './dialogFrame';
export * from './head';
export * from './ink';
export * from './itemCell';
export * from './list';
export * from './marks';
export * from './panel';
export * from './pfEmpty';
export * from './place';
export * from './tab';
export * from './tabRow';
export * from './text';
export * from './tidLabel';
export * from './titleBar';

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
export { ScrollView } from '@/engine/widgets/scrollView';
export { Slider } from '@/engine/widgets/slider';
export { Toggle } from '@/engine/widgets/toggle';

export { ETapButton } from '../controls/buttons/eTapButton';
export { ETapButtonGroup } from '../controls/buttons/eTapButtonGroup';
export { PfBtn } from '../controls/buttons/pfBtn';
export { Chest, RoundChest } from '../controls/chests/chests';
export { CompCountDown } from '../controls/labels/compCountDown';
export { PfCe } from '../controls/labels/pfCe';
export { ETileListView } from '../controls/list/eTileListView';
export { NumberSlider } from '../controls/pickers/numberSlider';
export { PageDots } from '../controls/pickers/pageDots';
export { PfSlider } from '../controls/pickers/pfSlider';
export { TapScreen } from '../controls/tabs/tapScreen';
export { ETilePanel } from '../controls/tile/eTilePanel';
export { CloseButton } from '../frame/press/closeButton';

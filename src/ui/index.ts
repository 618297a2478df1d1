/**
 * The barrel for the behaviour files of screens and widgets. Tables, texts and `gui` come from `@/game`. Files inside
 * `src/ui/` import the individual modules instead, which keeps this file out of import cycles.
 */
export { Component, isAlive } from '@/engine/component';
export { Sprite } from '@/engine/draw/sprite';
export { Node } from '@/engine/node';
export { copyNode } from '@/engine/prefab/copy';
export { instantiate } from '@/engine/prefab/instantiate';
export { Skeleton } from '@/engine/skeleton/skeleton';
export { Label } from '@/engine/text/label';
export { RichText } from '@/engine/text/richText';
export { stopTweens, tween } from '@/engine/tween';
export { EditBox } from '@/engine/widgets/editBox';
export { Layout } from '@/engine/widgets/layout';
export { ProgressBar } from '@/engine/widgets/progressBar';
export { ScrollView } from '@/engine/widgets/scrollView';
export { Toggle } from '@/engine/widgets/toggle';

export type { Layers } from './frame/base/layers';
export { UIBase } from './frame/base/uiBase';
export { UIType } from './frame/base/uiType';
export { createDialog } from './frame/dialogs/frames';
export { grayNodeState } from './frame/helpers/grey';
export { fill, part, showRows } from './frame/helpers/parts';
export { setNodeRedPoint } from './frame/helpers/redPoint';
export { renewWith } from './frame/helpers/renewWith';
export { productStars } from './frame/helpers/stars';

export { ETapButtonGroup } from './controls/buttons/eTapButtonGroup';
export { PfBtn } from './controls/buttons/pfBtn';
export { CompCountDown } from './controls/labels/compCountDown';
export { PfCe } from './controls/labels/pfCe';
export { ETileListView } from './controls/list/eTileListView';
export { CountSliderView } from './controls/pickers/countSlider';
export { PfSlider } from './controls/pickers/pfSlider';
export { createDialogTap } from './controls/tabs/pfDialogTap';
export { createScrollTapGroupLayer } from './controls/tabs/pfScrollTapGroupLayer';
export { createTapGroupLayer } from './controls/tabs/pfTapGroupLayer';
export { TapLayer } from './controls/tabs/tapLayer';
export { TapPage } from './controls/tabs/tapLayerInfo';
export { ETilePanel } from './controls/tile/eTilePanel';
export { TileNode } from './controls/tile/tileNode';
export { ETw } from './controls/tween/eTw';

export { ClaimButtonView } from './kit/buttons/claimButton';
export { ink } from './kit/ink';
export { hasMedal, medalOf } from './kit/marks/medal';
export { ActivityHeaderView } from './kit/rows/activityHeader';
export { AttrListView, AttrRowView } from './kit/rows/attrRow';
export { CountdownView } from './kit/rows/countdown';

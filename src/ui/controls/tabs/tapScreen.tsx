import { ref } from '@/engine/prefab/element';
import { Backdrop } from '@/ui/kit/scenery/backdrop';
import { full } from '@/ui/kit/place';
import { TITLE_BAR } from '@/ui/kit/frames/titleBar';
import { TAP_BAR } from './frame';
import { TapLayer } from './tapLayer';
import type { TapLayerInfo } from './tapLayerInfo';

interface TapScreenProps {
  name: string;
  pages: TapLayerInfo[];
  /** A `TapLayer` subclass, for a layer that does more than show its pages. */
  layer?: new () => TapLayer;
  scene?: Parameters<typeof Backdrop>[0]['scene'];
  scroll?: boolean;
  btnType?: 1 | 2;
  title?: boolean;
  /** A layer with a single page needs no row; its page then reaches down to the screen's end. */
  hasRow?: boolean;
}

/**
 * A whole layer made of tabs:
 *
 *     export default <TapScreen name="lyMakeMain" pages={[{ layerName: 'pfMakeLianDan', btnSpf: ['ui:icon-cauldron'] }, …]} />;
 */
export const TapScreen = ({
  name,
  pages,
  layer: Layer = TapLayer,
  scene,
  title = true,
  hasRow = true,
  ...rest
}: TapScreenProps) => (
  <node name={name} {...full}>
    <Layer content={ref('content')} tapInfos={pages} title={title} hasRow={hasRow} {...rest} />
    <Backdrop scene={scene} />
    <node name="content" top={title ? TITLE_BAR : 0} bottom={hasRow ? TAP_BAR : 0} left={0} right={0} safe />
  </node>
);

import { Sprite } from '@/engine/draw/sprite';
import { Layout } from '@/engine/widgets/layout';
import type { Place } from '@/ui/kit/place';
import { PfPageBreak } from './pfPageBreak';

/** A dot for each page. Within the node of an `EPageListView` they follow the list; elsewhere `setData(page, count)` moves them. */
export const PageDots = (place: Place) => (
  <node name="pfPageBreak" height={20} {...place}>
    <PfPageBreak />
    <Layout spacingX={10} />
    <node width={20} height={20}>
      <Sprite frame="ui:dot-on" />
    </node>
  </node>
);

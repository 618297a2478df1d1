/*
 * Lays out a small card cell. The fallback icon comes before the figure and the level text comes
 * last, and the component gets a reference to each of the three.
 */
import { ink, Label, ref, size, Sprite, Text } from '@/ui/kit';
import { Figure, FigureView } from '../kit';
import { PfCardItemSpine } from './pfCardItemSpine';

export default (
  <node name="pfCardItemSpine" width={180} height={240}>
    <PfCardItemSpine cardSpine={ref('figure', FigureView)} withoutSpf={ref('withoutSpf')} lv={ref('lv', Label)} />
    <node name="withoutSpf" width={120} height={120} opacity={110}>
      <Sprite frame="ui:icon-uncertainty" />
    </node>
    <Figure y={-90} scale={0.3} />
    <Text name="lv" y={-106} size={size.small} outline={2} outlineColor={ink.rim} />
  </node>
);

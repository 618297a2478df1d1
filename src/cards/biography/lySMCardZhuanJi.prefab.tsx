/*
 * Declares a layer with two tabs whose pages appear in a full-size content node.
 */
import { full, ref } from '@/ui/kit';
import { LySMCardZhuanJi } from './lySMCardZhuanJi';

/**
 * The order matters, because the layer sets its red dot on tab 1.
 */
const pages = [
  { layerName: 'pfSMCardZhuanJi', tid: 'CARD_PORTRAIT', btnSpf: ['ui:icon-dragon-head'] },
  { layerName: 'pfSMCardStory', tid: 'CARD_BIOGRAPHY', btnSpf: ['ui:icon-scroll-unfurled'] },
];

export default (
  <node name="lySMCardZhuanJi" {...full}>
    <LySMCardZhuanJi content={ref('content')} tapInfos={pages} title={false} scroll btnType={2} />
    <node name="content" {...full} />
  </node>
);

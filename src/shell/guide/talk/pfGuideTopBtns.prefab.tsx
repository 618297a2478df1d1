import { full, ink, type Place, ref, size, Sprite, Text } from '@/ui/kit';
import { PfGuideTopBtns } from './pfGuideTopBtns';

/** A toggle that lights up while it is on. */
const Switch = ({ tid, ...place }: Place & { tid: string }) => (
  <node width={104} height={48} {...place}>
    <Sprite frame="ui:button-plain-small" />
    <node name="select" {...full}>
      <Sprite frame="ui:button-jade-small" />
    </node>
    <Text tid={tid} size={size.body} bold color={ink.onPlain} y={2} width={84} height={40} />
  </node>
);

export default (
  <node name="pfGuideTopBtns" width={220} height={48}>
    <PfGuideTopBtns btnTxtSpeed={ref('./btnTxtSpeed')} btnTxtAuto={ref('./btnTxtAuto')} />
    <Switch name="btnTxtAuto" tid="LYGUIDE_6" x={-56} />
    <Switch name="btnTxtSpeed" tid="LYGUIDE_7" x={56} />
  </node>
);

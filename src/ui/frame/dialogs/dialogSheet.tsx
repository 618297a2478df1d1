import { Sprite } from '@/engine/draw/sprite';
import { ref } from '@/engine/prefab/element';
import { Skeleton } from '@/engine/skeleton/skeleton';
import { Label } from '@/engine/text/label';
import { TidLabel } from '@/ui/kit/text/tidLabel';
import { SignButton } from '@/ui/kit/buttons/button';
import { ink } from '@/ui/kit/ink';
import { Panel } from '@/ui/kit/frames/panel';
import { OnPaper } from '@/ui/kit/frames/pfEmpty';
import { Title } from '@/ui/kit/text/text';
import { DialogTitle } from './dialogTitle';
import { PfLayerOther } from './pfLayerOther';

/** The title's brush stroke sticks out this far on the left of the paper. */
const OVERHANG = 24;
/** The position of a dialog's frame that puts its paper in the middle of the screen. */
export const FRAME_X = -OVERHANG / 2;

/**
 * The parts that all dialog frames share: the sheet, the title on a brush stroke ("titleBar", with its gleam
 * "titleSkeN"), and the buttons "btnHelp" and "btnClose".
 */
export const DialogSheet = () => (
  <>
    <PfLayerOther titleL={ref('title', TidLabel)} btnHelp={ref('btnHelp')} />
    <OnPaper />
    <Panel ground="paper" top={0} bottom={0} left={OVERHANG} right={0} />
    <node name="titleBar" top={8} left={0} width={680} height={84}>
      <DialogTitle title={ref('title', Label)} stroke={ref('stroke')} />
      <node name="stroke" anchorX={0} height={84}>
        <Sprite frame="ui:ink-stroke" sizeMode="custom" />
      </node>
      <node name="titleSkeN" x={-209} active={false}>
        <Skeleton path="spine/ui/titleGleam" animation="animation" />
      </node>
      <Title name="title" x={-209} y={2} />
    </node>
    <SignButton name="btnHelp" sign="help" top={14} right={84} />
    <SignButton name="btnClose" sign="close" top={14} right={14} color={ink.darkTitle} />
  </>
);

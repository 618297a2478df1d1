import { Sprite } from '@/engine/draw/sprite';
import { ref } from '@/engine/prefab/element';
import { PfLayerOther } from '@/ui/frame/dialogs/pfLayerOther';
import { CloseButton } from '@/ui/frame/press/closeButton';
import { TidLabel } from '../text/tidLabel';
import { SignButton } from '../buttons/button';
import { ink, size } from '../ink';
import { full } from '../place';
import { Title } from '../text/text';

/** The bar's height, measured from the top of the safe area. */
export const TITLE_BAR = 120;

/**
 * The top of a full screen: back button, title, help and money. Title, rules and money come from the layer's
 * row in the tables, unless the title is given here. The back button closes the layer unless the screen wires it.
 */
export const TitleBar = ({ tid, text, back = 'btnClose' }: { tid?: string; text?: string; back?: string | false }) => (
  <node name="titleBar" top={0} left={0} right={0} height={TITLE_BAR} safe>
    {!tid && !text && (
      <PfLayerOther
        layerNode={ref('')}
        titleL={ref('./title', TidLabel)}
        btnHelp={ref('./btnHelp')}
        moneyBar={ref('./money')}
      />
    )}
    {/* Covers the area behind a notch. Like the bar, it lets the colour of the place through. */}
    <node top={-200} left={0} right={0} height={201}>
      <Sprite frame="ui:white" color="#14201d" alpha={150} />
    </node>
    <node name="ground" {...full}>
      <Sprite frame="ui:title-bar" alpha={150} />
    </node>
    <Title name="title" tid={tid} text={text} size={size.title} color={ink.gold} y={2} width={324} height={84} />
    {back && (
      <SignButton name={back} sign="back" left={14} width={88} height={88} y={2}>
        <CloseButton />
      </SignButton>
    )}
    <SignButton name="btnHelp" sign="help" left={104} y={2} active={false} />
    <node name="money" top={18} right={12} width={170} height={84} />
  </node>
);

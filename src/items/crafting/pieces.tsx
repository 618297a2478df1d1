/** Prefab pieces that the crafting screens share. */
import { CountSlider, full, ink, ItemCell, Label, type Place, ref, size, Sprite, Text, TextButton } from '@/ui/kit';

/** A count slider with the number beside it. */
export const CountPicker = ({ onPaper = false, ...props }: Place & { onPaper?: boolean; least?: number }) => (
  <CountSlider name="picker" width={290} x={-42} label={ref('./count', Label)} {...props}>
    <Text
      name="count"
      x={274}
      width={84}
      height={44}
      size={size.heading}
      bold
      color={onPaper ? ink.darkTitle : ink.gold}
    />
  </CountSlider>
);

/** An item cell that can be picked: show "picked" while it is. */
export const PickableItem = (place: Place) => (
  <ItemCell {...place}>
    <node name="picked" {...full} active={false}>
      <Sprite frame="ui:cell-shade" />
      <node width={52} height={52}>
        <Sprite frame="ui:mark-picked" />
      </node>
    </node>
  </ItemCell>
);

/** The two buttons at the foot of a dialog. */
export const Answers = ({ ok = 'btnOK' }: { ok?: string }) => (
  <node bottom={16} height={68}>
    <TextButton name="btnCancel" tid="CANCLE" metal="jade" x={-120} />
    <TextButton name={ok} tid="OK" x={120} />
  </node>
);

/*
 * Lays out the picker: a centred row of goods over a cancel and an OK button. The `iconSelect`
 * node inside the row belongs to the cells, and `LySelectItem` shows it on the picked one. Cancel
 * closes through its own `CloseButton`, while OK is wired by the script.
 */
import { CloseButton, ink, Note, ref, Sprite, TextButton } from '@/ui/kit';
import { GoodsRow, GoodsRowView } from '../kit';
import { LySelectItem } from './lySelectItem';

export default (
  <node name="lySelectItem">
    <LySelectItem content={ref('content')} goods={ref('goods', GoodsRowView)} />
    <node name="content" width={600} height={300}>
      <GoodsRow top={20} width={580} height={120} cell={100} gap={10} align="center">
        <node name="iconSelect" width={122} height={122}>
          <Sprite frame="ui:select-frame" />
          <node width={44} height={44} x={-38} y={38}>
            <Sprite frame="ui:mark-picked" />
          </node>
        </node>
      </GoodsRow>
      <Note tid="LYSELECTITEM_1" y={-20} color={ink.darkFaint} />
      <TextButton name="btnCancel" tid="CANCLE" metal="jade" x={-120} bottom={16}>
        <CloseButton />
      </TextButton>
      <TextButton name="btnOK" tid="OK" x={120} bottom={16} />
    </node>
  </node>
);

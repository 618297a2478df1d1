/*
 * Lays out the dialog that compares a card in its slot, on the left, with the same card after it
 * leaves, on the right. Below the two stand the power lost and a text with the cooldown. The view
 * fills the nodes by name, so a renamed node must be renamed in `LyDFGongMingUn` too. Cancelling
 * needs no handler there, as the button carries its own `CloseButton`.
 */
import { CloseButton, ink, LittleCard, Panel, ref, Rich, Sprite, Text, TextButton } from '@/ui/kit';
import { LyDFGongMingUn } from './lyDFGongMingUn';

export default (
  <node name="lyDFGongMingUn">
    <LyDFGongMingUn content={ref('content')} />
    <node name="content" width={624} height={470}>
      <Panel name="details" ground="inset" top={4} width={600} height={270}>
        <LittleCard name="littleCard1" x={-140} y={52} />
        <node y={52} width={60} height={60}>
          <Sprite frame="ui:sign-right" color="#b78f4c" />
        </node>
        <LittleCard name="littleCard2" x={140} y={52} />
        <Text name="tLvNum1" x={-140} y={-30} bold color={ink.darkGood} />
        <Text name="tLvNum2" x={140} y={-30} bold color={ink.dark} />
        <Text tid="RESONANCE_LOSS" x={10} y={-92} align="right" color={ink.dark} />
        <Text name="tZhanDouLi" x={26} y={-92} align="left" bold color={ink.darkBad} />
        <Rich name="tContent" y={-186} width={580} color={ink.dark} />
      </Panel>
      <TextButton name="btnCancel" tid="CANCLE" metal="jade" x={-130} bottom={8}>
        <CloseButton />
      </TextButton>
      <TextButton name="btnSure" tid="OK" x={130} bottom={8} />
    </node>
  </node>
);

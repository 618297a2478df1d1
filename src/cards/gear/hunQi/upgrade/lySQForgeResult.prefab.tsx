import { AttrList, ink, ItemCell, Rich, size, Sprite, Text, Title } from '@/ui/kit';
import { ResultLight, ResultSheet } from '../../../results/resultSheet';
import { LySQForgeResult } from './lySQForgeResult';

export default (
  <node name="lySQForgeResult">
    <LySQForgeResult />
    <ResultLight y={300} />
    <ResultSheet>
      <ItemCell />
      <Title name="tName" width={560} height={48} />
      <node width={560} height={44}>
        <Text name="oldCount" x={-80} size={size.name} />
        <node width={32} height={32}>
          <Sprite frame="ui:sign-next" />
        </node>
        <Text name="newCount" x={80} size={size.name} color={ink.good} />
      </node>
      <AttrList showsGain />
      <Rich name="talent" width={560} />
    </ResultSheet>
  </node>
);

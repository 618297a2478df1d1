/*
 * Lays out the presentation of a tool on the shared result sheet: its icon popping up in an
 * emblem, then its name and its skill's description, which LySMNewFaqi fills in by node name.
 */
import { Emblem, Enter, Rich, Sprite, Title } from '@/ui/kit';
import { ResultLight, ResultSheet } from '../../results/resultSheet';
import { LySMNewFaqi } from './lySMNewFaqi';

export default (
  <node name="lySMNewFaqi">
    <LySMNewFaqi />
    <ResultLight y={190} />
    <ResultSheet>
      <Emblem width={280}>
        <Enter from="pop" delay={0.1} />
        <node name="icon" width={150} height={150}>
          <Sprite />
        </node>
      </Emblem>
      <Title name="tName" width={560} height={52} />
      <Rich name="tDesc" width={560} />
    </ResultSheet>
  </node>
);

import { Rich, Sprite, Title } from '@/ui/kit';
import { ResultLight, ResultSheet } from '../../results/resultSheet';
import { LySMNewFaqi } from './lySMNewFaqi';

export default (
  <node name="lySMNewFaqi">
    <LySMNewFaqi />
    <ResultLight y={190} />
    <ResultSheet>
      <node name="icon" width={132} height={132}>
        <Sprite />
      </node>
      <Title name="tName" width={560} height={52} />
      <Rich name="tDesc" width={560} />
    </ResultSheet>
  </node>
);

/*
 * Lays out a newly gained skill as an emblem, a title and a description over a lit, darkened
 * screen; `LySMCardUpStarResultNew` fills the nodes by name, so names must match on both sides.
 */
import { Emblem, Enter, Rich, Sprite, Title } from '@/ui/kit';
import { LySMCardUpStarResultNew } from './lySMCardUpStarResultNew';
import { ResultLight, ResultSheet } from './resultSheet';

export default (
  <node name="lySMCardUpStarResultNew">
    <LySMCardUpStarResultNew />
    <ResultLight y={240} />
    <ResultSheet>
      <Emblem name="skillNode" width={260}>
        <Enter from="pop" delay={0.1} />
        <node name="icon" width={140} height={140}>
          <Sprite />
        </node>
        <node name="iconTag" x={56} y={-56} width={48} height={48}>
          <Sprite />
        </node>
      </Emblem>
      <Title name="skill" width={600} height={56} />
      <Rich name="skillDesc" width={580} />
    </ResultSheet>
  </node>
);

import {
  CloseButton,
  Enter,
  Glow,
  Heading,
  Panel,
  ref,
  Rich,
  SignButton,
  size,
  Sprite,
  Text,
  TextButton,
} from '@/ui/kit';
import { CAMPTYPE } from '../../cardTypes';
import { ALTAR_CAMPS, FIRST_ENERGY_POOL } from '../drawRules';
import { Effect, Picture } from '../reveal/revealPieces';
import { LyDFRecruitEneger2 } from './lyDFRecruitEneger2';

const CAMPS = ['all', ...ALTAR_CAMPS.map((camp) => CAMPTYPE[camp].toLowerCase())];
/** The pool of all camps lies in the middle of the circle, and the four camps around it. */
const PLACES = [[0, 0], [-196, 186], [196, 186], [-196, -176], [196, -176]] as const; // prettier-ignore

const PoolButton = ({ index }: { index: number }) => (
  <node name={String(FIRST_ENERGY_POOL + index)} x={PLACES[index]![0]} y={PLACES[index]![1]} width={140} height={140}>
    <Enter from="pop" delay={0.2 + 0.08 * index} />
    <node name="selectNode">
      <Glow width={340} />
      <Picture frame="ui:ring-gold" width={176} />
    </node>
    <Picture frame="ui:round" width={140} />
    <Picture frame={`ui:camp-${CAMPS[index]}`} width={116} />
    <node y={-84} width={120} height={38}>
      <Sprite frame="ui:money" />
      <Picture frame="items:round-potion.gold" x={-36} width={32} />
      <Text name="price" x={16} size={size.small} />
    </node>
    <node name="btnDetail" x={62} y={56} width={56} height={56}>
      <Sprite frame="ui:round" />
      <Picture frame="ui:icon-magnifying-glass" width={32} />
    </node>
  </node>
);

export default (
  <node name="lyDFRecruitEneger2">
    <LyDFRecruitEneger2 btns={ref('btns')} />
    <Panel ground="dialog" width={660} height={960}>
      <Heading tid="RECRUIT_ENERGY" top={28} />
      <SignButton name="btnClose" sign="close" top={14} right={14}>
        <CloseButton />
      </SignButton>
      <Effect name="spineCircle" path="spine/fx/circle.gold" y={80} scale={1.1} opacity={130} />
      <node name="btns" y={80}>
        {CAMPS.map((_, index) => (
          <PoolButton index={index} />
        ))}
      </node>
      <Rich name="tTip" y={-268} size={24} width={600} height={36} />
      <Rich name="tNumber" y={-320} size={size.large} />
      <TextButton name="btnGo" tid="LYDFRECRUITENEGER_0" width={260} bottom={40} />
    </Panel>
  </node>
);

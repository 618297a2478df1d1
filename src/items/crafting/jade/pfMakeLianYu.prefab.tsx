/*
 * Lays out the jade page: a ring of slots around the preview of the result on top, the chance,
 * cost and buttons in the middle, and the list of jades to pick from at the bottom. `PfMakeLianYu`
 * gets the grid and the cost line as references and reaches the other nodes by name, so names and
 * nesting such as `lock/sign` or `integral/num` are part of its contract.
 */
import {
  Emblem,
  Enter,
  ETileListView,
  full,
  Grid,
  IconButton,
  ink,
  ItemCell,
  Note,
  Panel,
  Bar,
  ref,
  Rich,
  size,
  Sprite,
  TextButton,
  Title,
} from '@/ui/kit';
import { CostLine, CostLineView } from '../../kit/costLine';
import { MAX_JADES } from '../makeRules';
import { PickableItem } from '../pieces';
import { PfMakeLianYu } from './pfMakeLianYu';

/**
 * The distance from the ring's centre to the centre of a slot. The emblem's width follows from it,
 * 2 * 164 + 16 = 344, so its edge lies 8 outside the slot centres, and a change here moves both
 * together.
 */
const RADIUS = 164;

/** The slots stand on a ring, clockwise from its top. */
function Slot({ index }: { index: number }) {
  // Sine gives x and cosine gives y, so index 0 stands at the top, at (0, 164). With five slots
  // the step is 72 degrees, which puts index 1 at about (156, 51).
  const angle = (2 * Math.PI * index) / MAX_JADES;
  return (
    <node name="slot" x={RADIUS * Math.sin(angle)} y={RADIUS * Math.cos(angle)} width={96} height={96}>
      <Sprite frame="items:q_1" />
      <node width={56} height={56} opacity={70}>
        <Sprite frame="ui:icon-gem-pendant" />
      </node>
      <ItemCell scale={96 / 112} />
      <node name="lock" x={48} y={40} width={52} height={52}>
        <Sprite />
        <node name="sign" width={30} height={30}>
          <Sprite />
        </node>
      </node>
    </node>
  );
}

/**
 * The page matches the children of `ownJadesLayout` to its slot array by index, so that node may
 * hold nothing but the slots. The heights are fitted to each other: the list ends at 12 + 292 =
 * 304, the middle panel runs from 316 to 554, and the stage begins at 556.
 */
export default (
  <node name="pfMakeLianYu" {...full}>
    <PfMakeLianYu grid={ref('grid', ETileListView)} cost={ref('cost', CostLineView)} />
    <node name="stage" top={0} bottom={556} left={0} right={0}>
      <node y={-18}>
        <Enter from="pop" />
        <Emblem color="#7fe8c0" width={2 * RADIUS + 16}>
          <node name="unknown" width={130} height={130} opacity={150}>
            <Sprite frame="ui:icon-emerald.jade" />
          </node>
          <ItemCell name="compoundJade">
            <IconButton name="btnShow" icon="ui:icon-magnifying-glass" x={52} y={-48} scale={0.64} />
          </ItemCell>
        </Emblem>
        <node name="ownJadesLayout">
          {Array.from({ length: MAX_JADES }, (_, index) => (
            <Slot index={index} />
          ))}
        </node>
      </node>
      <Panel name="integral" ground="row" top={16} left={20} width={216} height={72}>
        <node name="icon" left={8} width={56} height={56}>
          <Sprite />
        </node>
        <Rich name="num" x={28} y={12} size={size.small} />
        <Bar look="gold" x={28} y={-16} width={132} />
      </Panel>
      <IconButton name="btnShowSkills" icon="ui:icon-spell-book" tid="PFMAKELIANYU_11" top={16} right={32} />
    </node>
    <Panel bottom={316} width={672} height={238}>
      <Enter />
      <Title name="percent" x={-306} y={78} align="left" size={size.heading} width={230} height={46} />
      <CostLine x={120} y={78} />
      <Note name="tips" y={16} width={620} height={64} color={ink.faint} />
      <TextButton name="btnAllAdd" tid="PFMAKELIANYU_9" metal="jade" x={-140} y={-66} width={240} />
      <TextButton name="btnCompound" tid="PFMAKELIANYU_10" x={140} y={-66} width={240} />
    </Panel>
    <Panel bottom={12} width={672} height={292}>
      <Enter delay={0.1} />
      <Grid top={14} bottom={14} left={12} right={12} gap={16} empty="PFMAKELIANYU_12">
        <PickableItem />
      </Grid>
    </Panel>
  </node>
);

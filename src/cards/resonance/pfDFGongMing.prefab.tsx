/*
 * Lays out the resonance page: the six base cards around an emblem with the shared level, and
 * below them a panel with the grid of slots. The positions in `PLACES` are filled by index from
 * the highest level to the lowest, so the last one holds the card with the lowest level. A slot's
 * cell stacks an icon, a cooldown and a card at the same spot, and the view shows one of the three
 * at a time. The icon's sprite has no frame here because the view picks it by the state of the
 * slot.
 */
import {
  Badge,
  CompCountDown,
  Emblem,
  Enter,
  ETileListView,
  full,
  Glow,
  Grid,
  LittleCard,
  outlined,
  Panel,
  ref,
  Rich,
  SignButton,
  size,
  Sprite,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { Figure } from '../kit';
import { PfDFGongMing } from './pfDFGongMing';

/** The feet of the base cards, around the emblem. */
const PLACES = [[-170, 110], [170, 110], [-280, -60], [280, -60], [-170, -226], [170, -226]]; // prettier-ignore

const cell = (
  <node name="pfItem" width={112} height={112}>
    <node name="ground" {...full}>
      <Sprite frame="items:q_1" />
    </node>
    <node name="icon" width={48} height={48}>
      <Sprite />
    </node>
    <node name="cooling">
      <node y={16} width={40} height={40}>
        <Sprite frame="ui:sign-time" />
      </node>
      <Text name="time" y={-26} size={size.note}>
        <CompCountDown />
      </Text>
    </node>
    <LittleCard name="card" />
    <Badge name="nRedNode" top={-4} right={-4} />
  </node>
);

/**
 * The heights depend on each other: the panel starts at 108 and is 500 high, so it ends at 608,
 * and the stage begins 20 above that at 628. The button at 22 fits under the panel.
 */
export default (
  <node name="pfDFGongMing" {...full}>
    <PfDFGongMing etilePanel={ref('etilePanel')} grid={ref('grid', ETileListView)} />
    <node name="stage" top={0} bottom={628} width={720}>
      <Emblem color="#8ff0e0" width={270}>
        <Title name="tLevel" size={84} y={18} />
        <Text tid="RESONANCE_LEVEL" y={-48} size={size.small} {...outlined} />
      </Emblem>
      <node name="etilePanel">
        {PLACES.map(([x, y], index) => (
          <node name="base" x={x} y={y}>
            <Enter from="pop" delay={0.06 * index} />
            <Glow color="#8ff0e0" width={220} height={70} />
            <Glow color="#c4fff2" width={260} y={66} />
            <Figure scale={0.22} />
            <Text name="lv" y={-20} size={size.small} bold {...outlined} />
          </node>
        ))}
      </node>
    </node>
    <Panel bottom={108} left={20} right={20} height={500}>
      <Enter />
      <node top={12} left={24} right={12} height={60}>
        <Title tid="RESONANCE_SLOTS" left={0} align="left" size={size.heading} />
        <Rich name="tNum" right={80} align="right" imageAtlas="items" />
        <SignButton name="btnAdd" sign="plus" right={0} />
      </node>
      <Grid top={80} bottom={14} left={12} right={12} gap={16}>
        {cell}
      </Grid>
    </Panel>
    <TextButton name="btnUpLv" tid="RESONANCE_RAISE" bottom={22} width={340} />
  </node>
);

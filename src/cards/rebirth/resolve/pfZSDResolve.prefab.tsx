import {
  CheckBox,
  ETileListView,
  full,
  ink,
  LittleCard,
  Motes,
  Note,
  ref,
  size,
  Sprite,
  Text,
  TextButton,
} from '@/ui/kit';
import { GoodsRowView } from '@/items/kit';
import { CampTabsView } from '../../kit';
import { Shelf, STAGE, Vortex } from '../pieces';
import { maxSelect } from '../returns';
import { ReturnStrip } from '../returnStrip';
import { PfZSDResolve } from './pfZSDResolve';

const IN_ROW = 5;

/** The slots stand around the vortex, in an upper and a lower arc. */
function Slot({ index }: { index: number }) {
  const column = (index % IN_ROW) - 2;
  const height = 112 - 11 * column * column;
  return (
    <node name="slot" x={column * 138} y={index < IN_ROW ? height : 16 - height} scale={0.82}>
      <node name="itemNull" width={72} height={72} opacity={230}>
        <Sprite frame="ui:ring-gold" />
      </node>
      <SlotCard />
    </node>
  );
}

const SlotCard = () => (
  <LittleCard name="item">
    <Text name="name" y={-74} width={156} height={32} size={24} outline={2} outlineColor={ink.rim} />
  </LittleCard>
);

export default (
  <node name="pfZSDResolve" {...full}>
    <PfZSDResolve
      camps={ref('btnCampParent', CampTabsView)}
      grid={ref('grid', ETileListView)}
      goods={ref('goods', GoodsRowView)}
      slots={ref('slots')}
    />
    <node name="stage" top={0} width={720} height={STAGE}>
      <Motes color="#ffc9a8" />
      <Vortex y={112} width={680} flat={0.5} />
      <node name="slots" y={112}>
        {Array.from({ length: maxSelect }, (_, index) => (
          <Slot index={index} />
        ))}
      </node>
      <node y={-122} width={680} height={116}>
        <Sprite frame="ui:tip" alpha={235} />
        <Note name="hint" tid="REBIRTH_RESOLVE_HINT" width={620} height={80} />
        <ReturnStrip />
      </node>
      <node name="autoNode" x={-214} y={-230}>
        <node name="selectBG" width={252} height={68}>
          <Sprite frame="ui:tip" alpha={235} />
          <CheckBox left={10} mark="selectNode" />
          <Text tid="REBIRTH_AUTO_RESOLVE" left={58} align="left" size={size.note} width={188} height={60} />
        </node>
      </node>
      <TextButton name="btnSelectAll" tid="REBIRTH_SELECT_ALL" metal="jade" x={24} y={-230} />
      <TextButton name="btnGo" tid="PFZSDRESOLVE_10" x={238} y={-230} />
    </node>
    <Shelf />
  </node>
);

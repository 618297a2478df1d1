import { ETileListView, full, ink, LittleCard, Motes, Note, ref, size, Sprite, Text, TextButton } from '@/ui/kit';
import { GoodsRowView } from '@/items/kit';
import { CampTabsView } from '../../kit';
import { Shelf, STAGE } from '../pieces';
import { maxSelect } from '../returns';
import { ReturnStrip } from '../returnStrip';
import { PfZSDResolve } from './pfZSDResolve';

const IN_ROW = 5;

const Slot = ({ index }: { index: number }) => (
  <node name="slot" x={((index % IN_ROW) - 2) * 132} y={-Math.floor(index / IN_ROW) * 158}>
    <node name="itemNull" width={112} height={112}>
      <Sprite frame="ui:round" alpha={170} />
      <node width={56} height={56} opacity={70}>
        <Sprite frame="ui:icon-star-swirl" />
      </node>
    </node>
    <LittleCard name="item">
      <Text
        name="name"
        y={-79}
        width={128}
        height={44}
        size={size.note}
        lineHeight={21}
        outline={2}
        outlineColor={ink.rim}
      />
    </LittleCard>
  </node>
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
      <node name="slots" y={204}>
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
          <node left={10} width={40} height={40}>
            <Sprite frame="ui:check" />
            <node name="selectNode" width={40} height={40}>
              <Sprite frame="ui:check-on" />
            </node>
          </node>
          <Text tid="REBIRTH_AUTO_RESOLVE" left={58} align="left" size={size.note} width={188} height={60} />
        </node>
      </node>
      <TextButton name="btnSelectAll" tid="REBIRTH_SELECT_ALL" metal="jade" x={24} y={-230} />
      <TextButton name="btnGo" tid="PFZSDRESOLVE_10" x={238} y={-230} />
    </node>
    <Shelf />
  </node>
);

import { Bar, ETileListView, Float, full, ink, LittleCard, Motes, ref, Sprite, Text } from '@/ui/kit';
import { CostLineView } from '@/items/kit';
import { CampTabsView } from '../../kit';
import { Altar, Shelf, STAGE } from '../pieces';
import { PfZSDReplace } from './pfZSDReplace';
import { StarFoot } from './starFoot';

export default (
  <node name="pfZSDReplace" {...full}>
    <PfZSDReplace
      camps={ref('btnCampParent', CampTabsView)}
      grid={ref('grid', ETileListView)}
      cost={ref('cost', CostLineView)}
    />
    <node name="stage" top={0} width={720} height={STAGE}>
      <Motes color="#ffc9a8" />
      <Altar x={-204} y={104} />
      <Altar name="nextAltar" x={204} y={104} />
      <node y={120} width={64} height={64}>
        <Sprite frame="ui:sign-right" />
        <Float reach={5} />
      </node>
      <node name="btnSelect" y={-46}>
        <LittleCard name="typeCard">
          <node name="add" width={52} height={52}>
            <Sprite frame="ui:sign-plus" />
          </node>
        </LittleCard>
        <Bar name="extra" look="gold" text="" width={112} y={-76} />
      </node>
      <Text
        name="tips"
        tid="REBIRTH_REPLACE_HINT"
        y={-140}
        width={480}
        height={64}
        outline={2}
        outlineColor={ink.rim}
      />
      <StarFoot tid="REBIRTH_REPLACE" />
    </node>
    <Shelf empty="REBIRTH_NO_TEN_STARS" />
  </node>
);

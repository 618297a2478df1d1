/*
 * Lays out the page on which one card's stars move to another. The picked card stands on one altar
 * and the outcome on `nextAltar`, with an arrow between them and the material slot lower down.
 * `PfZSDReplace` gets its tabs, grid and cost line through refs but finds the other nodes by name
 * while it draws, so `typeCard`, `add`, `extra` and `tips` must keep the names that the page
 * classes use.
 */
import { Bar, ETileListView, Float, full, LittleCard, Motes, ref, Sprite, Text } from '@/ui/kit';
import { CostLineView } from '@/items/kit';
import { CampTabsView } from '../../kit';
import { Altar, LOW_SHELF, Shelf, Vortex } from '../pieces';
import { PfZSDReplace } from './pfZSDReplace';
import { StarFoot } from './starFoot';

export default (
  <node name="pfZSDReplace" {...full}>
    <PfZSDReplace
      camps={ref('btnCampParent', CampTabsView)}
      grid={ref('grid', ETileListView)}
      cost={ref('cost', CostLineView)}
    />
    <node name="stage" top={0} bottom={LOW_SHELF + 12} width={720}>
      <Motes color="#ffc9a8" />
      <Vortex y={30} width={620} />
      <Altar vortex={false} x={-224} y={104} />
      <Altar vortex={false} name="nextAltar" x={224} y={104} />
      <node y={150} width={64} height={64}>
        <Sprite frame="ui:sign-right" />
        <Float reach={5} />
      </node>
      <node name="btnSelect" y={30}>
        <LittleCard name="typeCard">
          <node name="add" width={52} height={52}>
            <Sprite frame="ui:sign-plus" />
          </node>
        </LittleCard>
        <Bar name="extra" look="gold" text="" width={112} y={-76} />
      </node>
      <node name="tips" bottom={104} width={470} height={56}>
        <Sprite frame="ui:tip" alpha={235} />
        <Text tid="REBIRTH_REPLACE_HINT" width={440} height={48} />
      </node>
      <StarFoot tid="REBIRTH_REPLACE" />
    </node>
    <Shelf isLow empty="REBIRTH_NO_TEN_STARS" />
  </node>
);

import { Bar, ETileListView, ink, LittleCard, ref, Sprite, Text, TextButton } from '@/ui/kit';
import { CampTabsView } from '@/cards/kit';
import { CostLine, CostLineView } from '@/items/kit';
import { HeadItem } from '../headItem';
import { CardShelf } from '../loan/cardShelf';
import { LyShenKaWSZH } from './lyShenKaWSZH';

export default (
  <node name="lyShenKaWSZH">
    <LyShenKaWSZH
      content={ref('content')}
      camps={ref('btnCampParent', CampTabsView)}
      grid={ref('grid', ETileListView)}
      cost={ref('cost', CostLineView)}
    />
    <node name="content" width={624} height={980}>
      <HeadItem name="source" x={-206} y={366} onPaper />
      <node x={-104} y={386} width={44} height={44}>
        <Sprite frame="ui:sign-right" color={ink.darkTitle} />
      </node>
      <node name="btnSpend" y={384}>
        <LittleCard name="spendCard" scale={0.86}>
          <node name="add" width={52} height={52}>
            <Sprite frame="ui:sign-plus" />
          </node>
        </LittleCard>
        <Bar name="picked" look="gold" text="" width={112} y={-86} />
      </node>
      <node x={104} y={386} width={44} height={44}>
        <Sprite frame="ui:sign-right" color={ink.darkTitle} />
      </node>
      <HeadItem name="result" x={206} y={366} onPaper />
      <Text name="hint" tid="LYSHENKAWSZH_HINT" top={238} width={600} height={40} color={ink.darkFaint} />
      <CostLine name="cost" onPaper top={240} />
      <CardShelf top={296} bottom={92} width={616} empty="LYSHENKAWSZH_EMPTY" />
      <TextButton name="btnReplaceCard" tid="LYSHENKAWSZH_1" bottom={8} width={260} />
    </node>
  </node>
);

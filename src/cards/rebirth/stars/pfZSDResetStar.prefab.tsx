import { ETileListView, full, LittleCard, Motes, Note, ref, size, Sprite, Text, Title } from '@/ui/kit';
import { CostLineView } from '@/items/kit';
import { CampTabsView } from '../../kit';
import { Altar, Shelf, STAGE } from '../pieces';
import { ReturnStrip } from '../returnStrip';
import { PfZSDResetStar } from './pfZSDResetStar';
import { StarFoot } from './starFoot';

export default (
  <node name="pfZSDResetStar" {...full}>
    <PfZSDResetStar
      camps={ref('btnCampParent', CampTabsView)}
      grid={ref('grid', ETileListView)}
      cost={ref('cost', CostLineView)}
    />
    <node name="stage" top={0} width={720} height={STAGE}>
      <Motes color="#ffc9a8" />
      <Altar x={-190} y={70} />
      <node x={152} y={60} width={376} height={360}>
        <Sprite frame="ui:tip" alpha={235} />
        <Note name="tips" tid="REBIRTH_RESET_HINT" size={size.body} width={320} />
        <Title name="txtNode" tid="REBIRTH_RETURNS" y={136} size={size.heading} />
        <LittleCard name="pfCurItem" y={34}>
          <Text name="copies" x={68} align="left" bold />
        </LittleCard>
        <ReturnStrip y={-100} width={300} />
      </node>
      <StarFoot tid="REBIRTH_RESET" />
    </node>
    <Shelf empty="REBIRTH_NO_SEVEN_STARS" />
  </node>
);

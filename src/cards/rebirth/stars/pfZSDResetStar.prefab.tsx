/*
 * Lays out the page that resets a card's stars, with the altar on the left and a panel on the
 * right that has two states. With no card picked, `tips` shows an icon and a hint. With one
 * picked, the heading `txtNode`, the goods and, where copies come back, `pfCurItem` take the same
 * space.
 */
import { Divider, ETileListView, full, Glow, LittleCard, Motes, ref, size, Sprite, Text, Title } from '@/ui/kit';
import { CostLineView } from '@/items/kit';
import { CampTabsView } from '../../kit';
import { Altar, LOW_SHELF, Shelf } from '../pieces';
import { ReturnStrip } from '../returnStrip';
import { PfZSDResetStar } from './pfZSDResetStar';
import { StarFoot } from './starFoot';

/**
 * The strip of width 300 puts its arrows at x -170 and 170. Each is 36 wide, so they end at -188
 * and 188, exactly the edges of the 376-wide panel; a wider strip would stick out.
 */
export default (
  <node name="pfZSDResetStar" {...full}>
    <PfZSDResetStar
      camps={ref('btnCampParent', CampTabsView)}
      grid={ref('grid', ETileListView)}
      cost={ref('cost', CostLineView)}
    />
    <node name="stage" top={0} bottom={LOW_SHELF + 12} width={720}>
      <Motes color="#ffc9a8" />
      <Altar x={-190} y={70} />
      <node x={152} y={60} width={376} height={360}>
        <Sprite frame="ui:tip" alpha={235} />
        <node name="tips">
          <Glow y={66} width={240} color="#ffb9a0" />
          <node y={66} width={120} height={120}>
            <Sprite frame="ui:icon-star-cycle" />
          </node>
          <Divider y={-16} width={280} />
          <Text tid="REBIRTH_RESET_HINT" y={-90} width={320} height={112} />
        </node>
        <Title name="txtNode" tid="REBIRTH_RETURNS" y={136} size={size.heading} />
        <LittleCard name="pfCurItem" y={34}>
          <Text name="copies" x={68} align="left" bold />
        </LittleCard>
        <ReturnStrip y={-100} width={300} />
      </node>
      <StarFoot tid="REBIRTH_RESET" />
    </node>
    <Shelf isLow empty="REBIRTH_NO_SEVEN_STARS" />
  </node>
);

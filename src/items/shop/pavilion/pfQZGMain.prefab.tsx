import {
  Emblem,
  Enter,
  ETileListView,
  full,
  Grid,
  ink,
  Label,
  Layout,
  metals,
  Note,
  Panel,
  ref,
  size,
  Sprite,
  Text,
} from '@/ui/kit';
import { ShopCell, ShopTag } from '../../kit';
import { PfQZGMain } from './pfQZGMain';

const onGold = { bold: true, color: metals.gold.color };

export default (
  <node name="pfQZGMain" {...full}>
    <PfQZGMain grid={ref('grid', ETileListView)} lbTime={ref('lbTime', Label)} />
    <Emblem art="rarities" color="#d9b0ff" top={6} width={160}>
      <Enter from="pop" />
    </Emblem>
    <Panel top={168} bottom={12} width={688} />
    <Grid top={182} bottom={120} width={660} gap={12} empty="SHOP_EMPTY">
      <ShopCell>
        <Note name="lbSrcPrice" y={-56} size={size.note}>
          <node name="line" height={2}>
            <Sprite frame="ui:white" color={ink.bad} />
          </node>
        </Note>
        <ShopTag name="inWork" tid="LYQZGMAIN_4" color="#3f7f66" width={112} x={44} y={126} />
        <ShopTag name="inNeed" tid="LYQZGMAIN_5" color="#3f7f66" width={112} x={44} y={126} />
      </ShopCell>
    </Grid>
    <node name="foot" bottom={22} width={648} height={92}>
      <Enter delay={0.1} />
      <node x={-320} y={18} anchorX={0} height={30}>
        <Layout />
        <Note tid="LYQZGMAIN_6" />
        <Text name="lbTime" size={size.small} color={ink.gold} />
      </node>
      <Note name="lbCount" x={-320} y={-18} align="left" />
      <node name="btnFresh" x={174} width={300} height={76}>
        <Sprite frame={metals.gold.frame} />
        <node y={2} height={40}>
          <Layout spacingX={8} />
          <Text name="lbRefresh" {...onGold} />
          <Text name="lbFresh" {...onGold} />
          <node name="spendIcon" width={40} height={40}>
            <Sprite />
          </node>
          <Text name="lbSpendNum" {...onGold} />
        </node>
      </node>
    </node>
  </node>
);

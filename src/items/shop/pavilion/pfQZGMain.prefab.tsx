import {
  Enter,
  ETileListView,
  Float,
  full,
  Glow,
  Grid,
  ink,
  ItemCell,
  Label,
  Layout,
  Mask,
  metals,
  Motes,
  Note,
  outlined,
  Panel,
  ref,
  Rich,
  size,
  Skeleton,
  Sprite,
  Stamp,
  Text,
} from '@/ui/kit';
import { PriceButton, ShopCell, ShopTag } from '../../kit';
import { PfQZGMain } from './pfQZGMain';

const onGold = { bold: true, color: metals.gold.color };

const HEAD = 332;

const PriceBefore = (place: Parameters<typeof Note>[0]) => (
  <Note name="lbSrcPrice" size={size.note} {...place}>
    <node name="line" height={2}>
      <Sprite frame="ui:white" color={ink.bad} />
    </node>
  </Note>
);

const TeamTags = (place: { x: number; y: number }) => (
  <node>
    <ShopTag name="inWork" tid="LYQZGMAIN_4" color="#3f7f66" width={112} {...place} />
    <ShopTag name="inNeed" tid="LYQZGMAIN_5" color="#3f7f66" width={112} {...place} />
  </node>
);

/** The finest good of the day stands alone on a pedestal. It has the parts of a `ShopCell`. */
const Best = () => (
  <node name="best" x={152} active={false}>
    <Enter from="pop" />
    <node name="light" y={50} width={420} height={380}>
      <Sprite frame="ui:glow" />
    </node>
    <node y={-52} width={256} height={120}>
      <Sprite frame="sprite/shop/pedestal" />
    </node>
    <node y={50}>
      <Float reach={5} />
      <ItemCell name="showItem" scale={1.08} />
      <Stamp name="soldOut" tid="sameless_96" filled active={false} />
    </node>
    <Text name="name" x={0} y={146} width={320} height={40} size={size.large} bold {...outlined} />
    <ShopTag name="discount" color="#c4513f" width={72} x={-112} y={100} />
    <ShopTag name="tab3" color="#d9822b" width={132} x={-134} y={100} />
    <ShopTag name="tab" color="#3f7f66" width={100} x={122} y={100} />
    <TeamTags x={122} y={64} />
    <PriceBefore y={-84} color={ink.text} {...outlined} />
    <Rich name="sellTipTxt" y={-84} size={size.note} {...outlined} />
    <PriceButton y={-130} />
  </node>
);

export default (
  <node name="pfQZGMain" {...full}>
    <PfQZGMain grid={ref('grid', ETileListView)} lbTime={ref('lbTime', Label)} />
    <node name="counter" top={0} width={720} height={HEAD + 12}>
      <Mask />
      <Glow x={-190} width={620} color="#c89af0" />
      <node x={-196} y={-330} scale={0.7}>
        <Skeleton path="spine/liHui/curator" />
      </node>
      <Motes color="#e8c8ff" reach={300} />
      <Best />
    </node>
    <Panel top={HEAD} bottom={12} width={688} />
    <Grid top={HEAD + 14} bottom={120} width={660} gap={12} empty="SHOP_EMPTY">
      <ShopCell>
        <PriceBefore y={-56} />
        <TeamTags x={44} y={126} />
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

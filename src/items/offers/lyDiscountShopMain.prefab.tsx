import {
  Bar,
  ETapButtonGroup,
  ETileListView,
  Grid,
  ink,
  ItemCell,
  List,
  Note,
  Panel,
  ref,
  size,
  Sprite,
  TabRow,
  Text,
  TextButton,
} from '@/ui/kit';
import { LyDiscountShopMain } from './lyDiscountShopMain';
import { OfferPanel } from './offerPanel';

export default (
  <node name="lyDiscountShopMain">
    <LyDiscountShopMain
      tabs={ref('tabs', ETapButtonGroup)}
      grid={ref('grid', ETileListView)}
      list={ref('list', ETileListView)}
    />
    <OfferPanel tid="LYDISCOUNTSHOP_0" art="discountShop" color="#ffd98a" height={940}>
      <TabRow y={362} left={24} right={300} tabWidth={160} />
      <Text name="left" x={308} y={360} align="right" size={size.small} color={ink.gold} />
      <Grid top={148} width={636} height={650} gap={8}>
        <node name="good" width={202} height={280}>
          <Sprite frame="ui:shop-shelf" />
          <ItemCell y={66} />
          <Text name="name" y={-14} size={24} bold width={186} height={32} />
          <Note name="before" y={-50} size={size.note} />
          <Note name="lock" y={-52} size={size.note} color={ink.bad} width={190} height={46} lineHeight={22} />
          <TextButton name="btnBuy" small metal="jade" y={-104} width={174} />
        </node>
      </Grid>
      <List top={148} width={624} height={650}>
        <Panel ground="row" name="task" width={624} height={112}>
          <Text name="text" left={24} align="left" width={420} height={88} />
          <TextButton name="btnClaim" small metal="jade" right={20} />
        </Panel>
      </List>
      <Note name="earned" x={-300} y={-372} align="left" />
      <Bar look="gold" text="" x={-130} y={-412} width={340} />
      <TextButton name="btnBigGift" tid="LYDISCOUNTSHOP_8" x={190} y={-398} width={230} />
    </OfferPanel>
  </node>
);

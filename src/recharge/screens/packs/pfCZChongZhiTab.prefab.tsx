import {
  ActivityHeader,
  Backdrop,
  Enter,
  ETapButtonGroup,
  ETileListView,
  full,
  Glow,
  Grid,
  ink,
  List,
  Motes,
  Note,
  Panel,
  ref,
  size,
  Sprite,
  TabRow,
  Text,
  TextButton,
} from '@/ui/kit';
import { GiftRow } from '@/items/kit';
import { Ribbon } from '../ribbon';
import { VipBar } from '../vip/vipBar';
import { PfCZChongZhiTab } from './pfCZChongZhiTab';

const pack = (
  <Panel ground="row" name="pack" width={204} height={214}>
    <Glow y={34} width={210} color="#8fe6ff" />
    <node name="picture" y={44} width={108} height={108}>
      <Sprite />
    </node>
    <Motes y={34} reach={70} />
    <node name="coin" x={-44} y={-21} width={34} height={34}>
      <Sprite />
    </node>
    <Text name="num" x={-22} y={-21} align="left" size={size.large} bold color={ink.gold} />
    <TextButton small name="price" bottom={10} width={164} />
    <Ribbon name="first" top={-4} width={190} />
    <Ribbon name="7disIcon" tid="LYCZMAIN_DISCOUNT" top={-4} width={190} />
  </Panel>
);

export default (
  <node name="pfCZChongZhiTab" {...full}>
    <PfCZChongZhiTab
      tabs={ref('shelf/tabs', ETapButtonGroup)}
      list={ref('shelf/list', ETileListView)}
      grid={ref('shelf/grid', ETileListView)}
    />
    <Backdrop scene="czTreasury" />
    <ActivityHeader top={20} art="czVoucher" color="#8fe6ff" />
    <node top={284} width={672} height={56}>
      <TextButton small name="btnFirstCharge" tid="LYCZFIRSTCHARGE_1" metal="jade" right={16} width={260} />
    </node>
    <Panel name="shelf" top={412} bottom={12} width={688}>
      <Enter />
      <TabRow tabWidth={134} />
      <List top={16} bottom={16} left={16} right={16} empty="LYCZMAIN_EMPTY">
        <GiftRow width={656} />
      </List>
      <VipBar top={14} width={656} />
      <Panel name="voucherTip" ground="soft" top={14} width={656} height={104}>
        <Text tid="LYCZMAIN_VOUCHER" y={16} size={size.small} width={620} height={56} />
        <Note name="tip" tid="LYCZMAIN_TIP" y={-28} size={size.note} width={620} height={28} />
      </Panel>
      <Grid top={126} bottom={16} left={16} right={16} gap={14} empty="LYCZMAIN_EMPTY">
        {pack}
      </Grid>
    </Panel>
  </node>
);

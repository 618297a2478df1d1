import { BtnFormation } from '@/cards/formation/pfBtnFormation';
import { GoodsRow } from '@/items/kit';
import {
  Backdrop,
  Emblem,
  Enter,
  ETapButtonGroup,
  ETileListView,
  full,
  ink,
  List,
  Note,
  Panel,
  ref,
  Rich,
  SignButton,
  size,
  Sprite,
  TabRow,
  Text,
  TextButton,
  Title,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { LyLLZiYuanFuBen } from './lyLLZiYuanFuBen';
import { PfLLZiYuanFuBenChall } from './pfLLZiYuanFuBenChall';

const action = { small: true, x: 232, width: 176, height: 60 };

const Level = () => (
  <node name="level" width={668} height={132}>
    <node name="ground" width={668} height={132}>
      <Sprite frame="ui:row" />
    </node>
    <Title name="stateName" x={-314} y={22} align="left" size={size.heading} width={230} height={46} wrap={false} />
    <Note name="zl" x={-314} y={-28} align="left" color={ink.text} width={230} height={32} />
    <Note name="unlockJJ" x={-314} y={-30} align="left" size={size.note} color={ink.alarm} width={230} height={52} />
    <GoodsRow name="spends" x={30} width={200} />
    <Note name="tuijian" tid="LYLLZIYUANFUBTN_BEST" x={232} y={47} size={size.note} color={ink.good} />
    <TextButton name="btnTZ" {...action}>
      <Rich name="price" imageAtlas="items" y={2} color={ink.onGold} bold width={164} height={48} />
    </TextButton>
    <TextButton name="btnST" metal="jade" {...action}>
      <Rich name="price" imageAtlas="items" y={2} color={ink.onJade} bold width={164} height={48} />
    </TextButton>
    <TextButton name="btnLocked" metal="off" tid="LYLLZIYUANFUBTN_19" {...action} />
  </node>
);

const HEADER = 360;

export default (
  <node name="lyLLZiYuanFuBen" {...full}>
    <LyLLZiYuanFuBen tabs={ref('tabs', ETapButtonGroup)} page={ref('page', PfLLZiYuanFuBenChall)} />
    <Backdrop />
    <node name="bg" top={-260} width={900} height={1800}>
      <Sprite />
    </node>
    <node top={TITLE_BAR} width={720} height={HEADER} safe>
      <Emblem art="resource1" width={290}>
        <Enter from="pop" />
      </Emblem>
      <BtnFormation x={286} y={-66} />
    </node>
    <Panel name="page" top={TITLE_BAR + HEADER + 60} bottom={24} width={696} safe>
      <PfLLZiYuanFuBenChall list={ref('./list', ETileListView)} />
      <TabRow tabWidth={136} />
      <List top={14} bottom={112} left={14} right={14} gap={8}>
        <Level />
      </List>
      <node bottom={10} width={668} height={96}>
        <Text name="tFreeTime" x={-314} y={18} align="left" size={size.small} />
        <Text name="tBuyTime" x={-314} y={-18} align="left" size={size.small} />
        <SignButton name="btnBuy" sign="plus" x={-140} />
        <Rich name="cost" imageAtlas="items" x={96} align="right" />
        <TextButton name="btnSD" metal="jade" tid="LYLLZIYUANFUBTN_QUICK" x={214} width={212} />
      </node>
    </Panel>
    <TitleBar />
  </node>
);

import { Picture } from '@/cards/recruit/reveal/revealPieces';
import { GoodsRow, GoodsRowView } from '@/items/kit';
import { EBezierListView } from '@/ui/controls/list/eBezierListView';
import {
  Backdrop,
  Countdown,
  CountdownView,
  EmptyNote,
  Enter,
  full,
  Glow,
  ink,
  Layout,
  Motes,
  Panel,
  ref,
  Rich,
  ScrollView,
  SignButton,
  size,
  Sprite,
  Stamp,
  Text,
  TextButton,
  Title,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { LyOptionalGift } from './lyOptionalGift';

const LIGHT = '#ffdca0';
const [WIDTH, TAG] = [576, 160];
/** Lets the first and the last tag reach the middle. */
const PADDING = (WIDTH - TAG) / 2;

/** An empty place in the basket, or what the player has put there. */
const Slot = () => (
  <node name="slot" width={136} height={136}>
    <Glow color={LIGHT} width={230} />
    <Picture frame="ui:round" width={136} />
    <Picture name="vacant" frame="ui:sign-plus" width={56} />
    <node name="icon" y={6} width={92} height={92}>
      <Sprite />
    </node>
    <Text name="num" y={-48} bold outline={2} outlineColor={ink.rim} width={130} height={34} />
    <node name="btnChange" x={54} y={52} width={56} height={56}>
      <Picture frame="ui:round" width={48} />
      <Picture frame="ui:icon-cycle" width={32} />
    </node>
  </node>
);

export default (
  <node name="lyOptionalGift" {...full}>
    <LyOptionalGift
      list={ref('list', EBezierListView)}
      timeL={ref('timeL', CountdownView)}
      slots={ref('slots')}
      rewards={ref('goods', GoodsRowView)}
    />
    <Backdrop scene="landing" />
    <Motes color={LIGHT} reach={340} />
    <Panel ground="row" top={TITLE_BAR + 10} left={24} width={240} height={44} safe>
      <Countdown name="timeL" />
    </Panel>
    <node name="gift" bottom={140} width={720} height={900}>
      <Enter from="pop" />
      <Picture frame="sprite/packs/basket" y={-6} width={640} height={320} />
      <node name="slots" y={116} height={136}>
        <Layout spacingX={44} />
        <Slot />
      </node>
      <Title name="name" y={-70} width={420} height={60} color={ink.text} />
      <node name="discount" x={236} y={-136} width={190} height={64}>
        <Sprite frame="ui:ink-stroke-red" />
        <Text name="txt" bold width={170} height={40} />
      </node>
      <node y={-250} width={640} height={150}>
        <Sprite frame="ui:panel" />
        <GoodsRow width={600} align="center" />
      </node>
      <Rich name="limit" y={-352} size={size.small} width={600} height={34} />
      <TextButton name="btnBuy" y={-406} width={340}>
        <Picture name="coin" x={-136} width={46} />
      </TextButton>
      <Stamp name="soldOut" tid="ACTIVITYARTIFATC_11" y={-400} />
    </node>
    <EmptyNote name="empty" tid="BASKET_EMPTY" />
    <node name="list" bottom={12} width={WIDTH} height={116} safe>
      <ScrollView horizontal vertical={false} />
      <EBezierListView
        item_tpl={ref('tag')}
        itemSettingInfo={{ gap_x: 14, padding_begin: PADDING, padding_end: PADDING }}
        startNode={ref('from')}
        point1={ref('bend1')}
        point2={ref('bend2')}
        endNode={ref('to')}
        maxScale={1.12}
        minScale={0.9}
        loadOnStart={false}
      />
      <node name="tag" width={TAG} height={76}>
        <Sprite frame="ui:row" />
        <node name="img_select" width={TAG + 8} height={84}>
          <Sprite frame="ui:select-frame" />
        </node>
        <Picture name="coin" x={-52} width={38} />
        <Text name="price" bold width={TAG - 50} height={40} />
      </node>
      <node name="from" x={-400} y={10} />
      <node name="bend1" x={-130} y={-8} />
      <node name="bend2" x={130} y={-8} />
      <node name="to" x={400} y={10} />
    </node>
    <SignButton name="btnLeft" sign="left" left={0} bottom={34} safe />
    <SignButton name="btnRight" sign="right" right={0} bottom={34} safe />
    <TitleBar />
  </node>
);

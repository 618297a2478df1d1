import {
  Backdrop,
  Countdown,
  CountdownView,
  Enter,
  full,
  Glow,
  IconButton,
  ink,
  ItemCell,
  Motes,
  Note,
  Panel,
  ref,
  SignButton,
  size,
  Skeleton,
  Text,
  TextButton,
  Title,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { PageDots } from '@/ui/controls/pickers/pageDots';
import { LyFestivalActivityQXCHMain } from './lyFestivalActivityQXCHMain';

const PANEL = 400;

export default (
  <node name="lyFestivalActivityQXCHMain" {...full}>
    <LyFestivalActivityQXCHMain
      countdown={ref('countdown', CountdownView)}
      spirit={ref('stage/spirit', Skeleton)}
      bang={ref('stage/bang', Skeleton)}
      rocket={ref('rocket')}
      cracker={ref('cracker')}
    />
    <Backdrop scene="exorcism" />
    <Motes color="#ffb878" reach={340} />
    <node name="stage" top={TITLE_BAR} bottom={PANEL} left={0} right={0} safe>
      <Glow color="#ff8a5a" width={760} y={-40} />
      <node name="spirit" y={-290}>
        <Skeleton path="spine/liHui/oni" animation="Relax" />
      </node>
      <node name="bang" y={-30} active={false}>
        <Skeleton path="spine/fx/burst.gold" />
      </node>
    </node>
    <Panel ground="row" top={TITLE_BAR + 10} width={460} height={44} safe>
      <Countdown />
    </Panel>
    <IconButton name="btnGift" icon="ui:icon-present" tid="QXCH_GIFTS" right={16} top={TITLE_BAR + 76} safe />
    <IconButton name="btnShop" icon="ui:icon-shop" tid="QXCH_SHOP" right={16} top={TITLE_BAR + 196} safe />
    <IconButton name="btnRank" icon="ui:icon-podium" tid="QXCH_RANK" right={16} top={TITLE_BAR + 316} safe />
    <Panel bottom={14} width={688} height={PANEL - 24}>
      <Enter />
      <node name="cracker" y={86} width={440} height={220}>
        <Glow color="#ffca80" width={320} y={16} />
        <ItemCell scale={1.25} y={20} />
        <Title name="name" y={-78} size={size.heading} width={420} height={44} />
      </node>
      <SignButton name="btnLeft" sign="left" x={-280} y={76} />
      <SignButton name="btnRight" sign="right" x={280} y={76} />
      <Text name="held" y={-36} x={-130} size={size.small} color={ink.text} width={240} height={32} />
      <Note name="worth" y={-36} x={130} color={ink.gold} width={240} height={32} />
      <PageDots y={-70} />
      <TextButton name="btnOne" tid="QXCH_ONCE" metal="jade" x={-160} bottom={20} width={270} />
      <TextButton name="btnEight" tid="QXCH_EIGHT" x={160} bottom={20} width={270} />
    </Panel>
    <node name="rocket" active={false} width={90} height={90}>
      <Glow color="#ffdc9a" width={220} />
      <ItemCell scale={0.7} />
    </node>
    <TitleBar />
  </node>
);

/*
 * Lays out the star gift page in two bands under the title bar: a head with the figure, its name,
 * star, button and countdown, and a panel with the scrolling gift rows. The `ref` calls hand three
 * views to the component, which fills the other nodes by name. A node renamed here must therefore
 * be renamed in the component too.
 */
import { Figure, FigureView } from '@/cards/kit';
import { StarGiftRowCell } from '../../race/starGift';
import {
  Backdrop,
  Countdown,
  CountdownView,
  Enter,
  ETileListView,
  full,
  Glow,
  ink,
  List,
  Motes,
  Note,
  outlined,
  Panel,
  ref,
  size,
  Sprite,
  TextButton,
  Title,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { LyIPLinkGift } from './lyIPLinkGift';

/**
 * Height of the head. The panel starts at TITLE_BAR + HEAD, so a taller head shortens the list
 * instead of covering it.
 */
const HEAD = 330;

/** The chosen guest stands on a rock beside the gifts that their stars earn. */
export default (
  <node name="lyIPLinkGift" {...full}>
    <LyIPLinkGift
      lbTime={ref('lbTime', CountdownView)}
      card={ref('figure', FigureView)}
      scrollview={ref('list', ETileListView)}
    />
    <Backdrop scene="guestGifts" />
    <Motes color="#ffe6b0" y={300} reach={340} />
    <node top={TITLE_BAR} width={720} height={HEAD} safe>
      <Glow x={-180} y={20} width={460} color="#ffe6b0" />
      <node x={-180} y={-140} width={300} height={178}>
        <Sprite frame="crossover:isle" />
      </node>
      <node x={-180} y={-100}>
        <Enter from="pop" />
        <Figure scale={0.48} />
      </node>
      <node x={160}>
        <Enter from="right" />
        <Title name="cardName" y={78} size={size.name} width={360} height={60} />
        <Note name="cardStar" y={34} size={size.body} color={ink.gold} width={360} height={36} {...outlined} />
        <TextButton name="btnSelect" y={-34} width={250} />
        <Countdown name="lbTime" y={-100} color={ink.gold} />
      </node>
    </node>
    <Panel top={TITLE_BAR + HEAD} bottom={16} width={688} safe>
      <Enter delay={0.1} />
      <List top={14} bottom={14} left={16} right={16} gap={0}>
        <StarGiftRowCell />
      </List>
    </Panel>
    <TitleBar />
  </node>
);

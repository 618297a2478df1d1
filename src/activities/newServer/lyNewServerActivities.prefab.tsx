/*
 * Lays out the list of opening activities: a hero emblem in the 380 units below the title bar, and
 * the shelf of cards from there down. The emblem sits in a `hero` node of its own, which
 * `PfNewServerActivity` moves and scales to suit the length of the list.
 */
import {
  Backdrop,
  Countdown,
  Emblem,
  Enter,
  ETileListView,
  full,
  ink,
  List,
  outlined,
  ref,
  size,
  Sprite,
  Text,
  Title,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { CARD, PfNewServerActivity } from './pfNewServerActivity';

/**
 * `lb_time` and the countdown share one spot on the card, and only one of them is shown. The
 * countdown is anchored at its left edge, so its x of -304 equals a left margin of 32 on a card
 * 672 wide.
 */
export default (
  <node name="lyNewServerActivities" {...full}>
    <PfNewServerActivity svList={ref('shelf/list', ETileListView)} />
    <Backdrop scene="newWorld" />
    <node top={TITLE_BAR} height={380} safe>
      <node name="hero">
        <Emblem art="newWorld" width={310}>
          <Enter from="pop" />
        </Emblem>
      </node>
    </node>
    <node name="shelf" top={TITLE_BAR + 380} bottom={24} width={CARD.width} safe>
      <List {...full} empty="LYACTIVITIES_4">
        <node name="banner" {...CARD}>
          <node name="sp_bg" {...CARD}>
            <Sprite />
          </node>
          <Title name="title" align="left" left={32} y={60} width={400} height={60} {...outlined} />
          <Text name="desc" align="left" left={32} y={-4} size={size.small} width={360} height={64} {...outlined} />
          <Text
            name="lb_time"
            align="left"
            left={32}
            y={-72}
            size={size.small}
            color={ink.gold}
            width={400}
            {...outlined}
          />
          <Countdown anchorX={0} x={-304} y={-72} />
        </node>
      </List>
    </node>
    <TitleBar />
  </node>
);

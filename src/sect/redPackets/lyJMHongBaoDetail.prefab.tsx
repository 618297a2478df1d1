/*
 * Lays out the window that shows who has taken a share of a packet. Inside the `Letter` frame are
 * an effect, the player's own share with its icon, a progress line and a list whose rows are built
 * from `Receiver`. The script finds the nodes by name and sets their pictures and numbers.
 */
import { ETileListView, ink, List, Panel, ref, Rich, size, Skeleton, Sprite, Text, Title } from '@/ui/kit';
import { PlayerHead } from '@/player/head';
import { Letter } from './letter';
import { LyJMHongBaoDetail } from './lyJMHongBaoDetail';

/**
 * The icon spans 368 to 406 of the row's 520 and the number starts at 412, so the two read as one.
 * `bestTag` has a fixed text; the script only shows or hides it.
 */
const Receiver = () => (
  <Panel name="receiver" ground="rowPaper" width={520} height={86}>
    <PlayerHead left={14} scale={0.66} />
    <Text name="who" align="left" left={98} y={16} bold color={ink.dark} width={250} height={34} />
    <Text name="level" align="left" left={98} y={-18} size={size.note} color={ink.darkFaint} width={48} height={28} />
    <node name="bestTag" x={-34} y={-19} width={150} height={34}>
      <Sprite frame="ui:ink-stroke-red" />
      <Text tid="LYJMHONGBAODETAIL_1" size={size.note} width={110} height={28} y={1} />
    </node>
    <node name="icon" right={114} width={38} height={38}>
      <Sprite />
    </node>
    <Text name="money" align="left" left={412} size={size.large} bold color={ink.darkTitle} width={96} height={40} />
  </Panel>
);

/**
 * From `share` down the parts are stacked by hand: it ends at 396, the progress line runs from 408
 * to 444 and the panel starts at 456. Changing one height means moving what is below it to keep
 * the gaps of 12.
 */
export default (
  <node name="lyJMHongBaoDetail">
    <LyJMHongBaoDetail list={ref('list', ETileListView)} effect={ref('effect', Skeleton)} />
    <Letter>
      <node name="effect" y={60} scale={1.6}>
        <Skeleton path="spine/ui/burst" />
      </node>
      <node name="share" top={326} width={500} height={70}>
        <node name="shareIcon" x={-70} width={58} height={58}>
          <Sprite />
        </node>
        <Title name="own" size={size.title} width={480} height={66} />
      </node>
      <Rich name="progress" imageAtlas="items" top={408} size={size.small} width={520} height={36} />
      <Panel ground="inset" top={456} bottom={26} width={548}>
        <List top={8} bottom={8} width={532}>
          <Receiver />
        </List>
      </Panel>
    </Letter>
  </node>
);

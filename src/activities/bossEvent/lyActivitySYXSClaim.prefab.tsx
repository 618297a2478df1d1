/*
 * Lays out the dialog in which the boss offers his terms: his figure before a landscape, the
 * progress below him, a grid of terms and the button that lets him join. `LyActivitySYXSClaim`
 * fills the named nodes and repeats the one `Term` in `panel` for each row of the table.
 */
import { Figure } from '@/cards/kit';
import {
  CloseButton,
  Countdown,
  Enter,
  Glow,
  IconButton,
  ink,
  Layout,
  Mask,
  Panel,
  Rich,
  SignButton,
  size,
  Sprite,
  Stamp,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { LyActivitySYXSClaim } from './lyActivitySYXSClaim';

/**
 * One cell of the grid, filled by `drawTerm`. The button and the `received` stamp share the bottom
 * edge, and just one of them shows, so the stamp starts inactive. `boxBg` comes before `icon` in
 * order to glow behind it, and shows only while a reward waits to be claimed. The empty sprite
 * gets its frame from the term's first reward.
 */
const Term = () => (
  <node name="pfItem" width={212} height={214}>
    <Sprite frame="ui:row" />
    <Title name="title" top={10} size={size.body} width={196} height={34} />
    <Text name="text" top={46} size={size.note} color={ink.faint} width={194} height={54} />
    <node name="boxBg" x={-50} y={-22} width={96} height={96}>
      <Sprite frame="ui:glow-gold" />
    </node>
    <node name="icon" x={-50} y={-22} width={60} height={60}>
      <Sprite />
    </node>
    <Text name="num" x={0} y={-22} align="left" size={size.body} bold width={80} height={36} />
    <TextButton small name="btnType" tid="sameless_2" metal="jade" bottom={10} width={150} height={52} />
    <Stamp name="received" tid="sameless_1" bottom={12} active={false} />
  </node>
);

/** He listens, with his weapons lowered, while the terms lie before him. */
export default (
  <node name="lyActivitySYXSClaim">
    <LyActivitySYXSClaim />
    <Panel name="sheet" ground="dialog" width={696} height={1080}>
      <node top={12} left={12} right={12} height={426}>
        <Mask />
        <node y={-20} width={720} height={1440}>
          <Sprite frame="sprite/landscape/changyang" />
        </node>
      </node>
      <node y={140}>
        <Enter from="pop" />
        <Glow y={170} width={560} color="#ff9a5a" />
        <Figure scale={0.38} />
      </node>
      <Countdown name="timeDesc" top={26} />
      <SignButton name="btnClose" sign="close" top={8} right={8}>
        <CloseButton />
      </SignButton>
      <IconButton name="btnDetail" icon="ui:icon-book-cover" tid="SYXS_STORY" x={-276} y={250} />
      <Rich name="progress" y={76} color={ink.gold} size={size.body} width={400} />
      <node name="panel" y={-170} width={660} height={440}>
        <Layout type="grid" spacingX={10} spacingY={10} />
        <Term />
      </node>
      <TextButton name="btnGetReward" tid="SYXS_JOIN" bottom={32} width={320} height={84} />
    </Panel>
  </node>
);

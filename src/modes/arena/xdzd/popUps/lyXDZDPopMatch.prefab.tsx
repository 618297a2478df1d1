/*
 * Lays out the announcement of a match: two players with crossed swords between them, the possible
 * prize and a button to the stands. The script fills the players by their position among the
 * children of "sides", so the left one must stay first.
 */
import { GoodsRow } from '@/items/kit';
import { PlayerFigure } from '@/player/head';
import { Glow, ink, Note, type Place, size, Sprite, Text, TextButton } from '@/ui/kit';
import { SIDE_COLORS } from '../bets/guessSide';
import { LyXDZDPopMatch } from './lyXDZDPopMatch';
import { PopUpSheet } from './popUpSheet';

/**
 * Both sides use the same node names, which works because the script looks them up within one side
 * at a time. The index is taken out of the props and just picks the glow's colour.
 */
const Side = ({ side, ...place }: Place & { side: 0 | 1 }) => (
  <node name="side" {...place}>
    <Glow color={SIDE_COLORS[side]} y={120} width={420} />
    <PlayerFigure scale={0.36} />
    <Text name="name" y={-30} bold width={260} height={38} outline={2} outlineColor={ink.rim} />
    <node x={-60} y={-68} width={26} height={26}>
      <Sprite frame="ui:icon-swords-emblem" />
    </node>
    <Text name="ce" x={-40} y={-68} align="left" size={size.small} color={ink.gold} width={140} height={32} />
  </node>
);

export default (
  <node name="lyXDZDPopMatch">
    <LyXDZDPopMatch />
    <PopUpSheet tid="LYXDZDPOP_4" height={760}>
      <node name="sides" y={-16}>
        <Side side={0} x={-160} />
        <Side side={1} x={160} />
      </node>
      <node y={90} width={80} height={80}>
        <Sprite frame="ui:icon-crossed-swords" />
      </node>
      <Note name="prizeNote" tid="LYXDZDPOP_5" y={-136} color={ink.text} width={400} height={34} />
      <GoodsRow y={-208} align="center" />
      <TextButton name="btnGo" tid="PFXDZDDATING_5" y={-314} width={300} />
    </PopUpSheet>
  </node>
);

/*
 * Lays out the result of a contest as three places with head, name, level and rank badge. The
 * order of the places is the order of the ranking, since the script gives row 0 to the first
 * child, whatever its position on the screen.
 */
import { PlayerHead } from '@/player/head';
import { Glow, ink, Panel, size, Sprite, Text } from '@/ui/kit';
import { LyXDZDPopRank } from './lyXDZDPopRank';
import { PopUpSheet } from './popUpSheet';

/** The first in the middle, the second left and the third right. */
const PLACES = [
  { x: 0, y: 40, scale: 1.25 },
  { x: -214, y: -10, scale: 1 },
  { x: 214, y: -30, scale: 1 },
];

/**
 * The index drives the differences between places: index 0 gets the frame "ui:rank-1" and is the
 * one with a glow behind it.
 */
export default (
  <node name="lyXDZDPopRank">
    <LyXDZDPopRank />
    <PopUpSheet tid="LYXDZDPOP_6" height={620}>
      <Text name="lb_time" y={226} color={ink.gold} width={600} height={40} />
      <node name="places">
        {PLACES.map(({ scale, ...place }, index) => (
          <node {...place}>
            {!index && <Glow color="#ffeab8" width={420} />}
            <Panel ground="row" y={-110} width={200} height={116} />
            <PlayerHead scale={scale} canTouch />
            <node x={-62} y={46} width={56} height={56}>
              <Sprite frame={`ui:rank-${index + 1}`} />
            </node>
            <Text name="name" y={-92} bold width={186} height={38} />
            <Text name="lv" y={-132} size={size.small} color={ink.faint} width={186} height={32} />
          </node>
        ))}
      </node>
    </PopUpSheet>
  </node>
);

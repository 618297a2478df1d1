/*
 * Draws a tournament bracket and fills it with players. BracketOf builds the static nodes from a
 * plan, with lines and places in the plan's order, and Bracket later fills them by index from the
 * slots that slotsOf derives from the matches. Nodes and slots must therefore come from the same
 * plan.
 */
import { gui } from '@/game';
import { fill, part, stopTweens, tween } from '@/ui';
import { EFightSubType, EFightType } from '@/battle/sim/kinds/fightTypes';
import { PfHeadInfo, PlayerHead } from '@/player/head';
import { UIComponentBase } from '@/ui/frame/base/uiComponentBase';
import { Glow, ink, type Place, SignButton, size, Sprite, Text } from '@/ui/kit';
import type { XdzdMatch } from '../xdzdProto';
import { type BracketPlan, FINAL, GROUP, slotsOf } from './brackets';

const [LIT, DARK] = ['#ffe2a0', '#5d5a86'];
/**
 * Added to the length of both parts of a line, so that each reaches half a thickness past its ends
 * and the corner is filled.
 */
const THICK = 5;

/** A bracket with its players. Where nobody stands yet hangs an unlit lantern. The lines of the winners are lit. */
export class Bracket extends UIComponentBase {
  /**
   * BracketOf passes the same flag that it builds the nodes by. That keeps nodes and slots equal
   * in number: 15 for a group, 7 for the final.
   */
  isFinal = false;

  show(matches: readonly XdzdMatch[]): void {
    const plan = this.isFinal ? FINAL : GROUP;
    const slots = slotsOf(plan, matches);
    const players = part(this, 'players').children;
    const lines = part(this, 'lines').children;
    slots.forEach(({ info, fightId, hasLost, num, match }, index) => {
      const cell = players[index]!;
      // A match counts as decided once one of its two slots has lost. If slot 9 has lost match 4,
      // the line of slot 8 is lit and that of slot 9 stays dark.
      const isDecided = slots.some((other) => other.match === match && other.hasLost);
      // The winner's place comes last and has no line, as nothing follows it.
      if (lines[index])
        for (const line of lines[index]!.children)
          fill(line, { '.': { color: info && isDecided && !hasLost ? LIT : DARK } });
      part(cell, 'pfHeadInfo', PfHeadInfo).init({ icon: info?.userInfo?.icon, uid: info?.userInfo?.uid });
      // In a group, slots 0, 8, 12 and 14 carry the numbers 32, 16, 8 and 4; the others get an
      // empty text.
      fill(cell, {
        pfHeadInfo: { show: !!info, grey: hasLost },
        name: { text: info?.userInfo?.name ?? '', color: hasLost ? ink.faint : ink.text },
        empty: !info,
        light: !!info && !hasLost,
        // The first place of a round tells how many come so far.
        num: slots.findIndex((other) => other.num === num) === index ? num : '',
        btnDetail: {
          show: !!fightId,
          click: () => {
            const { XDZD: fightType } = EFightType;
            if (fightId) gui.openLayer('lyFightDetail', { fightId, fightType, subFightType: EFightSubType.XDZD });
          },
        },
      });
      const effect = part(cell, 'effect');
      const delay = plan.delays[match];
      // The bracket may be drawn again while a glow is still running, so the old tween is stopped
      // and the glow reset before a new one starts.
      stopTweens(effect);
      effect.opacity = 0;
      // A flash takes one second and the delays of a group are 0, 1 and 2, so the rounds light up
      // one after another. First-round places have no earlier fight and stay dark, while the
      // winner's glow remains at 170.
      if (fightId && delay !== undefined)
        tween(effect)
          .delay(delay)
          .to(0.2, { opacity: 255 })
          .to(0.8, { opacity: index === slots.length - 1 ? 170 : 0 })
          .start();
    });
  }
}

/** A line leads up or down from a place, and then across to that of the next round. */
function linesOf({ places, feeders, rankNums }: BracketPlan) {
  // The match that this one's winner goes on to; NaN for the last match, which feeds no other.
  const matchAfter = (match: number) =>
    Number(Object.keys(feeders).find((next) => feeders[Number(next)]!.includes(match)));
  // Slot 2 of a group belongs to match 1, the second feeder of match 4, so its line leads to place
  // 2 * 4 + 1 = 9. The last match leads to the winner's place instead, and the check for it must
  // come first because there is no feeder entry to look up.
  return places.slice(0, -1).map(([x, y], slot) => {
    const match = Math.floor(slot / 2);
    const next = match === rankNums.length - 2 ? places.length - 1 : undefined;
    const following = matchAfter(match);
    const [toX, toY] = places[next ?? 2 * following + feeders[following]!.indexOf(match)]!;
    return { x, y, toX, toY };
  });
}

export const BracketOf = ({ isFinal = false, ...place }: Place & { isFinal?: boolean }) => {
  const plan = isFinal ? FINAL : GROUP;
  const last = plan.places.length - 1;
  return (
    <node width={700} height={770} {...place}>
      <Bracket isFinal={isFinal} />
      <node name="lines">
        {linesOf(plan).map(({ x, y, toX, toY }) => (
          <node>
            <node x={x} y={(y + toY) / 2} width={THICK} height={Math.abs(toY - y) + THICK}>
              <Sprite frame="ui:white" color={DARK} />
            </node>
            <node x={(x + toX) / 2} y={toY} width={Math.abs(toX - x) + THICK} height={THICK}>
              <Sprite frame="ui:white" color={DARK} />
            </node>
          </node>
        ))}
      </node>
      <node name="players">
        {plan.places.map(([x, y], index) => (
          <node x={x} y={y} width={112} height={112} scale={index === last ? 1.2 : 1}>
            <Glow name="effect" color={LIT} width={230} opacity={0} />
            <Glow name="light" color={LIT} width={190} />
            <node name="empty" width={80} height={99}>
              <Sprite frame="sprite/xdzd/lantern" />
              <Text name="num" size={size.large} bold color={ink.text} width={70} height={44} />
            </node>
            <PlayerHead scale={0.84} canTouch />
            {index === last && (
              <node y={58} width={44} height={44}>
                <Sprite frame="ui:icon-laurel-crown" color={ink.gold} />
              </node>
            )}
            <Text
              name="name"
              y={-58}
              size={size.note}
              outline={2}
              outlineColor={ink.rim}
              width={124}
              height={28}
              wrap={false}
            />
            <SignButton name="btnDetail" sign="battle" x={42} y={36} scale={0.56} />
          </node>
        ))}
      </node>
    </node>
  );
};

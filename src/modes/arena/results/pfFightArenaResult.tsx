import { colorStr, gutil_char } from '@/game';
import { Component, fill } from '@/ui';
import { Panel, type Place, ref, Rich, size, Text } from '@/ui/kit';
import { labelled } from '@/core/text/punctuation';
import { byLanguage } from '@/core/text/byLanguage';
import { type HeadInfo, PfHeadInfo, PlayerHead } from '@/player/head';

/** One duellist after the duel, as the server describes him. */
export interface ArenaSide extends HeadInfo {
  name?: string;
  /** -1 for an unranked player. */
  rank?: number;
  score?: number;
  modScore?: number;
}

/** What the server says of a duel. */
export interface ArenaExt {
  self?: ArenaSide;
  target?: ArenaSide;
  /** How many places the player has risen; negative for a fall. */
  modRank?: number;
}

export const GAIN = '#65c363';
export const LOSS = '#e82e2e';
const WON = { label: '#c9be99', name: '#cbaa5f' };
const LOST = { label: '#bcbed0', name: '#dddde1' };

/** A change in round brackets, such as "(+15)". */
export const changeOf = (change: number, color: string): string => {
  const text = `${change > 0 ? '+' : ''}${change}`;
  return colorStr(byLanguage(`（${text}）`, ` (${text})`), color);
};

/** Both duellists with their scores and what the duel has changed. */
export class PfFightArenaResult extends Component {
  m1!: PfHeadInfo;
  m2!: PfHeadInfo;

  showArenaResult({ self, target }: ArenaExt, isWin = true): void {
    this.node.active = true;
    if (self) this.showSide('m1', self, isWin, isWin ? GAIN : LOSS);
    if (target) this.showSide('m2', target, isWin, isWin ? LOSS : GAIN);
  }

  private showSide(slot: 'm1' | 'm2', side: ArenaSide, isWin: boolean, changeColor: string): void {
    const { name = '', score = 0, modScore = 0 } = side;
    const colors = isWin ? WON : LOST;
    this[slot].init(side);
    fill(this, {
      [`${slot}Name`]: { text: name, color: colors.name },
      [`${slot}Score`]:
        colorStr(labelled(gutil_char('sameless_70').trim(), String(score)), colors.label) +
        changeOf(modScore, changeColor),
    });
  }
}

const Side = ({ slot, x }: { slot: 'm1' | 'm2'; x: number }) => (
  <node name={slot} x={x}>
    <PlayerHead y={40} scale={0.88} />
    <Text name={`${slot}Name`} y={-34} bold width={270} height={34} wrap={false} />
    <Rich name={`${slot}Score`} y={-66} size={size.small} width={290} />
  </node>
);

export const ArenaResult = (place: Place) => (
  <Panel name="arenaItem" ground="soft" width={640} height={190} {...place}>
    <PfFightArenaResult m1={ref('./m1/pfHeadInfo', PfHeadInfo)} m2={ref('./m2/pfHeadInfo', PfHeadInfo)} />
    <Side slot="m1" x={-158} />
    <Text tid="LYFIGHTSUCCESSARENA_1" size={size.title} bold y={24} width={80} height={50} />
    <Side slot="m2" x={158} />
  </Panel>
);

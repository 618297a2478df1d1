import { gutil_char } from '@/game';
import { Component, fill, part } from '@/ui';
import { Bar, Head, ink, type Place, Rich, size, Text } from '@/ui/kit';
import { fightDataMgr } from '@/battle/flow/fightDataMgr';
import type { FightResult, FightRole } from '@/battle/flow/flowTypes';
import { getFightTypeKey } from '@/battle/sim/kinds/fightProto';
import { parseJsonRecord } from '@/core/data/json';
import { labelled } from '@/core/text/punctuation';
import { colorStr } from '@/core/text/richText';
import { PfHeadInfo } from '@/player/head';
import { healthOf } from '../duelRules';

const [GAIN, WON, LOST] = [
  '#65c363',
  { label: '#c9be99', name: '#cbaa5f' },
  { label: '#bcbed0', name: '#dddde1' },
] as const;

/** Both players of a duel, with what is left of their teams and the score. */
export class PfFightGuildFightResult extends Component {
  showResult({ fightType, subFightType, preScore = 0, ext }: FightResult, isWin = true): void {
    this.node.active = true;
    const { jf = 0 } = parseJsonRecord<{ jf: number }>(ext as string | undefined);
    const record = fightDataMgr.getItem(getFightTypeKey(fightType, subFightType ?? 0));
    const { self = [], target = [] } = record?.getCurInfo() ?? {};
    const look = isWin ? WON : LOST;
    this.showSide('m1', record?.getRoleInfo(0), healthOf(self), look.name);
    this.showSide('m2', record?.getRoleInfo(1), healthOf(target), look.name);
    const scoreLine = (key: string, score: number) =>
      colorStr(labelled(gutil_char(key).trim(), ''), look.label) + colorStr(`+${score}`, GAIN);
    fill(this, { m1Score: scoreLine('LYGUILDFIGHT_55', preScore + jf), m2Score: scoreLine('sameless_70', jf) });
  }

  private showSide(side: 'm1' | 'm2', role: FightRole | undefined, health: number, color: string): void {
    const bar = side === 'm1' ? 'ProgressBar1' : 'ProgressBar2';
    if (role) {
      const { icon, headIconFrame } = role;
      part(this, `${side}Head`, PfHeadInfo).init({ icon: Number(icon) || undefined, headIconFrame });
      fill(this, { [`${side}Name`]: { text: role.name ?? '', color } });
    }
    fill(this, { [bar]: { progress: health, text: `${Math.ceil(100 * health)}%` } });
  }
}

const Side = ({ side, bar, x }: { side: 'm1' | 'm2'; bar: string; x: number }) => (
  <node name={`side-${side}`} x={x} width={310} height={230}>
    <Head name={`${side}Head`} y={66}>
      <PfHeadInfo />
    </Head>
    <Text name={`${side}Name`} y={-8} bold width={300} height={38} />
    <Bar name={bar} look={side === 'm1' ? 'jade' : 'red'} text="" y={-48} width={250} />
    <Rich name={`${side}Score`} y={-90} size={size.body} width={300} height={40} color={ink.text} />
  </node>
);

export const GuildFightResult = (place: Place) => (
  <node name="resultItem" width={640} height={230} {...place}>
    <PfFightGuildFightResult />
    <Side side="m1" bar="ProgressBar1" x={-160} />
    <Side side="m2" bar="ProgressBar2" x={160} />
  </node>
);

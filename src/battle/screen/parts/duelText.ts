import { colorStr, EXlsName, gutil_char, gxls } from '@/game';
import { BASE_VALUE } from '@/core/constants/numbers';
import { ink } from '@/ui';

/** By how much the attributes of a long battle have grown in a round, counted from 1. */
export function duelText(fightType: number, round: number): string {
  const { duel = [], duleRound = 0 } = gxls.getter.getByIdAndName(EXlsName.FIGHT_TYPE_PARA, fightType) ?? {};
  const lines = duel.map(([attr = 0, value = 0]) => {
    const percent = (100 * Math.abs(value) * Math.max(1, round + 1 - duleRound)) / BASE_VALUE;
    const change = gutil_char(value > 0 ? 'sameless_124' : 'sameless_125');
    return gxls.getter.getAttrNameById(attr, 'name') + change + colorStr(`${percent}%`, ink.good);
  });
  return lines.length ? `<outline color=black width=1>${lines.join('\n')}</>` : '';
}

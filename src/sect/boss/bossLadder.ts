import { EXlsName, type Goods, goodsOf, gutil_char, gxls, sprintf_g } from '@/game';
import { leaderOf } from '@/battle/flow/enemySide';
import { rowsOf } from '@/config/lookups/tableRows';
import type { DaoChang } from './bossRules';

export enum EBossState {
  DEFEATED = -1,
  OPEN = 0,
  LOCKED = 1,
}

export interface BossEntry {
  id: number;
  name: string;
  levelName: string;
  /** The card whose figure it has. */
  cardSprite: number;
  battleReward: readonly Goods[];
  killReward: readonly Goods[];
  /** What it has left; -1 while it is locked. */
  hp: number;
  fullHp: number;
  monsterTeam: number;
  state: EBossState;
}

/** All beasts as the sect has left them, and the position of the one to show first. */
export function ladderOf({ id: present = 1, hp: left }: DaoChang = {}): { bosses: BossEntry[]; current: number } {
  const { DEFEATED, OPEN, LOCKED } = EBossState;
  let current = 0;
  const bosses = rowsOf(EXlsName.JIE_MENG_DC).map(({ id, monsterTeam, cardSprite, reward, killReward }, position) => {
    const fullHp = gxls.getter.getMonsterTeamHp(monsterTeam);
    const isFelled = id < present || (id === present && left === 0);
    const isOpen = !isFelled && (id === present || left === 0);
    const state = isFelled ? DEFEATED : isOpen ? OPEN : LOCKED;
    if (id === present || (isOpen && id > present)) current = position;
    return {
      id,
      monsterTeam,
      cardSprite,
      fullHp,
      state,
      name: gutil_char('LYZMDC_27') + leaderOf(monsterTeam).name,
      levelName: sprintf_g('sameless_36', id),
      battleReward: goodsOf(reward),
      killReward: goodsOf(killReward),
      hp: isFelled ? 0 : !isOpen ? -1 : id === present ? (left ?? fullHp) : fullHp,
    };
  });
  return { bosses, current };
}

import type { CardOptions } from '@/cards/formulas/cardAccessor';
import { registerAccessor, TableAccessor } from '@/config/accessor';
import type { AttributeCell } from '@/config/rows/cards';
import type { RowOf } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { BASE_VALUE } from '@/core/constants/numbers';
import type { CardRecord } from '../sim/terms/battleInput';
import { EPositionType } from '../sim/terms/buffTerms';

/** A monster team with its level and star settled. The rate scales all attributes, in parts of 10000. */
export type ResolvedTeam = [id: number, level: number, star: number, rate: number];
/** A team's id, or the team resolved; some callers leave out the rate. */
export type MonsterTeam = number | readonly [id: number, level: number, star: number, rate?: number];

/** A monster's remaining state in a team that is fought over several battles. */
export interface MonsterState {
  id: number;
  curHp?: number;
  curMp?: number;
}

type PositionCell = [position: number, id: number][] | undefined;

/** Builds monster teams for battle. A monster is a card without a player. */
export class Monster extends TableAccessor {
  /** A team that follows the player's level has no level of its own, so it is accepted only with `checkLevel` off. */
  getMonsterTeamById(id: number, checkLevel = true, extraRate = 0): ResolvedTeam {
    const { lv, star, rate } = teamRow(this, id);
    if (checkLevel && !(lv && lv !== -1)) throw new Error(`monsterTeam lv error: ${id}`);
    return [id, Number(lv), Number(star), Number(rate) + extraRate];
  }

  /** Resolves a team at its own level or, if it has none, at the player's. */
  transformMonsterTeam(team: MonsterTeam, opts: { roleLv?: number; rate?: number }): ResolvedTeam {
    const scale = opts.rate ? opts.rate / BASE_VALUE : 1;
    const [id, level, star, rate = BASE_VALUE] = typeof team === 'number' ? this.getMonsterTeamById(team, false) : team;
    if (level > 0 && star > 0 && rate > 0) return [id, level, star, Math.ceil(rate * scale)];

    if (!opts.roleLv) throw new Error(`opts.roleLv not exist: ${JSON.stringify(opts)}`);
    const row = this.xlsMethod.getByIdAndName(EXlsName.MONSTER_LEVEL, opts.roleLv);
    if (!row) throw new Error(`mlInfo not exist: ${opts.roleLv}`);
    const hard = Math.ceil(((rate * row.hard) / BASE_VALUE) * scale);
    return [id, level > 0 ? level : Number(row.level) || 1, star > 0 ? star : Number(row.star) || 1, hard];
  }

  /** Builds the team's monsters in position order, skipping empty positions. */
  getMonsterTeam(team: MonsterTeam, states: readonly MonsterState[] = [], positionFactor = 1): CardRecord[] {
    const [id, lv, star, rate] = typeof team === 'number' ? this.getMonsterTeamById(team) : team;
    const row = this.xlsMethod.getByIdAndName(EXlsName.MONSTER_TEAM, id);
    const monsters = this.xlsMethod.xlxItem2Array(row?.cards);
    if (!row || !monsters.length) throw new Error(`monsterTeam id no exist: ${id}`);
    return monsters.flatMap((monster, index) => {
      if (!monster) return [];
      const position = index + 1;
      const { curHp, curMp } = states.find((state) => state.id === monster) ?? {};
      const attr = this.xlsMethod.addAttrsByXlsGoods(
        this.getConfigByPosition(row.attr, position, EXlsName.GLOBAL_ATTR, 'attr') as AttributeCell,
      );
      const skillIds = this.xlsMethod.xlxItem2Array(
        this.getConfigByPosition(row.skill, position, EXlsName.GLOBAL_SKILL, 'skill'),
      );
      return [this.getMonster(monster, position * positionFactor, { curHp, curMp, rate, lv, star, attr, skillIds })];
    });
  }

  /** Looks up the row that `list` names for a position, and returns one of its cells. */
  getConfigByPosition<N extends typeof EXlsName.GLOBAL_ATTR | typeof EXlsName.GLOBAL_SKILL, C extends keyof RowOf<N>>(
    list: PositionCell,
    position: number,
    table: N,
    cell: C,
  ): RowOf<N>[C] | [] {
    const id = list?.find(([each]) => each === position)?.[1];
    return this.xlsMethod.getByIdAndName(table, id)?.[cell] ?? [];
  }

  getMonster(id: number, position: number = EPositionType.ONE, options: CardOptions = {}): CardRecord {
    const row = this.xlsMethod.getByIdAndName(EXlsName.GLOBAL_MONSTER, id);
    if (!row) throw new Error(`none monsterTeam ${id}`);
    const attrScales = this.xlsMethod.addAttrsByXlsGoods(row.attr);
    const card = this.xlsMethod.getCard(row.card, {
      ...options,
      lv: row.lv || options.lv,
      star: row.star || options.star,
      position,
      attrScales,
    });
    return { ...card, id };
  }

  getBossId(id: number): number {
    return Number(teamRow(this, id).bossId);
  }

  getMonsterTeamHp(team: MonsterTeam): number {
    return this.getMonsterTeam(team).reduce((sum, { baseAttr }) => sum + (baseAttr.hp ?? 0), 0);
  }

  /** The recommended combat power for fighting this team. */
  calcMonsterTeamCE(team: MonsterTeam, states: readonly MonsterState[] = []): number {
    return this.xlsMethod.calcICardsCE(this.getMonsterTeam(team, states));
  }
}

function teamRow({ xlsMethod }: TableAccessor, id: number): RowOf<typeof EXlsName.MONSTER_TEAM> {
  const row = xlsMethod.getByIdAndName(EXlsName.MONSTER_TEAM, id);
  if (!row) throw new Error(`monsterTeam id not exist: ${id}`);
  return row;
}

registerAccessor('Monster', Monster);

declare module '@/config/accessor' {
  interface Accessors extends Monster {}
}

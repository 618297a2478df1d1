import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { parseEntry } from '../rows/parseSkill';
import type { BattleAttr } from '../terms/attrName';
import type { BattleOptions } from '../terms/battleInput';
import type { EFightType } from './fightTypes';

/** The options that the server sets for a battle. `seeds` is the random seed. */
export interface BattleRules extends Pick<BattleOptions, 'isPvp' | 'round' | 'duel'> {
  seeds: number;
}

declare module '@/config/tables' {
  interface Tables {
    fightTypePara: FightTypeRow;
  }
}

/** The settings of one battle type. */
export interface FightTypeRow {
  id: EFightType;
  /** The formation that fights. */
  formation: number;
  /** The sub-kind, where the kind has just one. */
  subtype?: number;
  /** Whether a lost battle can be retried immediately, and whether a won one can be replayed. */
  reFight?: 1;
  replay?: 1;
  /** From this round on these attributes grow, so that long battles end. */
  duleRound?: number;
  duel?: number[][];
}

/** Client and server compute a battle from these options. */
export function battleOptionsOf({ seeds, isPvp, round, duel }: BattleRules): BattleOptions {
  return { ...gxls.getter.getByIdAndName(EXlsName.FIGHT_PARA, 1)!, seed: seeds, isPvp, round, duel };
}

export function duelOf(type: EFightType): BattleOptions['duel'] {
  const { duel = [], duleRound = 0 } = gxls.getter.getByIdAndName(EXlsName.FIGHT_TYPE_PARA, type) ?? {};
  if (!duel.length) return undefined;
  const entryOf = ([id = 0, value = 0]: number[]) =>
    parseEntry({ key: gxls.getter.getAttrNameById(id) as BattleAttr, value }, `FIGHT_TYPE_PARA ${type}`);
  return { round: duleRound, ext: duel.map(entryOf) };
}

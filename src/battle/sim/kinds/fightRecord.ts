import { parseJsonList, parseJsonRecord } from '@/core/data/json';
import type { UnitInfo } from '../fightManager';

/** One side of a stored battle, as the server keeps it: its units as JSON texts. */
export interface StoredSide<Role = unknown> {
  role: Role;
  cardsAttackInfo?: string;
  roleAttackInfo?: string;
  /** The mode's data on this side, as JSON. */
  ext?: string;
}

export interface StoredRecord<Role = unknown> {
  selfShow: StoredSide<Role>;
  targetShow: StoredSide<Role>;
  isWin: boolean;
}

export interface ShownSide<Role = unknown> {
  role: Role;
  cards: UnitInfo[];
  roleAttackInfo: Partial<UnitInfo>;
}

/** The parameters of the battle-record screen. */
export interface ShownRecord<Role = unknown> {
  type: number;
  selfShow: ShownSide<Role>;
  targetShow: ShownSide<Role>;
  isWin: boolean;
}

export function fightRecordParse<Role>(
  type: number,
  { selfShow, targetShow, isWin }: StoredRecord<Role>,
): ShownRecord<Role> {
  return { type, selfShow: parseSide(selfShow), targetShow: parseSide(targetShow), isWin };
}

function parseSide<Role>({ role, cardsAttackInfo, roleAttackInfo }: StoredSide<Role>): ShownSide<Role> {
  return { role, cards: parseJsonList(cardsAttackInfo), roleAttackInfo: parseJsonRecord<UnitInfo>(roleAttackInfo) };
}

/** Where things stand on the battle panel, and in which order they are drawn. The origin is the middle of the screen. */
import type { Point } from '@/engine/math';
import { ECardSimpleType } from '../flow/flowTypes';
import { CampType, ROLE_ID } from './stageTypes';

export const ORIGIN: Readonly<Point> = { x: 0, y: 0 };

/** Where the two roles stand on their boards, own side first. */
export const BoardPos: readonly [Point, Point] = [
  { x: -292, y: -686 },
  { x: 292, y: 228 },
];

/** The middle of each formation and of the field, by `CampType`. */
export const CampCentre: readonly [Point, Point, Point] = [{ x: 0, y: -312 }, ORIGIN, { x: -44, y: 262 }];

/** The slot of a figure that has its side to itself. */
export const LONE_SLOT = 0;

/** A hit position lies this far below a combatant's middle. Effects stand on it, and missiles aim this far above it. */
export const HIT_HEIGHT = 100;

/** The length at which an effect that links a caster to its target is drawn. */
export const LINK_LENGTH = 400;

const COLUMN_GAP = 184;
const ROW_GAP = 250;

/** A figure stands on its position, a token is centred on it. */
export function middleHeight(slot: number, simple: ECardSimpleType): number {
  if (simple === ECardSimpleType.CARD) return 0;
  if (slot === ROLE_ID) return 120;
  return slot === LONE_SLOT ? 230 : 100;
}

/** The position of a formation slot (1 to 6, `LONE_SLOT` or the role's -1), or with `isTarget` its hit position. */
export function formatPos(slot: number, camp: CampType, simple: ECardSimpleType, isTarget = false): Point {
  if (slot === ROLE_ID) return { ...BoardPos[camp / 2]! };
  const centre = CampCentre[camp];
  const forwards = camp === CampType.RIGHT ? -1 : 1;
  const x = slot === LONE_SLOT ? 0 : centre.x + (((slot - 1) % 3) - 1) * COLUMN_GAP;
  const y = slot === LONE_SLOT ? centre.y : centre.y + forwards * (slot <= 3 ? 0.5 : -0.5) * ROW_GAP;
  return { x, y: y - (isTarget ? HIT_HEIGHT : middleHeight(slot, simple)) };
}

/** Where the name of a talent or an artifact appears. It keeps clear of the bars, so on a token it replaces the name. */
export function labelPos(slot: number, camp: CampType, simple: ECardSimpleType): Point {
  const { x, y } = formatPos(slot, camp, simple);
  if (slot === ROLE_ID) return { x, y: y + (camp === CampType.RIGHT ? 42 : 110) };
  return { x, y: y + (simple === ECardSimpleType.CARD ? -110 : middleHeight(slot, simple)) };
}

/** Drawing priorities on the battle panel. The darkening mask lies at `MASK`. */
export const FightPriority = {
  BOARD: 1,
  ROLE: 2,
  POS6: 16,
  EFFECT: 30,
  /** The priority of a token's bars while it is hit. */
  BARS: 40,
  /** The priority of a card while it attacks. */
  CASTER: 16 + 8,
  MASK: 100,
  FLOAT: 300,
} as const;

/** On the enemy side the front row is the nearer one, so it is drawn over the back row. */
export function actorPriority(slot: number, camp: CampType): number {
  if (slot === ROLE_ID) return FightPriority.ROLE;
  return FightPriority.POS6 - (camp === CampType.RIGHT ? slot : 6 - slot);
}

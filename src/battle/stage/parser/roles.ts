import { gxls } from '@/config/gxls';
import { getClothesSpineName, getShowSelfRole } from '@/config/lookups/figure';
import { getTxt } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import type { Point } from '@/engine/math';
import { ECardSimpleType, type FightRole } from '../../flow/flowTypes';
import { formatPos } from '../layout';
import { type CampType, ROLE_ID } from '../stageTypes';

/** How a side's role is drawn. An empty name stands for a part that it doesn't have. */
export interface RoleInfo {
  /** The leader's card or the player's model. */
  rawId: number;
  camp: CampType;
  pos: Point;
  spine: string;
  /** The board's skeleton and its picture. */
  board: string;
  plat: string;
}

/** The default model, clothes and board. */
const PLAIN = 1001;

function figureOf({ gender, clothes }: FightRole, actor: number): string {
  if (gender || actor === PLAIN) return getClothesSpineName(gender ?? getShowSelfRole().gender, clothes || PLAIN);
  const card = gxls.getter.getByIdAndName(EXlsName.CARD_BASE, actor);
  return getTxt(EXlsName.ACTOR_BASE, actor, 'actorModel') || (card?.cardModel ?? '');
}

/** A player always has a figure, any other role needs a model. Only a side of tokens shows it, and a boss has no board. */
export function parseRole(role: FightRole, camp: CampType, simple: ECardSimpleType): RoleInfo | undefined {
  if (!role.model && !role.gender) return undefined;
  const rawId = role.model?.actor || PLAIN;
  const hasBoard = simple !== ECardSimpleType.BOSS;
  const ofBoard = (column: string) => (hasBoard ? getTxt(EXlsName.ACTOR_PLAT, role.plat || PLAIN, column) : '');
  return {
    rawId,
    camp,
    pos: formatPos(ROLE_ID, camp, simple),
    spine: simple === ECardSimpleType.CARD ? figureOf(role, rawId) : '',
    board: ofBoard('platSpine') || (hasBoard ? 'zhantai' : ''),
    plat: ofBoard('platSprite'),
  };
}

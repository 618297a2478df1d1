/*
 * Plays a battle between two configured monster teams. The parameters are resolved to an own and
 * an enemy team row, each row becomes a side of plain cards, and both sides go to `playLocal`. The
 * roles come from `localRole`, so the player's own cards and artifacts have no part in it.
 */
import { EXlsName, gutil_char, gxls } from '@/game';
import type { MonsterTeamRow } from '@/config/rows/monsters';
import { EGender } from '@/core/constants/gameCodes';
import { userMgr } from '@/player/userMgr';
import { IFightController } from '../controllers/iFightController';
import { leaderOf } from '../enemySide';
import { ECardSimpleType, type FightParams, type FightRole, type FightSide, type PrepareData } from '../flowTypes';
import { localRole } from './localSides';

declare module '../flowTypes' {
  interface FightParams {
    /** A preview: the link whose teams "shenMoPreview" lists, or the own and the enemy monster team. */
    linkId?: number;
    sFormation?: number;
    eFormation?: number;
    /** The player's look in a preview. */
    clothes?: number;
    gender?: EGender;
  }
}

declare module '@/config/tables' {
  interface GlobalParams {
    shenMoPreview: [linkId: number, ownTeam: number, enemyTeam: number][];
  }
}

const DEFAULT_LOOK = 1001;

/**
 * Two explicit ids win, but only if both are set; otherwise the row of the link is used without
 * its first element. A row [7, 1001, 1002] gives teams 1001 and 1002 for link 7. An unknown link
 * gives an empty list.
 */
function teamsOf({ linkId, sFormation, eFormation }: FightParams): (MonsterTeamRow | undefined)[] {
  const listed = gxls.getter.getGlobalParamById('shenMoPreview')?.find(([link]) => link === linkId);
  const ids = sFormation && eFormation ? [sFormation, eFormation] : (listed?.slice(1) ?? []);
  return ids.map((id) => gxls.getter.getByIdAndName(EXlsName.MONSTER_TEAM, id));
}

/** The team's monsters fight as their plain cards. */
function sideOf({ cards, lv, star }: MonsterTeamRow, role: FightRole): FightSide {
  // A team row may have 0 here, which is raised to 1.
  const options = { lv: Math.max(lv, 1), star: Math.max(star, 1) };
  const records = cards.flatMap((monster, index) => {
    const row = gxls.getter.getByIdAndName(EXlsName.GLOBAL_MONSTER, monster);
    // The position comes from the index in the row, so an unknown monster leaves a gap: with the
    // second of three missing, the others stand at 1 and 3.
    return row ? gxls.getter.getCard(row.card, { ...options, position: index + 1 }) : [];
  });
  return { role, cards: records, simple: ECardSimpleType.CARD };
}

/** Shows a line-up in action. The battle has no result. */
export class PreviewFightController extends IFightController {
  override readonly isQuick = true;

  override onPrepare(_data: PrepareData, params: FightParams): boolean {
    const [own, enemy] = teamsOf(params);
    // Covers an empty list as well as an id without a row; nothing is played then.
    if (!own || !enemy) return false;
    const { clothes = DEFAULT_LOOK, gender = EGender.MALE } = params;
    const name = userMgr.name || gutil_char('LYFIGHT_OWN_SIDE');
    const ownRole = { ...localRole(userMgr.lv), name, plat: DEFAULT_LOOK, clothes, gender };
    const enemyName = leaderOf(enemy.id).name || gutil_char('LYFIGHT_ENEMY_SIDE');
    const enemyRole = { ...localRole(Math.max(enemy.lv, 1)), name: enemyName };
    // The seed is the current time, so the same line-up can run differently each time.
    return this.playLocal([sideOf(own, ownRole), sideOf(enemy, enemyRole)], { seeds: Date.now() });
  }

  override finish(): void {
    this.leave();
  }

  override replay(): void {}
}

// The marks that the world map puts on a building: its red dots, and whether it has been seen.
import { EMgr, getNumById, gmgr, gxls } from '@/game';
import { EWorldBuildingType } from '@/battle/sim/kinds/fightTypes';
import { EFormationType } from '@/cards/formation/formationTypes';
import type { BuildingButtonRow } from '@/config/rows/world';
import { EShopType } from '@/items/shop/shopTypes';
import { buildingRow } from '../worldRules';
import { EWorldNpcBtnType } from '../worldTypes';
import { childButtons, entriesOf, findButton, FULLY_EXPLORED, isButtonLocked, jumpRow } from './buildingRules';
import { rootButtonOf, stagesOf, unlockCostOf } from './buildingRules';

const { DONG_TIAN, WU_TA, MAINLINE, TRANSMISSION } = EWorldBuildingType;

const buildings = () => gmgr.get(EMgr.BUILDING_EVENT);
const world = () => gmgr.get(EMgr.WAN_JIE);
const shops = () => gmgr.get(EMgr.SHANG_HUI);

/** The building's first button of a kind. */
const _getBtnTypeXls = (buildingId: number, kind: EWorldNpcBtnType) => findButton(rootButtonOf(buildingId), kind);
const shopIdOf = (buildingId: number) => Number(_getBtnTypeXls(buildingId, EWorldNpcBtnType.LINK)?.btnPara);
const _hasGoods = (buildingId: number) => shops().hasGoods(EShopType.DONG_TIAN, shopIdOf(buildingId)) > 0;
const isBeyond = (gate: BuildingButtonRow) => world().worldIdMax > Number(gate.btnPara);

/** The entries of a cave heaven that the player has today, and how many of them are left. */
export function dailyEntries(buildingId: number): { time: number; left: number } {
  const time = entriesOf(buildingId, gmgr.get(EMgr.CHONG_ZHI).perks);
  return { time, left: Math.max(0, time - (buildings().getDTDataByBuildId(buildingId)?.free ?? 0)) };
}

export function getBuildingRed(buildingId: number): boolean {
  const { isUnlock, explore } = world().getNpcInfo(buildingId);
  if (!isUnlock) return false;
  switch (buildingRow(buildingId)?.type) {
    case DONG_TIAN:
      return _hasGoods(buildingId);
    case MAINLINE:
      return explore < FULLY_EXPLORED;
    case WU_TA: {
      const altar = _getBtnTypeXls(buildingId, EWorldNpcBtnType.FU_LING);
      return !!altar && stagesOf(altar).length >= buildings().countPointNum(buildingId);
    }
    case TRANSMISSION: {
      const gate = _getBtnTypeXls(buildingId, EWorldNpcBtnType.TRANSMISSION);
      return !!gate && !isBeyond(gate);
    }
    default:
      return false;
  }
}

const isRedByKind: Partial<Record<EWorldNpcBtnType, (row: BuildingButtonRow) => boolean>> = {
  [EWorldNpcBtnType.LINK]: ({ btnPara }) => shops().canBuyMaxLevelFDGoods(EShopType.DONG_TIAN, Number(btnPara)),
  [EWorldNpcBtnType.BUILDING]: ({ buildId }) =>
    buildingRow(buildId)?.type === DONG_TIAN && _hasGoods(buildId) && dailyEntries(buildId).left > 0,
  [EWorldNpcBtnType.FU_LING](row) {
    const stage = stagesOf(row)[buildings().countPointNum(row.buildId) - 1];
    const power = () => gmgr.get(EMgr.FORMATION).ce(EFormationType.DEFAULT);
    return !!stage && power() >= gxls.getter.calcMonsterTeamCE(stage.monsterTeam);
  },
  [EWorldNpcBtnType.TRANSMISSION]: (row) => !isBeyond(row),
};

/** A button is red if the player can pay for unlocking it, if its kind has something to do, or if a child is red. */
export function getBuildingBtnRed(buildingId: number, btnId: number, seen = new Set<number>()): boolean {
  const row = jumpRow(btnId);
  if (!buildingRow(buildingId) || !row?.type || seen.has(btnId)) return false;
  seen.add(btnId);
  const [itemId = 0, price = 0] = unlockCostOf(row)[0] ?? [];
  if (isButtonLocked(row, world().getNpcInfo(buildingId)) && getNumById(itemId) >= price) return true;
  return isRedByKind[row.type]?.(row) || childButtons(btnId).some((id) => getBuildingBtnRed(buildingId, id, seen));
}

/** Whether a building counts as viewed although this device has no mark for it. */
export function fixBuildingViewd(buildingId: number, kind: EWorldBuildingType): boolean {
  if (kind === MAINLINE) return !!buildings().getMainLineDataByBuildId(buildingId);
  if (kind === TRANSMISSION) {
    const gate = _getBtnTypeXls(buildingId, EWorldNpcBtnType.TRANSMISSION);
    return !!gate && isBeyond(gate);
  }
  if (buildings().getBuildingData(buildingId)) return true;
  return kind === DONG_TIAN && !!shops().getShopItem(EShopType.DONG_TIAN, shopIdOf(buildingId)).buyItems?.length;
}

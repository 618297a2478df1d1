import type { FightBackground } from '@/battle/flow/flowTypes';
import { EFightSubType as Sub } from '@/battle/sim/kinds/fightTypes';
import type { BackdropPlan } from '../../art/scenes/screenArt';

interface Ground extends BackdropPlan {
  /** The effect that drifts over the picture. */
  weather: string;
  places?: Sub[];
}

/** The battle grounds by the name of their picture. A sub-type that none lists gets the first. */
export const grounds: Record<string, Ground> = {
  img762a: { color: '#2b5a50', light: '#e8e0b0', weather: 'fireflies.gold' },
  fightClouds: { color: '#3a5690', light: '#ffe3bd', setting: 'clouds', weather: 'fireflies.pale', places: [Sub.CAMP_TOWER, Sub.FIRST, Sub.SI_LING_FENG, Sub.QIU_XIAN, Sub.JZJX, Sub.XDZD] },
  fightEmbers: { color: '#7a3024', light: '#ffb878', weather: 'fireflies.ember', places: [Sub.SI_LING_HUO, Sub.BU_ZHOU_SHAN, Sub.ZM_WAR, Sub.FMT, Sub.XSRQ, Sub.SYSX] },
  fightLake: { color: '#245a78', light: '#c6f0ff', setting: 'lake', weather: 'rain.azure', places: [Sub.SI_LING_SHUI, Sub.DA_YU_ZHI_SHUI, Sub.MEI_SHAN] },
  fightCave: { color: '#5f4a2c', light: '#ffe0a0', setting: 'cave', weather: 'fireflies.gold', places: [Sub.SI_LING_TU, Sub.DONG_TIAN, Sub.YUN_FU_YU_KUANG, Sub.ZY_XS, Sub.ZY_LS, Sub.ZY_HF, Sub.ZY_TEMP1, Sub.ZY_TEMP2] },
  fightVoid: { color: '#4a3378', light: '#e0b8ff', weather: 'fireflies.violet', places: [Sub.XIN_MO, Sub.WU_TA, Sub.FU_LING, Sub.XKRQ_BOSS, Sub.XKRQ_PVP, Sub.SHEN_YUAN_MO_YU] },
  fightTerrace: { color: '#6a4050', light: '#ffd0a8', setting: 'lake', weather: 'leaves.ember', places: [Sub.LI_LIAN, Sub.ZHU_LU, Sub.BA_HUANG, Sub.JIU_ZHOU, Sub.QIECUO, Sub.JMDF] },
}; // prettier-ignore

/** The background cells of a sub-type's row in GLOBAL_BATTLE_OVER. */
export function groundOf(sub: Sub): FightBackground {
  const all = Object.entries(grounds);
  const [bg, { weather }] = all.find(([, { places }]) => places?.includes(sub)) ?? all[0];
  return { bg, bgSpine: weather };
}

import type { FightData } from '../../flow/fightData';
import { ECardSimpleType } from '../../flow/flowTypes';
import { EFightSubType, EFightType } from '../../sim/kinds/fightTypes';

/**
 * The title panels by the name of their prefab; the first one that suits a battle and exists is shown. A mode joins by
 * adding its prefab, whose root carries a `UIBase`. That gets `init` with the battle key, and `reset` when a further
 * battle on the same screen has the same title. The panel's origin is the middle of the screen's top edge, and the top
 * panel takes the first 128 units below it.
 */
export const fightTitles: Record<string, (record: FightData) => boolean> = {
  pfFightTitleXinMo: ({ subFightType }) => subFightType === EFightSubType.XIN_MO,
  pfFightTitleBuZhouShan: ({ subFightType }) => subFightType === EFightSubType.BU_ZHOU_SHAN,
  pfFightTitleBoss: (record) => record.getSimple(1) !== ECardSimpleType.CARD,
  pfFightTitleWar: ({ subFightType }) => subFightType === EFightSubType.ZM_WAR,
  pfFightTitleXLDC: ({ fightType }) => fightType === EFightType.XLDC,
};

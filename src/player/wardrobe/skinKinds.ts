import { EXlsName, getTxt, type PendingRequest, rowsOf } from '@/game';
import { EAdditionalKey } from '@/battle/attributes/additionalAccessor';
import { DEFAULT_CLOTHES } from '@/config/lookups/figure';
import { additionalMgr } from '@/growth/additional/additionalMgr';
import { type AdditionalProto, ESkinResultType, type Skin } from '@/growth/additional/additionalTypes';
import type { ClothesRow, PlatRow, SkinRow } from '@/growth/additional/lookRows';
import { DEFAULT_PLAT } from '../head/roleFigure';
import { userMgr } from '../userMgr';

export type SkinRequest = PendingRequest<(typeof AdditionalProto)[keyof typeof AdditionalProto]>;

/** The differences between clothes and plats, apart from how they are drawn. */
export interface SkinKind<Row extends SkinRow> {
  key: EAdditionalKey;
  dot: string;
  resultType: ESkinResultType;
  rows(): Row[];
  nameOf(row: Row): string;
  owned(id: number): Skin | undefined;
  wornId(): number;
  wear(id: number): void;
  unlock(id: number): SkinRequest;
  levelUp(id: number): SkinRequest;
}

export const clothesKind: SkinKind<ClothesRow> = {
  key: EAdditionalKey.CLOTHES,
  dot: 'pfMainUIRoot_pfSettingSkin',
  resultType: ESkinResultType.CLOTHES,
  rows: () => rowsOf(EXlsName.ACTOR_CLOTHES),
  nameOf: ({ txtClothes }) => getTxt(EXlsName.TXT_CLOTHES, txtClothes),
  owned: (id) => additionalMgr.getUnlockClothById(id),
  wornId: () => userMgr.getUserDataByKey('clothes') || DEFAULT_CLOTHES,
  wear: (id) => userMgr.setClothes(id),
  unlock: (id) => additionalMgr.sendUnlockClothes({ id }),
  levelUp: (id) => additionalMgr.sendLvUpClothes(id),
};

export const platKind: SkinKind<PlatRow> = {
  key: EAdditionalKey.PLAT,
  dot: 'pfMainUIRoot_pfSettingTaiZi',
  resultType: ESkinResultType.PLAT,
  rows: () => rowsOf(EXlsName.ACTOR_PLAT),
  nameOf: ({ txtPlat }) => getTxt(EXlsName.TXT_PLAT, txtPlat),
  owned: (id) => additionalMgr.getUnlockPlatById(id),
  wornId: () => userMgr.getUserDataByKey('plat') || DEFAULT_PLAT,
  wear: (id) => userMgr.setPlat(id),
  unlock: (id) => additionalMgr.sendUnlockPlat({ id }),
  levelUp: (id) => additionalMgr.sendLvUpPlat(id),
};

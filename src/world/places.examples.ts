import { EResourceId, EXlsName } from '@/game';
import { findXlsItemByParams, getConfigByFilter } from '@/config/lookups/tableRows';
import { ESHANGHUIENTER, EShopType } from '@/items/shop/shopTypes';
import type { LayerExamples } from '@/ui/frame/base/layers';
import { wjCity } from './city/wjCityMgr';
import { producers } from './resources/poolRules';
import { EWorldEventBaseType, EWorldNpcType } from './worldTypes';

const city = () => findXlsItemByParams(EXlsName.WORLD_NPC, { type: EWorldNpcType.CITY })!.id;

const pedlar = () => {
  const { id } = findXlsItemByParams(EXlsName.SHOP_GROUP, { type: EShopType.NPC })!;
  return findXlsItemByParams(EXlsName.CARD_NPC, { shopId: id })!.id;
};

export default {
  lyNPCShop: () => ({ idx: 0, data: { idx: 0, type: ESHANGHUIENTER.NPC, npcID: pedlar() } }),
  lyZCMain: () => ({ npcId: city() }),
  lyZCBaoKu: () => ({ idx: 0, data: { idx: 0, type: ESHANGHUIENTER.CITY, npcID: city() } }),
  lyZCXuanShang: () => ({ cityId: 1 }),
  lyZCXuanShangDetail: () => wjCity.getItems(1).at(-1)!,
  lyFMTMain: () => ({ cityId: 1 }),
  lyWJBuildingRes: () => ({ id: producers()[0]!.id }),
  lyWJLingQuan: () => ({
    npcId: getConfigByFilter(EXlsName.WORLD_NPC, ({ worldAddition }) => !!worldAddition)[0]!.id,
    reward: [{ id: EResourceId.XIU_WEI, num: 600 }],
  }),
  lyWJZhenFaUnlock: () => ({
    id: findXlsItemByParams(EXlsName.EVENT_BASE, { type: EWorldEventBaseType.TRANSMISSION })!.id,
  }),
} satisfies LayerExamples;

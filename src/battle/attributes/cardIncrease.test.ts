import { describe, expect, it } from 'vitest';
import type { Accessors } from '@/config/accessor';
import { EPassiveSkillType as Kind } from '@/config/accessors/passiveSkillAccessor';
import { gxls } from '@/config/gxls';
import { EBagType } from '@/core/constants/bagTypes';
import { cardIncrease, getRoleAttrValue } from './cardIncrease';
import { tables } from './fixture';
import type { GrowthOptions } from './growthOptions';
import * as perks from './perks';

describe('cards', () => {
  it('get flat bonuses first, then percentages of the sum, then the other percentages as they are', () => {
    tables({
      globalItem: [{ id: 50, type: EBagType.JADE }],
      actorTitle: [
        {
          id: 1,
          attr: [
            [5, 1000],
            [7, 300],
          ],
        },
      ],
    });
    const card = { baseAttr: { attack: 1000 }, skillConfigs: [] };
    cardIncrease(gxls.getter, card, {
      equipment: [{ id: 50, attrSkills: [{ id: 1, num: 200 }] }],
      title: [1],
      attr: { hpPer: 500 },
    });
    expect(card.baseAttr).toEqual({ attack: 1320, criticalPer: 300 });
  });
});

describe('the role', () => {
  it('sums its systems, and lists its percentages only when asked', () => {
    tables({
      actorLevel: [
        {
          id: 1,
          effect: [
            [1, 100],
            [5, 1100],
            [6, 500],
          ],
        },
      ],
      globalItem: [{ id: 7, effectPara: [[3, 1]] }],
    });
    const options = { roleLv: 1, danYao: { list: [{ id: 7, num: 2 }] }, baseValue: 10000 };
    expect(getRoleAttrValue(gxls.getter, options)).toEqual({ attack: 112, def: 2 });
    expect(gxls.getter.calcRoleAttr(options, true)).toEqual({ attack: 112, def: 2, attackPer: 1100, hpPer: 500 });
  });
});

describe('perks', () => {
  const privileges = [{ id: 1 }, { id: 1, endTs: 999 }, { id: 1, endTs: 1000 }, { id: 2, endTs: 0 }, { id: 3 }];
  const bought: GrowthOptions = {
    now: 1000,
    recharge: { privilege: privileges, battlePass: [{ id: 1 }, { id: 2 }, { id: 404 }] },
  };

  it.each<
    [told: string, perk: (xls: Accessors, options: GrowthOptions) => unknown, options: GrowthOptions, value: unknown]
  >([
    ['cultivation: the sect', perks.getXiuLianAdd, { jm: { lv: 3 } }, 30],
    ['cultivation: people who have been met', perks.getXiuLianAdd, { npc: [{ id: 1, isUnlock: true }, { id: 2 }] }, 5],
    ['cultivation: passes', perks.getXiuLianAdd, bought, 700],
    ['cultivation: behind the world', perks.getXiuLianAdd, { roleLv: 10, worldAvg: { lv: 15 } }, 50],
    ['cultivation: far behind the world', perks.getXiuLianAdd, { roleLv: 10, worldAvg: { lv: 20 } }, 100],
    ['cultivation: ahead of the world', perks.getXiuLianAdd, { roleLv: 40, worldAvg: { lv: 10 } }, 0],
    ['free travels by privileges that have not run out', perks.getShenYouFreeNum, bought, 4],
    ['bought travels', perks.getShenYouBuyNum, bought, 6],
    ['free travels in the turn of travels', perks.getShenYouFreeNum, { ...bought, xshdId: 1 }, 14],
    [
      'products of travels',
      perks.getShenYouRewardAdd,
      { xianShu: { actList: [{ id: 1 }] }, vip: 1 },
      { 201: 75, 203: 6, 204: 7 },
    ],
    ['dispatches', perks.getDispatchCountQuality, bought, [{ count: 1, quality: 5 }]],
    ['dispatches in another turn', perks.getDispatchDiscount, { xshdId: 1 }, 0],
    ['dungeons in their turn', perks.getHuanJingPayCountAdd, { xshdId: 4, vip: 1 }, 23],
    ['shops', perks.getShopRefreshCountAdd, { vip: 1 }, { 10: 4, 14: 5 }],
    ['places for cards', perks.getBagMaxNumAdd, { vip: 1 }, { 12: 8 }],
  ])('%s', (_, perk, options, value) => {
    tables({
      jieMengBase: [{ id: 3, levelAddition: 30 }],
      worldNpc: [
        { id: 1, worldAddition: 5 },
        { id: 2, worldAddition: 50 },
      ],
      battlePass: [
        { id: 1, privilegeType: 9, privilegePara: 700 },
        { id: 2, privilegeType: 8, privilegePara: 1 },
      ],
      privilege: [
        { id: 1, privilegeType: 2, para: [2, 3] },
        { id: 2, privilegeType: 3, para: [1, 5] },
        { id: 3, privilegeType: 4, para: [9, 9] },
      ],
      globalPara: [
        {
          id: 'medianLvAdd',
          content: [
            [-10, 0],
            [0, 50],
            [10, 100],
          ],
        },
      ],
      vipBase: [
        {
          id: 1,
          xianShiIncrease: 5,
          xiuWeiIncrease: 6,
          lingQiIncrease: 7,
          resScriptBuy: 3,
          hunQiBuy: 4,
          xiRangBuy: 5,
          cardBagIncrease: 8,
        },
      ],
      xianShu: [{ id: 1, quality: 1, unlockTalent: 1 }],
      skillPerks: [{ id: 1, skillType: Kind.SHEN_YOU_PRODUCT, effectType1: 201, effectType2: 70 }],
      activityPara: Object.entries({ xshdCommonFree: 10, resourcesCommonFree: 3, resourcesSeniorFree: 20 }).map(
        ([id, content]) => ({ id, content }),
      ),
    });
    expect(perk(gxls.getter, options)).toEqual(value);
  });
});

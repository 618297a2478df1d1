import { EAttrName as Attr } from '@/battle/sim/terms/attrName';
import { EXlsName } from '@/config/xlsName';
import { EResourceId } from '@/core/constants/goods';
import type { SectParameterRow, SectParameters } from '@/sect/sectRows';
import { attributeId } from '../cards/attributes';
import { table } from '../table';

const { BUILD_ID, XIAN_SHI, XIAN_YU } = EResourceId;
const MERIT = 211;
const SPIRIT_CORE = 3001;
const THRESHOLD_STONE = 3002;
const STAR_SOUL = 3003;
const EXCHANGE_TALISMAN = 3005;

const founding = {
  joinTime: 8,
  createSpend: [[XIAN_YU, 300]],
  createVipLevel: 0,
  applyLv: [[1, 21, 31, 41, 51, 61, 71, 81]],
} satisfies Partial<SectParameters>;

const sacrifice = {
  jiSiSpend: [[XIAN_SHI, 0]],
  jiSiSpendAdd: [[XIAN_SHI, 5000]],
  jiSiReward: [
    [MERIT, 60],
    [BUILD_ID, 20],
  ],
  buildRewardMax: 200,
} satisfies Partial<SectParameters>;

const boss = {
  dcFree: 3,
  dcBuy: 3,
  dcSpend: [[XIAN_YU, 30]],
  dcSpendInc: [[XIAN_YU, 10]],
  dcColdTime: 4,
  dcInspireLimit: 3000,
  firstInspireTime: 30,
  inspireLastTime: 15,
  inspireSpend: [[MERIT, 50]],
  inspireAdd: 500,
  inspireAttribute: attributeId(Attr.ATTACK_PER),
} satisfies Partial<SectParameters>;

const assistance = {
  assistFree: 5,
  assistBuy: 5,
  assistSpend: [[XIAN_SHI, 3000]],
  assistReward: [
    [MERIT, 80],
    [XIAN_YU, 20],
  ],
  assistRewardNum: 5,
  assistGain: [[MERIT, 10]],
  assistSelectId: [[SPIRIT_CORE, THRESHOLD_STONE, STAR_SOUL, EXCHANGE_TALISMAN]],
  assistSelectNum: 5,
} satisfies Partial<SectParameters>;

/** Days of the week count from Sunday, 0. */
const war = {
  warCondition: [2, 5],
  warPropNum: 30,
  warTowerTime: 3,
  warMigrateTime: 3,
  warFunTime: 3,
  protectRatio: 5000,
  protectNum1: 3,
  protectNum2: 1,
  bossHp: 1_000_000,
  bossAckLimit: 5,
  ackTime: [
    [10, 0],
    [22, 0],
  ],
  ackDay: [[0, 1, 2, 3, 4, 5, 6]],
  funNum: 100,
  shieldItem: 2050,
  luckItem: 2051,
  thornsItem: 2052,
  invincibilityItem: 2053,
  itemShopId: 501001,
  bossHpFactor: 100,
  proLimit: [
    [2050, 3],
    [2051, 3],
    [2052, 3],
    [2053, 2],
  ],
  squadLimit: 8,
  ruleIcon: [[]],
  funBossId: 1,
  warnTime: 60,
  resetTime: [[0], [0, 0]],
  beginTime: [[0], [10, 0]],
  endTime: [[22, 0]],
  settleDay: 6,
  moveProLimit: 3,
} satisfies Partial<SectParameters>;

const bargains = {
  jieMengZhenBao: [
    [STAR_SOUL, 10],
    [THRESHOLD_STONE, 20],
  ],
  jieMengZhenBaoSale: 600,
  jieMengZhenBaoTalk: [
    [104003, 600],
    [104004, 450],
    [104005, 250],
    [104006, 130],
  ],
} satisfies Partial<SectParameters>;

const redPackets = { redPacketJudge: 100, redPacketLimit: 10, redPacketStay: 8 } satisfies Partial<SectParameters>;

const acrossServers = {
  jmCrossServerDay: 8,
  jmCrossServerPlayer: 5,
  jmCrossServerActiveTime: 7,
} satisfies Partial<SectParameters>;

const all: SectParameters = {
  ...founding,
  ...sacrifice,
  ...boss,
  ...assistance,
  ...war,
  ...bargains,
  ...redPackets,
  ...acrossServers,
};

export default table(
  EXlsName.JIE_MENG_PARA,
  Object.entries(all).map(([id, content]) => ({ id, content }) as SectParameterRow),
);

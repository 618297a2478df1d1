import { EAttrName as Attr } from '@/battle/sim/terms/attrName';
import { EXlsName } from '@/config/xlsName';
import { EResourceId } from '@/core/constants/goods';
import type { SectParameterRow, SectParameters } from '@/sect/sectRows';
import { attributeId } from '../cards/attributes';
import { table } from '../table';
import { GUARDIAN } from './war/guardian';
import { GUIDE_PICTURES } from './war/dialogTexts';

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
  protectNum1: 5,
  protectNum2: 10,
  bossHp: 1_000_000,
  bossAckLimit: 5,
  ackTime: [
    [10, 0],
    [22, 0],
  ],
  ackDay: [[0, 1, 2, 3, 4, 5, 6]],
  funNum: 100,
  shieldItem: 2052,
  luckItem: 2053,
  thornsItem: 2055,
  invincibilityItem: 2056,
  itemShopId: 501001,
  bossHpFactor: 100,
  proLimit: [
    [2052, 3],
    [2055, 3],
  ],
  squadLimit: 8,
  ruleIcon: [GUIDE_PICTURES],
  funBossId: GUARDIAN,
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
    [2204003, 600],
    [2204004, 450],
    [2204005, 250],
    [2204006, 130],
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

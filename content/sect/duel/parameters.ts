import { EAttrName as Attr } from '@/battle/sim/terms/attrName';
import type { LimitPlayConsts } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EResourceId } from '@/core/constants/goods';
import type { GuildBattleParams } from '@/sect/duel/guildBattleAccessor';
import { attributeId } from '../../cards/attributes';
import { table } from '../../table';
import { BANNER, HONOUR, PACKS } from './goods';

/** Open from Monday, 8:00. The fights begin on Tuesday and end on Saturday at midnight; Sunday is for the rewards. */
const battle: GuildBattleParams = {
  battleOpen: [1, 8],
  battleInterval: 7,
  battleReady: 16,
  battleReady1: 16,
  battleReward1: 24,

  battleMatchTime: 240,
  battleMatchLimit: 5,
  battleMatchSpent: [[BANNER, 1]],
  battleMatchNum: 4,
  battleMatchRange: 30_000,
  battleAttendLimit: 3,
  battleRevengeSpent: BANNER,
  battleRevenge: [1, 1, 2, 2, 3],
  battleFoeNum: 3,

  battleAttrBonus: [[500, 0], [1200, 30], [2000, 60]],
  battleAttr: [Attr.ATTACK_PER, Attr.HP_PER, Attr.DEF_PER, Attr.M_DEF_PER].map(attributeId),
  battleEnergyLimit: 500,
  battleEnergyCut: [40, 100],
  battleEnergyNum: [[100, 100]],
  battleRecover: [[1, 3500]],

  battlePointBase: [[4000, 40], [6000, 70], [9000, 999]],
  battlePointBase1: 100,
  battlePointBonus: [[10_000, 1], [11_000, 2], [12_000, 3], [13_500, 5], [15_000, 8], [18_000, 999]],
  battleAssure: 50,
  battleLose: 3000,
  battleMerit1: [[HONOUR, 8]],
  battleMerit2: [[HONOUR, 20]],
  battleSkip: 1500,
  battleOneClick: 5000,
  battleLogLimit: 200,
  battleNoticeNum: 20,
}; // prettier-ignore

const shown: Pick<LimitPlayConsts, 'battleGiftPack' | 'battleShow'> = {
  battleGiftPack: PACKS.map(({ id, style }) => [id, style]),
  battleShow: [HONOUR, EResourceId.XIAN_YU, 1102, BANNER],
};

export default table(
  EXlsName.LIMIT_PLAY_CONST,
  Object.entries({ ...battle, ...shown }).map(([id, content]) => ({ id, content }) as never),
);

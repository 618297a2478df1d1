import { EResourceId, EXlsName, gxls } from '@/game';
import { EFightSubType, EFightType } from '@/battle/sim/kinds/fightTypes';
import { userMgr } from '@/player/userMgr';
import type { LayerExamples } from '@/ui/frame/base/layers';
import { monsterSide } from '../flow/enemySide';
import type { FightData } from '../flow/fightData';
import { fightDataMgr } from '../flow/fightDataMgr';
import { fightMgr } from '../flow/fightMgr';
import { ECardSimpleType, type FightResult } from '../flow/flowTypes';

const FULL_TEAM = 60;
const EXAMPLE_SEED = 7;

const goods = () =>
  [EResourceId.XIAN_SHI, 202, 1001, 3001].filter((id) => gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id));

/** A battle of the player's main formation that has been fought. */
function fought(type: EFightType): FightData {
  const record = fightDataMgr.pushItem(fightMgr.getFightKey(type));
  const { cards } = fightMgr.parseSelfCards(EFightType.TASK);
  const own = { role: fightMgr.getSelfRole(), cards, simple: ECardSimpleType.CARD };
  record.simulate([own, monsterSide(FULL_TEAM)!], { seeds: EXAMPLE_SEED });
  return record;
}

export function exampleResult(type: EFightType, more: Partial<FightResult> = {}): FightResult {
  const record = fought(type);
  const reward = goods().map((id, index) => ({ id, num: [12_000, 80, 5, 240][index]! }));
  return (record.fightResult = { fightType: type, subFightType: record.subFightType, result: true, reward, ...more });
}

export default {
  lyFightSuccess: () => exampleResult(EFightType.CAMP_TOWER),
  lyFightFailure: () => exampleResult(EFightType.WORLD_EVENT, { result: false, reward: [] }),
  lyFightRecord: () => fought(EFightType.TASK).getStatistics()!,
  // The realm stores this battle for the rich account.
  lyFightDetail: () => ({
    fightId: `${userMgr.uid}-1`,
    fightType: EFightType.XDZD,
    subFightType: EFightSubType.XDZD,
  }),
  lyMonsterInfo: () => ({
    fightType: EFightType.WORLD_EVENT,
    monsterTeam: FULL_TEAM,
    monsterHpMpList: [],
    firestRwds: [[EResourceId.XIAN_SHI, 5000]],
    rwd: goods().map((id) => [id, 60]),
    isFormation: true,
  }),
} satisfies LayerExamples;

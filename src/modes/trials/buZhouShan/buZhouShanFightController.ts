/*
 * Steers a mountain run from battle to battle: which team waits on a floor, whether another battle
 * follows, and which bout the result reports. RunFightController holds the shared flow and gets
 * its floors and answers from here. The run is read from liLianMgr at every access, so no copy can
 * go stale.
 */
import { gutil_char } from '@/game';
import type { FightData } from '@/battle/flow/fightData';
import type { FightManager } from '@/battle/flow/fightMgr';
import type { FightResult, FightType, RewardData } from '@/battle/flow/flowTypes';
import { liLianMgr } from '../liLianMgr';
import { LiLianEvent } from '../liLianProto';
import { type BuffOffer, RunFightController } from '../runs/runFightController';
import { mountainFloors, mountainTeamOf } from '../runs/runFloors';
import type { FloorRow } from '../trialRows';

/** Mount Buzhou: the run ends with its round, or when no card is left. */
export class BuZhouShanFightController extends RunFightController {
  protected readonly floors = mountainFloors;

  constructor(mgr: FightManager, type: FightType) {
    super(mgr, type);
    // A first reward that is claimed on the battle screen joins the run's result.
    this.on(LiLianEvent.GET_BU_ZHOU_SHAN_FIRST_REWARD, ({ reward }) => {
      // The same event can arrive while another kind of battle, or none, is current, and its
      // reward must not join that result.
      if (mgr.current?.fightType === type) mgr.current.addRewards(reward);
    });
  }

  protected get run() {
    return liLianMgr.getBuZhouShan();
  }

  protected override teamOf(floor: FloorRow): number {
    return mountainTeamOf(floor, this.run?.lead);
  }

  protected get offer(): BuffOffer {
    return { tipTop: gutil_char('LYBZSBUFFSELECT_0'), autoTime: 30, canClose: false };
  }

  /**
   * Compares the floor the run stands on now with the one just fought. Past the last floor at()
   * finds no row, so the rounds differ and the run stops. A card without curHp counts as dead.
   */
  protected continuesAfter({ req }: FightData): boolean {
    const { curFloor, cardHpMpList = [] } = this.run ?? {};
    const isSameRound = this.floors.at(curFloor)?.round === this.floors.nearest(req.id).round;
    return isSameRound && cardHpMpList.some(({ curHp = 0 }) => curHp > 0);
  }

  /**
   * A lost battle reports the bout before it: losing bout 4 gives 3, losing bout 1 gives 0.
   */
  protected override resultOf(record: FightData, data: RewardData): FightResult {
    const { bout } = this.floors.nearest(record.req.id);
    return { ...super.resultOf(record, data), bout: record.isWin ? bout : bout - 1 };
  }
}

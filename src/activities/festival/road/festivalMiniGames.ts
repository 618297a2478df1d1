/*
 * Answers for the lantern road's levels: it reads their state from the festival's record, acts as
 * the owner of their card flips and raises the red dot for unclaimed prizes. A flip starts when
 * the reply to its request arrives, and its record, moves and rewards then go through this object.
 * The level's id serves as the flip's id.
 */
import { gnet, showReward } from '@/game';
import { EventProtoContract } from '@/core/events/eventProtoContract';
import { fanPaiMgr, flipOwners } from '@/modes/miniGames/fanPai/fanPaiMgr';
import { EFanPaiType, type FlipOwner, type FlipParas, type FlipRecord } from '@/modes/miniGames/fanPai/fanPaiTypes';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { FestivalActivityBPProto as Proto } from '../festivalProto';
import { festivalInfo, isFestivalRunning } from '../festivalRecord';
import type { FestivalMiniGameInfo, FestivalMiniGameLevel } from '../festivalTypes';
import { isReached, levelRows, roadParams } from './roadRules';

/** The levels of the lantern road. Their state is part of the festival's record. */
export class FestivalMiniGames extends EventProtoContract implements FlipOwner {
  static readonly instance = new FestivalMiniGames();

  private constructor() {
    super();
    // The flip type leads to this object from here on, so this has to come before a flip starts.
    flipOwners[EFanPaiType.YUNYOUFESTIVAL] = this;
    // The push with the new state arrives before each reply.
    this.onSuccess(Proto.START_FAN_PAI_NORMALGAME, ({ body }) =>
      fanPaiMgr.startGame(EFanPaiType.YUNYOUFESTIVAL, body.id),
    );
    this.onSuccess([Proto.GET_MINIGAME_REWARD, Proto.RECEIVE_DAILY_TASK], showReward);
  }

  getMiniGameInfo(): FestivalMiniGameInfo | undefined {
    return festivalInfo().miniGame;
  }

  /** Nothing while no run of the level is in progress. */
  getMiniGameLevelByTaskId(id: number): FestivalMiniGameLevel | undefined {
    // An entry may outlast its run, so isGaming and not the entry tells whether a run is on.
    const level = festivalInfo().miniGame?.levels?.[id];
    return level?.isGaming ? level : undefined;
  }

  // --- The card flip of a level

  getFanPaiData(_type: EFanPaiType, level = 0): FlipRecord | undefined {
    return this.getMiniGameLevelByTaskId(level)?.fanPaiNormalGame?.data;
  }
  fanPaiNext(_type: EFanPaiType, eventParas: FlipParas, id = 0) {
    return gnet.request(Proto.DO_FAN_PAI_NORMALGAME, { id, eventParas });
  }
  getFanPaiRewards() {
    return roadParams().gfYunYouChallengeReward ?? [];
  }
}

/**
 * A level counts when its score is reached and its reward not yet received. Outside the festival
 * there is no dot.
 */
const hasPrize = () =>
  isFestivalRunning() &&
  levelRows().some((row) => {
    const levels = festivalInfo().miniGame?.levels;
    return isReached(row, levels) && !levels?.[row.id]?.isReceived;
  });
// Takes effect as soon as this module is imported.
addRedPointRules({ lyFestivalActivityMain_lyActivityFestivalTask_pfActivityFestivalGaoShouYunJi: hasPrize });

/*
 * Sends the moves on the festival's boards and works out what each one changed. The levels
 * themselves stay in the festival record; `before` and `moves` hold what the record no longer
 * tells after a merge, such as the former position. A change passes through remember(), the merge
 * and compare(), in this order, and the reply to a step then adds its rewards to the stored move.
 * The getters serve the screens and the flip-card manager.
 */
import { gnet, showRewardsByLY } from '@/game';
import { EventProtoContract } from '@/core/events/eventProtoContract';
import { fanPaiMgr, flipOwners } from '@/modes/miniGames/fanPai/fanPaiMgr';
import { EFanPaiType, type FlipOwner, type FlipParas, type FlipRecord } from '@/modes/miniGames/fanPai/fanPaiTypes';
import { FestivalActivityBPEvent, FestivalActivityBPProto } from './festivalProto';
import { festivalInfo } from './festivalRecord';
import type { FestivalMiniGame, FestivalMiniGameInfo, FestivalMiniGameLevel, FestivalStepLen } from './festivalTypes';

/**
 * Object keys are strings, while the maps below use numbers as keys, hence the conversion. A
 * change without levels gives an empty list.
 */
const idsIn = ({ miniGame }: { miniGame?: FestivalMiniGame }) => Object.keys(miniGame?.levels ?? {}).map(Number);

/** The boards of the festival. Their state is part of its record; only a level's last move is kept here. */
export class FestivalMiniGames extends EventProtoContract implements FlipOwner {
  static readonly instance = new FestivalMiniGames();

  /**
   * Copies of the levels named in the latest change, replaced as a whole by remember().
   */
  private before = new Map<number, FestivalMiniGameLevel>();
  private readonly moves = new Map<number, FestivalStepLen>();

  private constructor() {
    super();
    // Makes this object the owner of the festival's flip boards, so that they can be looked up by
    // their type.
    flipOwners[EFanPaiType.YUNYOUFESTIVAL] = this;
    const Proto = FestivalActivityBPProto;
    const Event = FestivalActivityBPEvent;
    // The push with the new state arrives before each reply.
    this.onSuccess(Proto.MINIGAME_EVALUATE, () => this.emit(Event.MINIGAME_EVALUATE));
    // compare() has already stored this move, so its `preLen` and `canGet` are kept and just the
    // rewards are replaced. Missing ids and amounts become 0.
    this.onSuccess(Proto.MINIGAME_USE_STEP, ({ data, body }) => {
      this.moves.set(body.id ?? 0, {
        ...this.getStepLenById(body.id ?? 0),
        rwd: (data.reward ?? []).map(({ id = 0, num = 0 }) => ({ id, num })),
      });
      this.emit(Event.MINIGAME_USE_STEP);
    });
    this.onSuccess(Proto.START_FAN_PAI_NORMALGAME, ({ body }) =>
      fanPaiMgr.startGame(EFanPaiType.YUNYOUFESTIVAL, body.id),
    );
    this.onSuccess(Proto.DO_FAN_PAI_NORMALGAME, (reply) => this.emit(Event.DO_FAN_PAI_NORMALGAME, reply));
    this.onSuccess(Proto.CLEARMINIGAMEDATA, () => this.emit(Event.CLEARMINIGAMEDATA));
    this.onSuccess(Proto.MINIGAME_FIGHT, () => this.emit(Event.MINIGAME_FIGHT));
    this.onSuccess(Proto.BUY_FIGHT_NUM, () => this.emit(Event.BUY_FIGHT_NUM));
    this.onSuccess([Proto.GET_MINIGAME_REWARD, Proto.RECEIVE_DAILY_TASK], ({ data }) =>
      showRewardsByLY(data.reward ?? []),
    );
  }

  getMiniGameInfo(): FestivalMiniGameInfo | undefined {
    return festivalInfo().miniGame;
  }

  /** Nothing while no run of the level is in progress. */
  getMiniGameLevelByTaskId(id: number): FestivalMiniGameLevel | undefined {
    const level = festivalInfo().miniGame?.levels?.[id];
    return level?.isGaming ? level : undefined;
  }

  /**
   * Without a stored move the current position serves as the former one, so nothing seems to have
   * moved.
   */
  getStepLenById(id: number): FestivalStepLen {
    return this.moves.get(id) ?? { preLen: festivalInfo().miniGame?.levels?.[id]?.cur ?? 0, canGet: false, rwd: [] };
  }

  /** Called before a change is merged into the record. */
  remember(change: { miniGame?: FestivalMiniGame }): void {
    const levels = festivalInfo().miniGame?.levels ?? {};
    // The spread copies `cur`, so a merge that writes into the level can't alter the old value.
    // The copy is shallow: `passIdxArr` remains the same array. A level new to the record becomes
    // an empty object.
    this.before = new Map(idsIn(change).map((id) => [id, { ...levels[id] }]));
  }

  /** Called after the change is merged. */
  compare(change: { miniGame?: FestivalMiniGame }): void {
    for (const id of idsIn(change)) {
      const { cur: preLen = 0, passIdxArr: passed = [] } = this.before.get(id) ?? {};
      const { passIdxArr = [] } = festivalInfo().miniGame?.levels?.[id] ?? {};
      // A longer list means that something was newly passed: from 2 entries to 3 `canGet` is true,
      // from 3 to 3 it is false. The rewards stay empty until the reply comes.
      this.moves.set(id, { preLen, canGet: passIdxArr.length > passed.length, rwd: [] });
      // A shorter list, such as 3 entries falling to 0, can't come from progress, so it is
      // announced as a reset of the level.
      if (passIdxArr.length < passed.length) this.emit(FestivalActivityBPEvent.SHUA_XIN_QUAN_BU, { id });
    }
  }

  /**
   * Undefined unless a run of the level is in progress. The type is ignored, since this owner is
   * registered for one type.
   */
  getFanPaiData(_type: EFanPaiType, level = 0): FlipRecord | undefined {
    return this.getMiniGameLevelByTaskId(level)?.fanPaiNormalGame?.data;
  }
  fanPaiNext(_type: EFanPaiType, eventParas: FlipParas, id = 0) {
    return gnet.request(FestivalActivityBPProto.DO_FAN_PAI_NORMALGAME, { id, eventParas });
  }
  getFanPaiRewards() {
    return [];
  }

  /**
   * Drops the local notes on moves; the levels in the record are untouched.
   */
  clear(): void {
    this.before.clear();
    this.moves.clear();
  }
}

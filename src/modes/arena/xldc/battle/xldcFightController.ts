import type { PendingRequest } from '@/game';
import type { FightData } from '@/battle/flow/fightData';
import type { FightInfo } from '@/battle/sim/fightManager';
import {
  type ChainBattle,
  ChainFightController,
  type PlayedBattle,
} from '@/battle/flow/controllers/chainFightController';
import { sideOfText } from '@/battle/flow/enemySide';
import { ECardSimpleType, type FightParams, type FightResult, type FightRole } from '@/battle/flow/flowTypes';
import type { FightSide, PrepareData, RewardData } from '@/battle/flow/flowTypes';
import { parseJsonRecord } from '@/core/data/json';
import type { ResponseOf } from '@/core/events/reply';
import { userMgr } from '@/player/userMgr';
import { xldcMgr } from '../xldcMgr';
import type { XldcProto } from '../xldcProto';
import { TEAMS } from '../xldcRules';

/** The matches are fought over the gorge. */
const GROUND = { bg: 'fightVoid', bgSpine: 'fireflies.violet' };

/** One side after the match. */
export interface MatchSide extends Pick<FightRole, 'name' | 'lv' | 'headIconFrame'> {
  icon?: number;
  score?: number;
  modScore?: number;
}

export interface MatchExt {
  self?: MatchSide;
  target?: MatchSide;
}

declare module '@/battle/flow/flowTypes' {
  interface FightResult {
    /** The battles of a match between three teams a side. */
    fightResults?: PlayedBattle[];
  }
}

/** A match on the ladder: each of the three teams against its counterpart, until one side has won twice. */
export class XLDCFightController extends ChainFightController {
  private _own: FightSide[] = [];
  private _battles: PrepareData[] = [];

  protected override send(request: FightParams): PendingRequest {
    const role = this._mgr.getSelfRole();
    this._own = Array.from({ length: TEAMS }, (_, team) => {
      const { cards } = this._mgr.parseSelfCards(this._fightType, { ...request, _$team: team });
      return { role, cards, simple: ECardSimpleType.CARD };
    });
    return this.request(request);
  }

  protected override request(body: FightParams): PendingRequest {
    const { type, isJump, ext } = body;
    const pending = xldcMgr.fight({ type, isJump, ext });
    pending.onEnd(
      ({ data }: { data: ResponseOf<typeof XldcProto.FIGHT> }) => {
        this._battles = (data.fightData ?? []) as PrepareData[];
        this._mgr.onPrepared({ rc: 0, body, data: {} });
      },
      // `prepare` reports a lost reply.
      (rc) => rc !== undefined && this._mgr.failPrepare(body, rc),
    );
    return pending;
  }

  protected override isSkipped({ isJump }: FightParams): boolean {
    return !!isJump;
  }

  protected override battleAfter({ length: team }: readonly FightInfo[]): ChainBattle | undefined {
    const [data, own] = [this._battles[team], this._own[team]];
    const enemy = sideOfText(data?.target);
    if (!data || !own?.cards.length || !enemy) return undefined;
    const role = { ...own.role, ce: data.ce ?? own.role.ce };
    return {
      data,
      sides: [
        { ...own, role },
        { ...enemy, bg: GROUND },
      ],
    };
  }

  protected override resultOf(record: FightData, data: RewardData): FightResult {
    const { self, target } = parseJsonRecord<MatchExt>(data.ext);
    return {
      ...super.resultOf(record, data),
      ext: { self: { ...self, lv: userMgr.lv }, target: { ...target, lv: record.getRoleInfo(1)?.lv } },
      fightResults: [...this._played],
      isJump: !!record.req.isJump,
      hideReport: true,
      // The sheet takes the place of the best card.
      mvp: 0,
    };
  }

  /** The result has everything that it shows, so the battle ends as soon as it opens. */
  override result(record: FightData): void {
    super.result(record);
    this._mgr.close();
  }
}

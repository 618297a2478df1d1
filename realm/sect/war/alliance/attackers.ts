// The player's own part in the rounds: free and paid attacks, and the settlements seen.
import { gxls } from '@/config/gxls';
import { MINUTE_MS } from '@/core/time/days';
import { regenerated, type Stock } from '@/core/time/regeneration';
import type { WmzbData, WmzbPush } from '@/sect/war/alliance/wmzbTypes';
import { pay } from '../../../server/goods';
import type { Player } from '../../../server/player';
import type { Refusal } from '../../../server/system';
import { type AllianceWar, warOf } from './allianceWar';

interface Attacker {
  /** The start of the war to which this belongs. */
  startTs: number;
  /** Free attacks that are left. */
  stamina: Stock;
  /** Attacks bought in a phase. */
  paid: { phase: number; num: number };
  /** The settlements that were shown. */
  windows: number[];
}

declare module '../../../server/system' {
  interface PlayerRecord {
    allianceWar?: Attacker;
  }
}

const params = () => {
  const { wmzbStamina: limit = 0, wmzbStaminaTime = 60 } = gxls.getter.getYyzcBaseConfig();
  return { limit, everyMs: wmzbStaminaTime * MINUTE_MS };
};

/** The player's state in this war, with what has come back until now. */
export function attackerOf(player: Player, war = warOf(player)): Attacker {
  const now = player.realm.now();
  const saved = player.view.allianceWar;
  const state =
    saved?.startTs === war.startTs
      ? saved
      : {
          startTs: war.startTs,
          stamina: { count: params().limit, lastTs: now },
          paid: { phase: 0, num: 0 },
          windows: [],
        };
  return {
    ...state,
    stamina: regenerated(state.stamina, params(), now),
    paid: state.paid.phase === war.phase ? state.paid : { phase: war.phase, num: 0 },
  };
}

/** What the client knows of it. */
export function staminaOf({ stamina, paid }: Attacker): Pick<WmzbPush, 'stamina' | 'staminaRefreshTs' | 'payFightNum'> {
  const { limit, everyMs } = params();
  return { stamina: limit - stamina.count, staminaRefreshTs: stamina.lastTs + everyMs, payFightNum: paid.num };
}

export function attackerData(player: Player, war: Readonly<AllianceWar>): Partial<WmzbData> {
  const attacker = attackerOf(player, war);
  return { ...staminaOf(attacker), windows: attacker.windows };
}

/** Takes a free attack, or the price of another one. */
export function spendAttack(player: Player, war: Readonly<AllianceWar>): Refusal | undefined {
  const attacker = attackerOf(player, war);
  if (attacker.stamina.count > 0) attacker.stamina.count -= 1;
  else {
    const [[id, first, increase]] = gxls.getter.getYyzcBaseConfig().wmzbStaminaItem!;
    const refusal = pay(player, [[id, first + increase * attacker.paid.num]]);
    if (refusal) return refusal;
    attacker.paid = { ...attacker.paid, num: attacker.paid.num + 1 };
  }
  player.data.allianceWar = attacker;
  return undefined;
}

export function noteWindow(player: Player, type: number): void {
  const attacker = attackerOf(player);
  if (!attacker.windows.includes(type)) player.data.allianceWar = { ...attacker, windows: [...attacker.windows, type] };
}

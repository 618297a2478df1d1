import type { UnitInfo } from '@/battle/sim/fightManager';
import { FightProto } from '@/battle/sim/kinds/fightProto';
import type { StoredRecord, StoredSide } from '@/battle/sim/kinds/fightRecord';
import { EStatusCode } from '@/core/constants/statusCode';
import type { FoughtBattle, Replay } from './simulate';
import { parseRecord } from '../server/json';
import type { Player } from '../server/player';
import type { Realm } from '../server/realm';
import { refuse, system } from '../server/system';

/** What a mode adds to a stored battle, for its list or for each side in it, such as the new rank. */
export interface BattleNotes {
  ext?: object;
  sides?: readonly [own: object, enemy: object];
}

interface FightRecord extends StoredRecord {
  id: string;
  type: number;
  ts: number;
  ext?: string;
  /** Absent where only the statistics are kept. */
  replay?: Replay;
}

declare module '../server/system' {
  interface Hooks {
    /** Runs when a player watches a stored battle. */
    onReplay(player: Player, type: number, id: string): void;
  }
  interface SharedRecords {
    /** The stored battles of one owner, newest first. */
    [name: `fights-${string}`]: FightRecord[];
  }
}

export interface KeepOptions extends BattleNotes {
  /** False for a mode whose screens show only the statistics. */
  hasReplay?: boolean;
  /** The number of battles of this type that the owner keeps. */
  limit?: number;
  /** Those of this type that are older are dropped. */
  since?: number;
  /** When it was fought, if not now. */
  ts?: number;
}

const LIMIT = 10;

const listOf = (owner: string) => `fights-${owner}` as const;
const textOf = (notes: object | undefined) => notes && JSON.stringify(notes);

function showOf(side: string, units: UnitInfo[], ofRole: Partial<UnitInfo> | undefined, notes?: object): StoredSide {
  const { skillConfigs: _skills, baseAttr: _attributes, ...role } = parseRecord(side).role as Record<string, unknown>;
  return { role, cardsAttackInfo: JSON.stringify(units), roleAttackInfo: textOf(ofRole), ext: textOf(notes) };
}

/**
 * Stores a battle and returns its id, by which anybody may watch it. The owner is a player, whose own side then comes
 * first, or a mode that keeps other players' battles under a name of its choice.
 */
export function keepBattle(
  realm: Realm,
  owner: string,
  { type, seed, result, replay }: FoughtBattle,
  { ext, sides, hasReplay = true, limit = LIMIT, since = 0, ts = realm.now() }: KeepOptions = {},
): string {
  const id = `${owner}-${seed}`;
  const own = showOf(replay.self, result.self, result.selfRole, sides?.[0]);
  const enemy = showOf(replay.target, result.target, result.targetRole, sides?.[1]);
  const isDefender = (enemy.role as { uid?: string }).uid === owner;
  const record: FightRecord = {
    id,
    type,
    ts,
    ext: textOf(ext),
    ...(isDefender
      ? { isWin: !result.win, selfShow: enemy, targetShow: own }
      : { isWin: result.win, selfShow: own, targetShow: enemy }),
    // A replay shows the battle from the attacker's side.
    ...(hasReplay && { replay }),
  };
  const records = realm.record(listOf(owner), []);
  const isOfType = (other: FightRecord) => other.type === type;
  const latest = records.filter((other) => isOfType(other) && other.ts >= since).slice(0, limit - 1);
  records.splice(0, records.length, record, ...latest, ...records.filter((other) => !isOfType(other)));
  return id;
}

const recordsOf = (realm: Realm, owner: string): readonly FightRecord[] => realm.view(listOf(owner), []);

const find = (realm: Realm, id = ''): FightRecord | undefined =>
  recordsOf(realm, id.slice(0, id.lastIndexOf('-'))).find((record) => record.id === id);

/** A record's summary for the client. The replay is requested separately. */
const summaryOf = ({ type: _type, replay: _replay, ...summary }: FightRecord) => summary;

export default system({
  routes: {
    [FightProto.GET_FIGHT_RECORD]: ({ realm, uid }, { type }) => ({
      fightRecords: recordsOf(realm, uid)
        .filter((record) => record.type === type)
        .map(summaryOf),
    }),

    [FightProto.GETFIGHTRECORDBYID]({ realm }, { id }) {
      const fightRecord = find(realm, id);
      return fightRecord ? { fightRecord: summaryOf(fightRecord) } : refuse(EStatusCode.EVENT_NOT_EXIST);
    },

    [FightProto.GET_FRECORD_PARAM](player, { id }) {
      const stored = find(player.realm, id);
      if (!stored?.replay) return refuse(EStatusCode.EVENT_NOT_EXIST);
      for (const hook of player.realm.hooks('onReplay')) hook(player, stored.type, stored.id);
      return { record: stored.replay };
    },
  },
});

import type { UnitInfo } from '@/battle/sim/fightManager';
import type { BattleRules } from '@/battle/sim/kinds/battleRules';
import type { StoredRecord, StoredSide } from '@/battle/sim/kinds/fightRecord';
import { EStatusCode } from '@/core/constants/statusCode';
import type { Battle } from './fight.system';
import { parseRecord } from '../server/json';
import type { Player } from '../server/player';
import type { Realm } from '../server/realm';
import { refuse, system } from '../server/system';

/** The input for replaying a battle. The sides are JSON. */
export interface Replay extends BattleRules {
  self: string;
  target: string;
}

interface FightRecord extends StoredRecord {
  id: string;
  type: number;
  ts: number;
  ext?: string;
  replay: Replay;
}

declare module '../server/system' {
  interface PlayerRecord {
    /** The stored battles, newest first. */
    fightRecords: FightRecord[];
  }
}

/** The number of records kept for each battle type. */
const KEPT = 10;

function showOf(side: string, units: UnitInfo[], ofRole: Partial<UnitInfo> | undefined): StoredSide {
  const { skillConfigs: _skills, baseAttr: _attributes, ...role } = parseRecord(side).role as Record<string, unknown>;
  return { role, cardsAttackInfo: JSON.stringify(units), roleAttackInfo: ofRole && JSON.stringify(ofRole) };
}

export function keepRecord(
  { data, uid, realm }: Player,
  { request: { type = 0 }, seed, result }: Battle,
  replay: Replay,
  ext: unknown,
): void {
  const record: FightRecord = {
    id: `${uid}-${seed}`,
    type,
    ts: realm.now(),
    isWin: result.win,
    selfShow: showOf(replay.self, result.self, result.selfRole),
    targetShow: showOf(replay.target, result.target, result.targetRole),
    ext: typeof ext === 'string' ? ext : undefined,
    replay,
  };
  const isOfKind = (other: FightRecord) => other.type === type;
  const latest = data.fightRecords.filter(isOfKind).slice(0, KEPT - 1);
  data.fightRecords = [record, ...latest, ...data.fightRecords.filter((other) => !isOfKind(other))];
}

/** Any player who knows a battle's id may watch it. */
const find = (realm: Realm, id = ''): FightRecord | undefined =>
  realm.players.get(id.split('-')[0]!)?.view.fightRecords.find((record) => record.id === id);

/** A record's summary for the client. The replay is requested separately. */
const summaryOf = ({ type: _type, replay: _replay, ...summary }: FightRecord) => summary;

export default system({
  start: () => ({ fightRecords: [] }),

  routes: {
    'main.fightHandler.getFightRecord': ({ data }, { type }) => ({
      fightRecords: data.fightRecords.filter((record) => record.type === type).map(summaryOf),
    }),

    'main.fightHandler.getFightRecordById'({ realm }, { id }) {
      const fightRecord = find(realm, id);
      return fightRecord ? { fightRecord: summaryOf(fightRecord) } : refuse(EStatusCode.EVENT_NOT_EXIST);
    },

    'main.fightHandler.getFRecordParam'({ realm }, { id }) {
      const record = find(realm, id)?.replay;
      return record ? { record } : refuse(EStatusCode.EVENT_NOT_EXIST);
    },
  },
});

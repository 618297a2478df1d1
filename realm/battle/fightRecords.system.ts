import type { UnitInfo } from '@/battle/sim/fightManager';
import type { BattleRules } from '@/battle/sim/kinds/battleRules';
import type { StoredRecord, StoredSide } from '@/battle/sim/kinds/fightRecord';
import { EStatusCode } from '@/core/constants/statusCode';
import type { Battle } from './fight.system';
import { parseRecord } from '../server/json';
import type { Player } from '../server/player';
import type { Realm } from '../server/realm';
import { refuse, system } from '../server/system';

/** What a battle is fought from; the sides as JSON. */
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
    /** The latest first. */
    fightRecords: FightRecord[];
  }
}

/** Of each kind. */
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

/** Everybody may watch a battle whose id they were told. */
const find = (realm: Realm, id = ''): FightRecord | undefined =>
  realm.players.get(id.split('-')[0]!)?.view.fightRecords.find((record) => record.id === id);

/** What the client is told of a record; the replay is requested separately. */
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

// The lines that players read in the war's records.
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { ELogRecordType } from '@/shell/common/commonEvents';
import { EWarLog } from '@/sect/war/records/warLogs';
import { jmWarParserMapKey } from '@/sect/war/warRules';
import { briefOf } from '../../player/brief';
import { hourOf } from '../../server/life';
import { writeLog } from '../../server/logs';
import type { Player } from '../../server/player';
import type { Realm } from '../../server/realm';
import { savedSect } from '../sectRecords';
import { playersIn, standInsIn } from '../sects';
import { playersOf, type Raid, warOf } from './war';

const { WAR_BOX, WAR_FIGHT, WAR_ITEM } = ELogRecordType;
const kinds: Partial<Record<EWarLog, ELogRecordType>> = {
  [EWarLog.ITEM_SUFFERED]: WAR_ITEM,
  [EWarLog.ITEM_USED]: WAR_ITEM,
  [EWarLog.ITEM_FELL]: WAR_ITEM,
  [EWarLog.BOX]: WAR_BOX,
  [EWarLog.SECT_BOX]: WAR_BOX,
  [EWarLog.SHARED]: WAR_BOX,
};

/** Parameters name the placeholders of the TXT_LOG row. `ext` describes the enemy of a fight. */
export function writeWarLog(player: Player, log: EWarLog, params: unknown[], ext?: string[], ts?: number): void {
  writeLog(player, kinds[log] ?? WAR_FIGHT, log, params, ext, ts);
}

export function tellMembersOf(realm: Realm, sect: number, log: EWarLog, params: unknown[]): void {
  for (const member of playersOf(realm, sect)) writeWarLog(member, log, params);
}

/** An enemy's head icon, level and head frame. */
export function fightExt(player: Player): string[] {
  const { icon = 0, lv = 0, headIconFrame } = briefOf(player);
  return ['', String(icon), String(lv), JSON.stringify(headIconFrame ?? {})];
}

/** The TXT_DESC row that names a place. */
export function placeTextOf(key: string): number {
  const { txtDesc = 0 } = gxls.getter.getByIdAndName(EXlsName.JIE_MENG_WAR, jmWarParserMapKey(key)[0]) ?? {};
  return typeof txtDesc === 'number' ? txtDesc : txtDesc[0][0];
}

/** The strongest stand-ins of a sect take turns. */
const LEADERS = 3;

/** Tells of an attack by stand-ins, which the war fights out by itself. */
export function writeRaid(realm: Realm, { from, to, key, lost, isOnGuardian, hasLost, ts }: Raid): void {
  const [attackers, victims] = [savedSect(realm, from), savedSect(realm, to)];
  if (!attackers || !victims) return;
  const strongest = standInsIn(realm, attackers).sort((a, b) => briefOf(b).lv! - briefOf(a).lv!);
  const attacker = strongest[hourOf(ts) % Math.min(LEADERS, strongest.length)];
  if (!attacker) return;
  const who = [attackers.name, briefOf(attacker).name];
  if (isOnGuardian) {
    const log = lost ? EWarLog.GUARD_HURT : EWarLog.GUARD_UNHURT;
    for (const member of playersIn(realm, victims))
      writeWarLog(member, log, [...who, `${(100 * lost).toFixed(2)}%`], fightExt(attacker), ts);
    return;
  }
  const [guard] = warOf(attacker).places[key]?.guards ?? [];
  const owner = guard && realm.players.get(guard.uid);
  const log = hasLost ? EWarLog.PLACE_LOST : lost ? EWarLog.ROUTED : EWarLog.HELD;
  if (owner) writeWarLog(owner, log, [...who, guard.group, placeTextOf(key)], fightExt(attacker), ts);
}

/** Rebuilds the state of a resumed battle by replaying its report on plain numbers. */
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import type { PlayedReports, WalkPosition } from '../flow/reportWalk';
import type { EEffectType } from '../sim/terms/effectTerms';
import { EFightDetailType, type ReportRecord, type ReportTarget } from '../sim/terms/reportTerms';
import { absorb } from './actors/actor';
import { HitType } from './actors/changes';
import { fightActor } from './actors/fightActor';
import { parseDamageType } from './parser/hurts';
import { CampType, campType, ROLE_ID } from './stageTypes';

export interface BackBuff {
  /** The record that placed it. */
  report: ReportRecord;
  /** The change of its count since then. */
  num: number;
  effectType?: EEffectType;
  effectValue: number;
}

export interface BackInfo {
  hp: number;
  maxHp: number;
  /** The change of rage since the start of the battle. */
  mp: number;
  buff: BackBuff[];
}

export interface BackState {
  /** The cards' states by side and card id. Cards that no record has touched are absent. */
  info: Record<CampType, Map<number, BackInfo>>;
  /** By side and skill id: the index of the round in which the role last used the skill. */
  shenQiInfo: Record<CampType, Map<number, number>>;
}

const bySide = <Value>(): Record<CampType, Map<number, Value>> => ({
  [CampType.LEFT]: new Map(),
  [CampType.CENTER]: new Map(),
  [CampType.RIGHT]: new Map(),
});

const HARMLESS = [HitType.NONE, HitType.MISSED, HitType.NON_HARM, HitType.NON_TREAT, HitType.GUARD];

/** A target's `finalValue` holds where it has one, as in the playback. A revived card loses its buffs. */
function changeHp(entry: BackInfo, record: ReportRecord, target: ReportTarget): void {
  const type = parseDamageType(record, target);
  if (HARMLESS.includes(type) && target.finalValue === undefined) return;
  const isAbsorbed = target.value < 0 && record.type !== EFightDetailType.HP;
  const change = type === HitType.KILL ? -entry.maxHp : isAbsorbed ? absorb(entry.buff, target.value) : target.value;
  entry.hp = Math.max(0, Math.min(entry.maxHp, target.finalValue ?? entry.hp + change));
  if (record.type === EFightDetailType.REVIVAL) entry.buff = [];
}

function applyTo(entry: BackInfo, record: ReportRecord, target: ReportTarget): void {
  const held = entry.buff.find(({ report }) => report.uniqueId === record.uniqueId);
  switch (record.type) {
    case EFightDetailType.MP:
      entry.mp += target.value;
      break;
    case EFightDetailType.BUFF_INIT: {
      const effectType = gxls.getter.getByIdAndName(EXlsName.BUFF_BASE, record.id)?.effectType;
      entry.buff.push({ report: record, num: 0, effectType, effectValue: target.value });
      break;
    }
    case EFightDetailType.BUFF_OFF:
      entry.buff = entry.buff.filter((buff) => buff !== held);
      break;
    case EFightDetailType.COUNT_DECR:
      if (held) held.num--;
      break;
    default:
      changeHp(entry, record, target);
  }
}

function apply(info: BackState['info'], record: ReportRecord): void {
  for (const target of record.targets) {
    const card = fightActor.card({ id: target.id, camp: campType(target.isSelf) });
    if (!card) continue;
    const entry = info[card.camp].get(card.id) ?? { hp: card.hp || card.maxhp, maxHp: card.maxhp, mp: 0, buff: [] };
    info[card.camp].set(card.id, entry);
    applyTo(entry, record, target);
  }
  for (const detail of record.subDetails) apply(info, detail);
}

export const fightBack = {
  /** The state before the record at `at`. The actors must be loaded and still in their starting state. */
  setInFightFetch(at: WalkPosition, reports: PlayedReports): BackState {
    const state: BackState = { info: bySide(), shenQiInfo: bySide() };
    reports.slice(0, at.round + 1).forEach((round, roundIdx) => {
      for (const record of roundIdx === at.round ? round.slice(0, at.subRound) : round) {
        if (!('targets' in record)) continue;
        apply(state.info, record);
        if (record.selfId === ROLE_ID) state.shenQiInfo[campType(record.isSelf)].set(record.id, roundIdx);
      }
    });
    return state;
  },
};

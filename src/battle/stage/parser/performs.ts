/** Turns the performance rows of a skill into the tracks that show it and deal its hits. */
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import type { Point } from '@/engine/math';
import { ECardSimpleType } from '../../flow/flowTypes';
import { EFightDetailType, type ReportRecord } from '../../sim/terms/reportTerms';
import type { Actor } from '../actors/actor';
import { TrackHitEffectType } from '../actors/changes';
import { CampCentre, FightPriority, LONE_SLOT, ORIGIN } from '../layout';
import { FightAudioChannel } from '../services/fightSound';
import { ROLE_ID } from '../stageTypes';
import { type PerformRow, TrackTargetType } from '../tracks/performRow';
import {
  type HitInfo,
  type HitTiming,
  HitTriggerType,
  type TrackData,
  TrackTriggerType,
  TrackType,
  type Trigger,
} from '../tracks/trackData';
import { type Hurt, splitHurtNum } from './hurts';
import { after, baseOf, BEGIN, trackData } from './tracks';

const AT_ONCE: HitTiming = { type: HitTriggerType.SPAN, hitTimes: 1 };
const FALLBACK_SPAN = 0.12;
/** Effects are drawn for a token, so they are enlarged on a figure that has its side to itself. */
const ON_LONE_FIGURE = 1.8;

const namedTriggers: Record<string, TrackTriggerType | undefined> = {
  hit: TrackTriggerType.HIT,
  'last-hit': TrackTriggerType.LAST_HIT,
  'attack-over': TrackTriggerType.ATTACK_OVER,
};

const hitEffects: Partial<Record<EFightDetailType, TrackHitEffectType>> = {
  [EFightDetailType.HP]: TrackHitEffectType.ORIGIN_HP,
  [EFightDetailType.REVIVAL]: TrackHitEffectType.REVIVAL,
};

/** The performances of a skill for one caster. A role has no `cardId`. */
export function parseSkillActive(skillId: number, simple: ECardSimpleType, cardId?: number): PerformRow[] {
  const { getter } = gxls;
  const camp = getter.getByIdAndName(EXlsName.CARD_BASE, cardId)?.cardCamp;
  return (getter.parseSkillBase(skillId)?.performs?.[0] ?? [])
    .flatMap((id) => getter.getByIdAndName(EXlsName.SKILL_PERFORM, id) ?? [])
    .filter((row) => (!row.simple || simple !== ECardSimpleType.LI_HUI) && (!row.camp || row.camp === camp));
}

/** A caster that makes no attack sends no events, so what would wait for one starts at once. */
function triggerOf(event: string, isAttacking: boolean): Trigger {
  const named = namedTriggers[event];
  if (named && (isAttacking || named !== TrackTriggerType.ATTACK_OVER)) return { type: named };
  if (/^id\d/.test(event)) return { type: TrackTriggerType.TRACK, id: event };
  if (/^\d+$/.test(event)) return after(Number(event));
  return event && isAttacking ? { type: TrackTriggerType.SPINE, event } : BEGIN;
}

/** Hits that would wait for a skeleton which isn't there are dealt by the clock. */
function timingOf({ _damage = '', _track, spine, _anim }: PerformRow, hasHitEvents: boolean): HitTiming {
  const hasViews = !!spine && !!_anim;
  if (/^(hit|fire)/.test(_damage)) {
    const hitEvents = _damage.split('|');
    const ofCaster = _damage.startsWith('hit');
    const hitTimes = hitEvents.length;
    if (!(ofCaster ? hasHitEvents : hasViews)) return { ...AT_ONCE, hitTimes, hitSpan: FALLBACK_SPAN };
    return { type: ofCaster ? HitTriggerType.SPINE : HitTriggerType.EFFECT, hitTimes, hitEvents };
  }
  if (_track) return hasViews ? { type: HitTriggerType.ACTION, hitTimes: 1 } : AT_ONCE;
  const [hitTimes, hitDelay, hitSpan] = _damage.split('_').map((part) => Number(part) || 0);
  return { type: HitTriggerType.SPAN, hitTimes: hitTimes || 1, hitDelay, hitSpan };
}

function placesOf(target: TrackTargetType, caster: Actor, hurts: readonly Hurt[]): Point[] {
  const targetCentre = CampCentre[hurts[0]?.camp ?? caster.camp];
  const heights = hurts.length ? hurts.map(({ pos }) => pos.y) : [targetCentre.y];
  return {
    [TrackTargetType.TARGET]: hurts.map(({ pos }) => pos),
    [TrackTargetType.LINK]: hurts.map(({ pos }) => pos),
    [TrackTargetType.SELF]: [ORIGIN],
    [TrackTargetType.CENTER]: [ORIGIN],
    [TrackTargetType.TARGET_CAMP_CENTER]: [targetCentre],
    [TrackTargetType.SELF_CAMP_CENTER]: [CampCentre[caster.camp]],
    [TrackTargetType.TARGET_FOCUS]: [{ x: targetCentre.x, y: (Math.min(...heights) + Math.max(...heights)) / 2 }],
  }[target];
}

/** The hits of one of `count` tracks that share the record's amounts. */
function hitInfoOf(record: ReportRecord, hurts: readonly Hurt[], timing: HitTiming, index = 0, count = 1): HitInfo {
  const list = hurts.map(({ card: _card, value, ...entry }) => ({
    ...entry,
    value: splitHurtNum(splitHurtNum(value, count)[index], timing.hitTimes),
  }));
  return {
    ...timing,
    list,
    shake: true,
    total: true,
    effectType: hitEffects[record.type] ?? TrackHitEffectType.NORMAL,
  };
}

/** Deals all amounts at once, without any effect. Its last hit also releases the changes that follow from the record. */
export function noEffectTrack(record: ReportRecord, caster: Actor, hurts: readonly Hurt[]): TrackData {
  const total = !!gxls.getter.parseSkillBase(record.id);
  const hitInfo = { ...hitInfoOf(record, hurts, AT_ONCE), shake: false, total };
  return trackData(TrackType.SKILL, baseOf(caster, record.id), { hitInfo });
}

export function performTracks(record: ReportRecord, caster: Actor, hurts: readonly Hurt[]): TrackData[] {
  const rows = parseSkillActive(record.id, caster.simple, caster.id === ROLE_ID ? undefined : caster.rawId);
  const dealing = rows.filter(({ _damage }) => _damage);
  const isAttacking = !!gxls.getter.parseSkillBase(record.id)?.actionType;
  const hasHitEvents = isAttacking && caster.simple === ECardSimpleType.BOSS;
  const isOnFigure = hurts[0]?.card.slot === LONE_SLOT;
  const tracks = rows.map((row) => {
    const { id, spine = '', _anim = '', _track = '', _event = '', target = TrackTargetType.TARGET, layer = 0 } = row;
    const trigger = triggerOf(_event, isAttacking);
    if (row._damage && trigger.type === TrackTriggerType.HIT)
      throw new Error('触发类型为hurt的情况下，不允许有伤害配置damage');
    return trackData(TrackType.SKILL, baseOf(caster, record.id), {
      id,
      spine,
      anim: _anim,
      track: _track,
      trigger,
      target,
      pos: placesOf(target, caster, hurts),
      parent: target === TrackTargetType.SELF ? caster.anim : undefined,
      priority: layer < 0 ? FightPriority.ROLE + 1 : FightPriority.EFFECT + layer,
      overturn: row.overturn ?? 0,
      scale: isOnFigure && target === TrackTargetType.TARGET && !_track ? ON_LONE_FIGURE : 1,
      offset: row.offset?.[0],
      audio: row.audio,
      audioChannel: FightAudioChannel.SKILL,
      hitInfo: row._damage
        ? hitInfoOf(record, hurts, timingOf(row, hasHitEvents), dealing.indexOf(row), dealing.length)
        : undefined,
    });
  });
  return dealing.length ? tracks : [...tracks, noEffectTrack(record, caster, hurts)];
}

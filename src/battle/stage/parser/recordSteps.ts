/** The steps that show one record of a battle's report. */
import { gxls } from '@/config/gxls';
import { getTxt } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import type { SkillRow } from '../../sim/rows/skillRows';
import type { ReportRecord } from '../../sim/terms/reportTerms';
import type { Actor } from '../actors/actor';
import { StatusTriggerType } from '../actors/changes';
import { combatantName } from '../actors/combatantName';
import { actorPriority, FightPriority } from '../layout';
import { ActorAttackActionType } from '../stageTypes';
import { type MaskInfo, type Step, type TrackData, TrackTriggerType, TrackType } from '../tracks/trackData';
import { followUpTracks, labelTrack, parseBuffChange } from './followUps';
import { type Hurt, parseHurtsInfo } from './hurts';
import { noEffectTrack, performTracks } from './performs';
import { baseOf, casterOf, cueTrack, LAST_HIT, trackData } from './tracks';

const { MASK, CASTER } = FightPriority;

/** The sound of a big skill's close-up, for a card without a voice. */
export const SKILL_CALL = 'skill_call';

function statusView(actor: Actor, value: 0 | 1): TrackData {
  const statusInfo = [{ id: actor.id, camp: actor.camp, type: StatusTriggerType.STATUS_VIEW, value }];
  return trackData(TrackType.STATUS, baseOf(actor), { statusInfo });
}

const restingPriorities = (actors: readonly Actor[], raise = 0): MaskInfo =>
  actors.map(({ anim, slot, camp }) => ({ animId: anim, priority: actorPriority(slot, camp) + raise }));

function aboveMask(track: TrackData): TrackData {
  const { priority, hitInfo } = track;
  const list = hitInfo?.list.map((entry) => ({ ...entry, priority: entry.priority + MASK })) ?? [];
  return { ...track, priority: priority && priority + MASK, hitInfo: hitInfo && { ...hitInfo, list } };
}

function closeUp(skill: SkillRow, caster: Actor): TrackData[] {
  const card = gxls.getter.getByIdAndName(EXlsName.CARD_BASE, caster.rawId);
  if (!card?.cardSprite) return [];
  const names = { name: getTxt(EXlsName.TXT_SKILL, skill.txtSkill), caster: combatantName(caster.id, caster.rawId) };
  const cue = { anim: 'skill', ...names, liHui: card.cardSprite, camp: card.cardCamp } as const;
  return [cueTrack(baseOf(caster), cue, { audio: card.cv3 ?? SKILL_CALL })];
}

/** Adds the caster's attack to the main step. A big skill also darkens everybody who has no part in it. */
function withAttack(main: Step, skill: SkillRow, caster: Actor, hurts: readonly Hurt[]): Step[] {
  const base = baseOf(caster, skill.id);
  const anim = ActorAttackActionType[skill.actionType!] ?? ActorAttackActionType[ActorAttackActionType.Melee];
  const camp = hurts[0]?.camp ?? caster.camp;
  const trigger = { type: TrackTriggerType.SPINE, event: 'effect' };
  const focus = camp === caster.camp ? [] : [cueTrack(base, { anim: 'focus', camp }, { trigger })];
  // The attack comes last, so that the other tracks already listen when it sends its first event.
  const attack = [statusView(caster, 0), ...main, ...focus, trackData(TrackType.ACTOR, base, { anim })];
  const targets = skill.isSkill ? hurts.map(({ card }) => card) : [];
  const raise = skill.isSkill ? MASK : 0;
  const maskInfo = [...restingPriorities(targets, raise), { animId: caster.anim, priority: CASTER + raise }];
  return [
    skill.isSkill
      ? [cueTrack(base, { anim: 'mask', maskInfo }), ...closeUp(skill, caster)]
      : [cueTrack(base, { anim: 'nomask', maskInfo })],
    skill.isSkill ? attack.map(aboveMask) : attack,
    [statusView(caster, 1)],
    [cueTrack(base, { anim: 'nomask', maskInfo: restingPriorities([...targets, caster]) })],
  ];
}

export function parseSkill(record: ReportRecord): Step[] {
  const caster = casterOf(record);
  const skill = gxls.getter.parseSkillBase(record.id);
  const hurts = parseHurtsInfo(record);
  const main = [...performTracks(record, caster, hurts), ...followUpTracks(record.subDetails)];
  const label = labelTrack(record.id, caster);
  return [...(label ? [[label]] : []), ...(skill?.actionType ? withAttack(main, skill, caster, hurts) : [main])];
}

export function parseBuff(record: ReportRecord): Step[] {
  const caster = casterOf(record);
  const buffInfo = parseBuffChange(record);
  const change = trackData(TrackType.STATUS, baseOf(caster, record.id), { trigger: LAST_HIT, buffInfo });
  return [[noEffectTrack(record, caster, []), change, ...followUpTracks(record.subDetails)]];
}

export function parseActorNoneActive(record: ReportRecord): Step[] {
  const caster = casterOf(record);
  const shiver = trackData(TrackType.ACTOR, baseOf(caster), { anim: 'none-active' });
  return [[statusView(caster, 0), shiver], [statusView(caster, 1)]];
}

export const parseDuel = (record: ReportRecord): Step[] => [
  [cueTrack(baseOf(casterOf(record)), { anim: 'duel' }, { audio: 'qdlx' })],
];

/** The tracks of buff records and of the sub-records that follow from a record. They play after its last hit. */
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { EFightDetailType, type ReportRecord } from '../../sim/terms/reportTerms';
import type { Actor } from '../actors/actor';
import { type BuffChange, BuffTriggerType, StatusTriggerType } from '../actors/changes';
import { labelPos } from '../layout';
import { campType } from '../stageTypes';
import { type TrackData, TrackType } from '../tracks/trackData';
import { TrackAction } from '../views/activation';
import { parseDamageType, parseStatus } from './hurts';
import { baseOf, casterOf, cueTrack, LAST_HIT, trackData } from './tracks';

const buffKinds: Partial<Record<EFightDetailType, BuffTriggerType>> = {
  [EFightDetailType.BUFF_INIT]: BuffTriggerType.INIT,
  [EFightDetailType.BUFF_OFF]: BuffTriggerType.OFF,
  [EFightDetailType.COUNT_DECR]: BuffTriggerType.COUNT,
};

/** Returns nothing for a record that is no buff's, such as the end of a skill with counted uses. */
export function parseBuffChange(record: ReportRecord): BuffChange | undefined {
  const { id, uniqueId, targets } = record;
  const type = buffKinds[record.type];
  const row = gxls.getter.getByIdAndName(EXlsName.BUFF_BASE, id);
  if (type === undefined || !row) return undefined;
  const { icon = '', anim = 'animation', spine = '', effectType, effectCount } = row;
  const value = { [BuffTriggerType.INIT]: effectCount || 1, [BuffTriggerType.OFF]: 0, [BuffTriggerType.COUNT]: -1 }[
    type
  ];
  const list = targets.map((target) => ({ id: target.id, camp: campType(target.isSelf), value: target.value }));
  return { type, value, id, uniqueId, icon, anim, spine, effectType, list };
}

/** The name of a talent or of an artifact's skill over its caster, if its text asks for that. */
export function labelTrack(skillId: number, caster: Actor): TrackData | undefined {
  const skill = gxls.getter.parseSkillBase(skillId);
  const text = gxls.getter.getByIdAndName(EXlsName.TXT_SKILL, skill?.txtSkill);
  if (!text?.show) return undefined;
  const pos = labelPos(caster.slot, caster.camp, caster.simple);
  return cueTrack(baseOf(caster, skillId), { anim: 'skillType', name: text.show, icon: skill?.floatIcon ?? '', pos });
}

function ownTracks(record: ReportRecord): TrackData[] {
  const caster = casterOf(record);
  const status = (fields: Partial<TrackData>) =>
    trackData(TrackType.STATUS, baseOf(caster, record.id), { trigger: LAST_HIT, track: TrackAction.DELAY, ...fields });
  const buffInfo = parseBuffChange(record);
  if (buffInfo) return [status({ buffInfo })];
  const type = parseStatus(record.type);
  if (type === StatusTriggerType.NONE) return [];
  const isDamageTyped = type !== StatusTriggerType.MP;
  const statusInfo = record.targets.map((target) => {
    const { id, value, finalValue, performance } = target;
    const hitType = isDamageTyped ? parseDamageType(record, target) : undefined;
    return { id, camp: campType(target.isSelf), type, value, finalValue, performance, hitType };
  });
  const label = isDamageTyped ? labelTrack(record.id, caster) : undefined;
  return [status({ statusInfo }), ...(label ? [{ ...label, trigger: LAST_HIT }] : [])];
}

export const followUpTracks = (records: readonly ReportRecord[]): TrackData[] =>
  records.flatMap((record) => [...ownTracks(record), ...followUpTracks(record.subDetails)]);

/** The visual and sound performances of each skill. The effects and sounds themselves are in stage/. */
import { EEffectType as E } from '@/battle/sim/terms/effectTerms';
import { type PerformRow, TrackTargetType } from '@/battle/stage/tracks/performRow';
import { EXlsName } from '@/config/xlsName';
import { table } from '../table';
import { CAMP_NAMES, campLights, type CampName } from './stage/campLights';

type Perform = Omit<PerformRow, 'id'>;

const rows: PerformRow[] = [];

/** Adds performances to the table and returns their ids. `_event: 'next'` starts one when the one before it ends. */
function show(...performs: Perform[]): [number[]] {
  const first = rows.length + 1;
  for (const perform of performs) {
    const id = rows.length + 1;
    rows.push({ id, _anim: 'animation', ...perform, ...(perform._event === 'next' && { _event: `id${id - 1}-new` }) });
  }
  return [performs.map((_, index) => first + index)];
}

/** Leaves the caster at the end of its strike, or at once if it makes none. */
const missile = (spine: string, _track: 'move' | 'bezier', audio: string): Perform => ({
  spine,
  _track,
  audio,
  _event: 'effect',
});
const onHit = (spine: string): Perform => ({ spine, _event: 'hit', audio: 'hit', layer: 2 });
/** A missile that deals its hit on arrival. */
const shot = (flying: Perform, impact: string): Perform[] => [{ ...flying, _damage: '1' }, onHit(impact)];

/** Points out the targets while the caster winds up. */
const aim = (move: 'melee' | 'remote'): Perform[] => [
  { spine: `aim-${move}` },
  { spine: `link-${move}`, target: TrackTargetType.LINK, layer: -1 },
];

/** The cards of all camps share the normal attacks, so each has a missile and a hit for every camp. */
const inEveryCamp = (performs: (name: CampName) => Perform[]): Perform[] =>
  CAMP_NAMES.flatMap((name) => performs(name).map((perform) => ({ ...perform, camp: campLights[name].camp })));

const bolt = show(...aim('remote'), ...inEveryCamp((name) => shot(missile(`orb.${name}`, 'move', 'bolt'), `spark.${name}`))); // prettier-ignore

const blow = (flying: string, impact: string) =>
  show(...aim('melee'), ...inEveryCamp((name) => shot(missile(`${flying}.${name}`, 'move', 'swing'), `${impact}.${name}`))); // prettier-ignore

/** The normal attacks, by career. */
export const Show = { BOLT: bolt, BLADE: blow('blade', 'cut'), BASH: blow('ram', 'crush'), WHISK: bolt };

const camps = CAMP_NAMES.map((name) => {
  const { tone } = campLights[name];
  const gathering: Perform[] = [
    { spine: `charge.${name}`, target: TrackTargetType.SELF, audio: 'charge' },
    { spine: `seal.${name}`, target: TrackTargetType.TARGET_CAMP_CENTER, _event: 'effect0', layer: -1 },
  ];
  const strike: Perform[] = [
    missile(`orb.${name}`, 'move', 'swing'),
    { spine: `strike-${name}`, _event: 'next', _damage: '3_0.12_0.16', audio: name, layer: 1 },
    { _event: 'hit', audio: 'hit' },
  ];
  const mend: Perform[] = [
    missile(`orb.${name}`, 'bezier', 'bolt'),
    { spine: `bloom.${tone}`, _event: 'next', _damage: '1_0.15_0', audio: 'heal' },
  ];
  return {
    tone,
    bigAttack: show(...gathering, { spine: 'aim-skill' }, ...strike),
    bigHeal: show(...gathering, ...mend),
    attack: show(...shot(missile(`blade.${name}`, 'move', 'swing'), `cut.${name}`)),
    heal: show(...mend),
    artifact: show(...strike),
  };
});

const HARMING = [E.ATTACK, E.EXT_ATTACK, E.KILL_MARK];
const YANG = 2;

interface Shown {
  id: number;
  effectType: E;
  icon: string;
  isSkill?: boolean;
}

/** A card's skill looks like its camp, which is the thousands of its id. Any other looks like the tone of its icon. */
function campOf({ id, icon }: Shown): (typeof camps)[number] {
  return camps[Math.floor(id / 1000) - 1] ?? camps.find(({ tone }) => icon.endsWith(`.${tone}`)) ?? camps[YANG - 1];
}

/** The performances of a skill that names none. A talent that neither harms nor heals has none. */
export function performsOf(skill: Shown, isArtifact: boolean): [number[]] | undefined {
  const camp = campOf(skill);
  const harms = HARMING.includes(skill.effectType);
  if (skill.isSkill) return harms ? camp.bigAttack : camp.bigHeal;
  if (isArtifact) return harms ? camp.artifact : camp.heal;
  if (harms) return camp.attack;
  return skill.effectType === E.TREAT ? camp.heal : undefined;
}

export default table(EXlsName.SKILL_PERFORM, rows);

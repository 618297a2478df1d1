/** The steps of what is no record of the report: entries, deaths and revivals. */
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import type { Point } from '@/engine/math';
import { type Actor, RoleActor } from '../actors/actor';
import { combatantName } from '../actors/combatantName';
import { fightActor } from '../actors/fightActor';
import { FightPriority, formatPos, ORIGIN } from '../layout';
import { FightAudioChannel } from '../services/fightSound';
import { type ActorStateCue, CampType, ROLE_ID } from '../stageTypes';
import { type Step, type TrackData, TrackType, type Trigger } from '../tracks/trackData';
import { TrackAction } from '../views/activation';
import { after, baseOf, BEGIN, cueTrack, type TrackBase, trackData } from './tracks';

const NOBODY: TrackBase = { id: 0, camp: CampType.LEFT, animId: 0, skillId: 0 };

const afterFrames = (count: number) => after((1000 * count) / 30);
const placeOf = ({ slot, camp, simple }: Actor) => formatPos(slot, camp, simple);

function effect(base: TrackBase, spine: string, pos: Point, fields: Partial<TrackData> = {}): TrackData {
  return trackData(TrackType.SKILL, base, {
    spine,
    anim: 'animation',
    pos: [pos],
    priority: FightPriority.EFFECT,
    ...fields,
  });
}

const entryEffect = (actor: Actor, name: string, fields: Partial<TrackData>) =>
  effect(baseOf(actor), `ruchangxiaoguo_${name}`, placeOf(actor), { anim: `animation_${name}`, ...fields });

const appear = (actor: Actor, anim: string, trigger = BEGIN) =>
  trackData(TrackType.ACTOR, baseOf(actor), { anim, trigger });

/** A side sways once, so the entry of a portrait card brings neither the board nor the sway along. */
function roleEntry(actor: Actor, step: Step, boardTrigger: Trigger): Step[] {
  if (!(actor instanceof RoleActor)) return [step];
  const base = baseOf(actor);
  const board = trackData(TrackType.BOARD_IN, base, { trigger: boardTrigger, boardId: actor.boardId });
  const sway = trackData(TrackType.IDLE, base, { trigger: actor.camp === CampType.RIGHT ? after(300) : BEGIN });
  return [actor.boardId ? [...step, board] : step, [sway]];
}

/** The entry of a role, or of a card that is drawn as a portrait figure. */
export function parseRoleIn(actor: Actor): Step[] {
  const step = [appear(actor, 'role-in', after(200)), entryEffect(actor, 'guangzhu', { audio: 'actor_show' })];
  if (actor.id === ROLE_ID)
    step.push(
      entryEffect(actor, 'xu', { trigger: afterFrames(20) }),
      entryEffect(actor, 'bao', { trigger: after(2000) }),
      cueTrack(baseOf(actor), { anim: 'quan' }, { trigger: afterFrames(61) }),
    );
  return roleEntry(actor, step, after(200));
}

export function parseRoleInStatic(actor: Actor): Step[] {
  const ring = actor.id === ROLE_ID ? [cueTrack(baseOf(actor), { anim: 'quan' })] : [];
  return roleEntry(actor, [appear(actor, 'role-in'), ...ring], BEGIN);
}

export function parseCardIn(actor: Actor, order: number): Step[] {
  const trigger = afterFrames(70 + 5 * order);
  const sound = { audio: 'card_show', audioChannel: FightAudioChannel.SKILL };
  return [[appear(actor, 'card-in', trigger), entryEffect(actor, 'kapaiborn', { trigger, ...sound })]];
}

/** The entry of a card that joins a running battle. */
export const parseCardIn0 = (actor: Actor): Step[] => [
  [appear(actor, 'card-in', after(100)), entryEffect(actor, 'kapaiborn', {})],
];

export const parseCardInStatic = (actor: Actor): Step[] => [[appear(actor, 'card-in')]];

export function parseActorState(actor: Actor, { type, ext }: ActorStateCue): Step[] {
  const name = type === 'actor-revive' ? 'kapaifuhuo' : 'kapaidie';
  // It plays beside the next action, whose mask must not hide it.
  return [[effect(baseOf(actor), name, ext, { audio: name, priority: FightPriority.MASK + FightPriority.EFFECT })]];
}

function bossIntroduction(): Step[] {
  const card = gxls.getter.getByIdAndName(EXlsName.CARD_BASE, fightActor.get(ROLE_ID, CampType.RIGHT)?.rawId);
  const text = gxls.getter.getByIdAndName(EXlsName.TXT_CARD, card?.txtCard);
  if (!card?.cardModel || !text) return [];
  // A follower may be based on the boss's card; the boss is the one with more health.
  const [boss] = fightActor
    .cards(CampType.RIGHT)
    .filter(({ rawId }) => rawId === card.id)
    .toSorted((a, b) => b.hp - a.hp);
  const cue = {
    anim: 'boss',
    spine: card.cardModel,
    name: boss ? combatantName(boss.id, boss.rawId) : text.name,
    desc1: text.career2,
    quality: card.quality,
  } as const;
  return [[cueTrack(NOBODY, cue, { audio: 'qdlx' })]];
}

export function parseUiIn(isBoss: boolean): Step[] {
  const begin = (frames: number) => [
    effect(NOBODY, 'zdks', ORIGIN, { trigger: afterFrames(frames), audio: 'fightbegin' }),
  ];
  if (!isBoss || !fightActor.get(ROLE_ID, CampType.RIGHT)) return [begin(90)];
  const mask = (anim: 'mask' | 'nomask') => [cueTrack(NOBODY, { anim, maskInfo: [] })];
  return [mask('mask'), ...bossIntroduction(), mask('nomask'), begin(15)];
}

export const parseUiInStatic = (isBoss: boolean): Step[] => [
  ...(isBoss ? bossIntroduction() : []),
  [trackData(TrackType.STATUS, NOBODY)],
];

/** A pause of about a second of battle time. */
export function parseDelay(): Step[] {
  const halfSecond = () => [trackData(TrackType.STATUS, NOBODY, { track: TrackAction.DELAY })];
  return [halfSecond(), halfSecond()];
}

import { qualityColorHex } from '@/core/constants/quality';
import { Atlas } from '@/core/constants/assetNames';
import type { Node } from '@/engine/node';
import { copyNode } from '@/engine/prefab/copy';
import { Skeleton } from '@/engine/skeleton/skeleton';
import { stopTweens, type Tween, tween } from '@/engine/tween';
import { fill, part } from '@/ui/frame/helpers/parts';
import { FightPriority } from '../layout';
import { fightAssets, FightAssetsRemote } from '../services/fightAssets';
import { playFightSound } from '../services/fightSound';
import { fightSpeed } from '../services/fightSpeed';
import { fightUI } from '../services/fightUI';
import { CampType, facingOf } from '../stageTypes';
import { ActorActionType } from '../views/activation';
import { campColor } from '../views/campLook';
import { fightAnim } from '../views/fightAnim';
import { ringOf } from './boardTracks';
import { Track } from './track';
import type { UiCue } from './trackData';

type Cue<Name> = UiCue & { anim: Name };

const MASK_OPACITY = 185;
/** The seconds of battle time that a panel stays. */
const Stay = { SKILL: 0.85, BOSS: 1.9, DUEL: 1.6, LABEL: 0.8 };
/** The seconds that the action waits for a close-up or a label. The rest of their stay overlaps with its wind-up. */
const Wait = { SKILL: 0.6, LABEL: 0.15 };
const FADE = 0.12;
/** How far from the middle a label can stand without leaving the screen. */
const LABEL_REACH = 186;

/** Battle time as frame time. */
const paced = (seconds: number) => seconds * fightSpeed.value;

function restart(node: Node): Tween<Node> {
  stopTweens(node);
  node.active = true;
  return tween(node);
}

/** Fades a panel in and out again, and returns how long that takes. */
function flash(panel: Node, seconds: number): number {
  panel.opacity = 0;
  restart(panel)
    .to(paced(FADE), { opacity: 255 })
    .delay(paced(seconds - 2 * FADE))
    .to(paced(FADE), { opacity: 0 })
    .set({ active: false })
    .start();
  return seconds;
}

/** Shoots a part in from the side, and lets it drift on. */
function slideIn(node: Node, restX: number, from: number, seconds: number): void {
  node.x = restX + from;
  restart(node)
    .to(paced(0.2), { x: restX }, { easing: 'quartOut' })
    .to(paced(seconds), { x: restX - Math.sign(from) * 26 })
    .start();
}

function setMask({ anim, maskInfo }: Cue<'mask' | 'nomask'>): number {
  for (const { animId, priority } of maskInfo) {
    const view = fightAnim.anim(animId);
    if (view) view.node.priority = priority;
  }
  const mask = fightAssets.node('uimask');
  if (mask && anim === 'mask') restart(mask).to(paced(0.15), { opacity: MASK_OPACITY }).start();
  else if (mask?.active) restart(mask).to(paced(0.2), { opacity: 0 }).set({ active: false }).start();
  return 0;
}

function showSkill({ name, caster, liHui, camp }: Cue<'skill'>, side: CampType): number {
  const panel = fightAssets.node('skill_texie');
  if (!panel) return 0;
  const color = campColor(camp);
  const facing = facingOf(side);
  const art = fightAssets.get(FightAssetsRemote.TEXIE + liHui, 'frame') ?? null;
  fill(panel, { name, caster, art: { frame: art }, band: { color }, rays: { color } });
  part(panel, 'band').scaleX = facing;
  slideIn(part(panel, 'figure'), -205 * facing, -420 * facing, Stay.SKILL);
  slideIn(part(panel, 'words'), 180 * facing, 420 * facing, Stay.SKILL);
  panel.scaleY = 0.2;
  flash(panel, Stay.SKILL);
  tween(panel).to(paced(FADE), { scaleY: 1 }, { easing: 'backOut' }).start();
  return Wait.SKILL;
}

function showLabel({ name, icon, pos }: Cue<'skillType'>): number {
  const template = fightAssets.node('skillType');
  const panel = fightAssets.node('panel_fight');
  if (!template || !panel) return 0;
  const label = copyNode(template);
  panel.addChild(label);
  fill(label, { '.': true, txt: name, icon: { show: !!icon, frame: icon ? `${Atlas.SKILL}:${icon}` : null } });
  label.priority = FightPriority.FLOAT - 1;
  label.setPosition(Math.max(-LABEL_REACH, Math.min(LABEL_REACH, pos.x)), pos.y);
  label.scale = 0.4;
  tween(label)
    .to(paced(FADE), { scale: 1 }, { easing: 'backOut' })
    .delay(paced(Stay.LABEL))
    .to(paced(FADE), { opacity: 0 })
    .call(() => label.destroy())
    .start();
  return Wait.LABEL;
}

function showBoss({ spine, name, desc1, quality }: Cue<'boss'>): number {
  const panel = fightAssets.node('boss_in');
  if (!panel) return 0;
  fill(panel, { name: { text: name, color: qualityColorHex[quality + 2] }, desc: desc1 });
  const figure = part(panel, 'figure', Skeleton);
  figure.path = FightAssetsRemote.ROLE_LI_HUI_BIG + spine;
  figure.play(`${ActorActionType.Atk}|${ActorActionType.Relax}`);
  slideIn(figure.node, 0, 380, Stay.BOSS);
  slideIn(part(panel, 'words'), 0, -500, Stay.BOSS);
  return flash(panel, Stay.BOSS);
}

function showRing(side: CampType): number {
  const ring = ringOf(side);
  if (!ring) return 0;
  ring.opacity = 0;
  restart(ring).to(paced(0.5), { opacity: 255 }).start();
  return 0;
}

/** Starts a cue and returns the seconds of battle time that its step waits for it. */
function playCue(cue: UiCue, side: CampType): number {
  switch (cue.anim) {
    case 'focus':
      fightUI.focus = cue.camp;
      return 0;
    case 'mask':
    case 'nomask':
      return setMask(cue);
    case 'skill':
      return showSkill(cue, side);
    case 'skillType':
      return showLabel(cue);
    case 'boss':
      return showBoss(cue);
    case 'quan':
      return showRing(side);
    case 'duel': {
      const panel = fightAssets.node('jueZhanEffect');
      return panel ? flash(panel, Stay.DUEL) : 0;
    }
  }
}

/** Hides whatever a cue has left on the screen. */
export function resetCues(): void {
  for (const name of ['uimask', 'skill_texie', 'boss_in', 'jueZhanEffect']) {
    const node = fightAssets.node(name);
    if (!node) continue;
    stopTweens(node);
    node.opacity = 0;
    node.active = false;
  }
}

/** A cue for the camera, the mask or a panel. It ends by the clock, so a missing node never holds up its step. */
export class UiTrack extends Track {
  protected override start(): void {
    const { cue, base, audio, audioChannel } = this.data;
    playFightSound(audio, audioChannel);
    this.overAfter(cue ? playCue(cue, base.camp) : 0);
  }
}

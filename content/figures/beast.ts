/** Beasts, birds, masks: one silhouette that breathes and sways as a whole. */
import type { SkeletonFile } from '@/engine/skeleton/format';
import { rig, type Layer } from './rig';
import { appearing, blow, figureAliases, figureTimings, stance } from './stance';
import { glow, halo, mist, motes, type Motes } from './surroundings';
import type { Tone } from './tones';

export interface Beast {
  /** A name of the icon set. */
  silhouette: string;
  tone: Tone;
  /**
   * Picks the frame for the motes. Left out, it becomes 'spark'; 'flame' motes are made at size
   * 0.4, the others at 0.7.
   */
  drifting?: Motes['frame'];
  /** Floats above the ground, as spirits, birds and fish do. */
  floats?: boolean;
}

/**
 * The body's slot and the rig's picture list both get their path here, so the two stay equal. The
 * opening film uses it in the same way for its dragon.
 */
export const silhouettePath = (silhouette: string) => `figure/${silhouette}`;

/**
 * Spreads the stance's moves first and then replaces four of them, so each replacement spreads its
 * stance entry again to keep the rest of that move. The merge is shallow: in "enter" and "leave",
 * a key that both sides have comes whole from the fade.
 */
function body({ silhouette, floats }: Beast): Layer {
  const fading = appearing(['beast']);
  // A floating beast rests at y 70 and also bobs by 14, while others stand at 24 and get no y
  // track. The bends of Atk and Wounk end at 0, so the beast is upright again when the move is
  // over.
  return {
    bones: [stance.bone, { name: 'beast', parent: 'stance', y: floats ? 70 : 24 }],
    slots: [{ name: 'beast', bone: 'beast', frame: silhouettePath(silhouette), anchorY: 0, cloth: { held: 'bottom', waves: 0.35, pace: 5 } }],
    moves: {
      ...stance.moves,
      '*': {
        bones: { beast: { scaleY: { every: 3.8, swing: 0.012, around: 1.006 }, ...(floats && { y: { every: 4.6, swing: 14 } }) } },
        slots: { beast: { swell: { every: 3.8, phase: 0.2, swing: 0.022, around: 0.012 }, bend: { every: 6.5, swing: 0.018 }, flutter: { every: 9, swing: 0.004, around: 0.008 } } },
      },
      Atk: { ...stance.moves.Atk, slots: { beast: { bend: [[0, 0], [0.28, -0.07, 'quadOut'], [0.44, 0.16, 'quartIn'], [0.6, 0.12], [1, 0, 'smooth']] } } },
      Wounk: { ...stance.moves.Wounk, slots: { beast: { bend: [[0, 0], [0.08, -0.1, 'quadOut'], [0.5, 0, 'smooth']] } } },
      enter: { ...stance.moves.enter, ...fading.enter },
      leave: { ...stance.moves.leave, ...fading.leave },
    },
  }; // prettier-ignore
}

export function beastFigure(model: Beast, scale: number): SkeletonFile {
  const { tone, drifting = 'spark', silhouette } = model;
  return rig(
    [
      glow(tone, 800, 300, 0.7),
      halo(tone, 560, 300, 0.4),
      mist(640, 90, 0.28),
      body(model),
      blow(tone, 300),
      mist(600, 12, 0.4, 'ground'),
      motes({
        frame: drifting,
        tone,
        width: 540,
        height: 560,
        y: 20,
        seconds: 5,
        count: 8,
        size: drifting === 'flame' ? 0.4 : 0.7,
      }),
    ],
    figureTimings,
    { scale, pictures: [silhouettePath(silhouette)], start: 'Relax', aliases: figureAliases, mix: 0.2 },
  );
}

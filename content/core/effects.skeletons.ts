/** The UI's animations: the loading spinner, power gains and flying rewards. */
import type { SkeletonFile } from '@/engine/skeleton/format';

const GOLD = '#e3c98c';
const PALE = '#fff3d6';

/** A yin-yang symbol that turns in a ring of light. */
const loading: SkeletonFile = {
  atlases: ['sprite/atlas/light'],
  bones: [
    { name: 'root' },
    { name: 'sign', parent: 'root' },
    { name: 'ring', parent: 'root' },
    { name: 'light', parent: 'root' },
  ],
  slots: [
    { name: 'dark', bone: 'root', frame: 'glow', color: '#060b0a', alpha: 0.85, scaleX: 1.25, scaleY: 1.25 },
    { name: 'glow', bone: 'light', frame: 'glow', color: GOLD, alpha: 0.5, scaleX: 0.8, scaleY: 0.8, blend: 'add' },
    { name: 'halo', bone: 'ring', frame: 'halo', color: GOLD, scaleX: 0.36, scaleY: 0.36 },
    { name: 'taiji', bone: 'sign', frame: 'taiji', color: PALE, scaleX: 0.55, scaleY: 0.55 },
  ],
  animations: {
    Loding: {
      seconds: 6,
      bones: {
        sign: {
          angle: {
            every: 2.4,
            keys: [
              [0, 0],
              [2.4, -360],
            ],
          },
        },
        ring: {
          angle: {
            every: 12,
            keys: [
              [0, 0],
              [12, 360],
            ],
          },
        },
        light: { scale: { every: 1.8, swing: 0.12, around: 1 } },
      },
    },
  },
};

/** A dark brush stroke draws itself, with a gleam that runs along it. The numbers lie on it as labels. */
const powerBanner: SkeletonFile = {
  atlases: ['sprite/atlas/light'],
  bones: [{ name: 'root' }, { name: 'ground', parent: 'root' }, { name: 'gleam', parent: 'root' }],
  slots: [
    { name: 'stroke', bone: 'ground', frame: 'plate', color: '#0c1613', alpha: 0.94, scaleX: 1, scaleY: 1 },
    { name: 'upper', bone: 'ground', frame: 'plateLine', color: GOLD, y: 50 },
    { name: 'lower', bone: 'ground', frame: 'plateLine', color: GOLD, y: -50 },
    { name: 'gleam', bone: 'gleam', frame: 'flare', color: PALE, scaleX: 0.9, scaleY: 0.32, blend: 'add' },
  ],
  animations: {
    animation: {
      seconds: 1.7,
      bones: {
        ground: {
          scaleX: [
            [0, 0.3],
            [0.2, 1, 'backOut'],
          ],
          scaleY: [
            [0, 0.6],
            [0.2, 1, 'backOut'],
          ],
        },
        gleam: {
          x: [
            [0, -260],
            [0.15, -260],
            [0.75, 260, 'sineOut'],
          ],
          y: [[0, 50]],
        },
      },
      slots: {
        gleam: {
          alpha: [
            [0, 0],
            [0.15, 1],
            [0.6, 1],
            [0.75, 0],
          ],
        },
      },
    },
  },
};

const powerFlash: SkeletonFile = {
  atlases: ['sprite/atlas/light'],
  bones: [{ name: 'root' }, { name: 'burst', parent: 'root' }],
  slots: [
    { name: 'glow', bone: 'burst', frame: 'glow', color: '#ff5a36', scaleX: 2.2, scaleY: 0.7, blend: 'add' },
    { name: 'rays', bone: 'burst', frame: 'flare', color: '#ffb26b', scaleX: 2, scaleY: 0.8, blend: 'add' },
  ],
  animations: {
    hong: {
      seconds: 0.6,
      bones: {
        burst: {
          scaleX: [
            [0, 0.4],
            [0.18, 1, 'sineOut'],
            [0.6, 1.25],
          ],
        },
      },
      slots: {
        glow: {
          alpha: [
            [0, 0],
            [0.1, 0.9],
            [0.6, 0, 'sineOut'],
          ],
        },
        rays: {
          alpha: [
            [0, 0],
            [0.08, 1],
            [0.4, 0, 'sineOut'],
          ],
        },
      },
    },
  },
};

/** A reward flies along the x axis. Whoever shows it turns and stretches it towards its target. */
const STREAK_LENGTH = 425;
const FLIGHT = 0.45;
const rewardStreak: SkeletonFile = {
  atlases: ['sprite/atlas/light'],
  bones: [{ name: 'root' }, { name: 'head', parent: 'root' }],
  slots: [
    {
      name: 'tail',
      bone: 'head',
      frame: 'stroke',
      color: '#f0c05a',
      anchorX: 0,
      scaleX: -0.4,
      scaleY: 0.22,
      blend: 'add',
    },
    { name: 'glow', bone: 'head', frame: 'glow', color: GOLD, scaleX: 0.24, scaleY: 0.24, blend: 'add' },
    { name: 'spark', bone: 'head', frame: 'flare', color: PALE, scaleX: 0.26, scaleY: 0.26, blend: 'add' },
  ],
  animations: {
    animation: {
      seconds: FLIGHT + 0.15,
      bones: {
        head: {
          x: [
            [0, 0],
            [FLIGHT, STREAK_LENGTH, 'sineIn'],
          ],
        },
      },
      slots: {
        tail: {
          alpha: [
            [0, 0],
            [0.12, 0],
            [0.25, 0.9],
            [FLIGHT, 0],
          ],
        },
        glow: {
          alpha: [
            [0, 0],
            [0.06, 1],
            [FLIGHT, 1],
            [FLIGHT + 0.12, 0],
          ],
        },
        spark: {
          alpha: [
            [0, 0],
            [0.06, 1],
            [FLIGHT, 1],
            [FLIGHT + 0.06, 0],
          ],
        },
      },
      events: [[FLIGHT, 'fire']],
    },
  },
};

const burst: SkeletonFile = {
  atlases: ['sprite/atlas/light'],
  bones: [{ name: 'root' }, { name: 'ring', parent: 'root' }, { name: 'rays', parent: 'root' }],
  slots: [
    { name: 'ring', bone: 'ring', frame: 'wave', color: GOLD, scaleX: 0.5, scaleY: 0.5, blend: 'add' },
    { name: 'rays', bone: 'rays', frame: 'rays', color: PALE, scaleX: 0.4, scaleY: 0.4, blend: 'add' },
  ],
  animations: {
    animation: {
      seconds: 0.4,
      bones: {
        ring: {
          scale: [
            [0, 0.3],
            [0.4, 1.1, 'sineOut'],
          ],
        },
        rays: {
          scale: [
            [0, 0.4],
            [0.4, 1.2, 'sineOut'],
          ],
        },
      },
      slots: {
        ring: {
          alpha: [
            [0, 1],
            [0.4, 0],
          ],
        },
        rays: {
          alpha: [
            [0, 0],
            [0.06, 1],
            [0.4, 0],
          ],
        },
      },
    },
  },
};

/** Light wanders over a title now and then. */
const titleGleam: SkeletonFile = {
  atlases: ['sprite/atlas/light'],
  bones: [{ name: 'root' }, { name: 'gleam', parent: 'root' }],
  slots: [{ name: 'gleam', bone: 'gleam', frame: 'flare', color: PALE, scaleX: 0.5, scaleY: 0.26, blend: 'add' }],
  animations: {
    animation: {
      seconds: 3,
      bones: {
        gleam: {
          x: [
            [0, -110],
            [1.2, 110, 'sineInOut'],
            [3, 110],
          ],
        },
      },
      slots: {
        gleam: {
          alpha: [
            [0, 0],
            [0.4, 0.8],
            [0.9, 0.8],
            [1.2, 0],
            [3, 0],
          ],
        },
      },
    },
  },
};

const effects: Record<string, SkeletonFile> = { loading, powerBanner, powerFlash, rewardStreak, burst, titleGleam };

export default function effectOf(path: string): SkeletonFile | null {
  const [, name] = /^spine\/ui\/(\w+)$/.exec(path) ?? [];
  return effects[name ?? ''] ?? null;
}

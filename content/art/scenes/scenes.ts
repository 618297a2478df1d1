/** Backdrops as lists of layers, from behind to in front; positions are measured on a screen 720 wide, from its middle. */

export interface SceneLayer {
  /** A frame of the atlas "scene". */
  frame: string;
  x?: number;
  /** From the screen's middle upwards, so that a taller screen shows more above and below. */
  y?: number;
  width?: number;
  height?: number;
  opacity?: number;
  /** Stretched over the whole screen; x, y and the size are not used. */
  fill?: boolean;
  /** Keeps to an edge instead of the middle; y counts from there inwards. */
  edge?: 'top' | 'bottom';
  /** The layer's leftward drift in units per second. It tiles seamlessly. */
  drift?: number;
}

export const scenes = {
  /** For the home screen and other outdoor screens. */
  night: [
    { frame: 'sky-night', fill: true },
    { frame: 'halo', x: 165, y: 390, width: 720, height: 720 },
    { frame: 'moon', x: 165, y: 390, width: 128, height: 128 },
    { frame: 'ridge-far', y: 60, width: 1440, height: 360, opacity: 0.75, drift: 2 },
    { frame: 'mist', y: -20, width: 1440, height: 260, opacity: 0.55, drift: 9 },
    { frame: 'ridge-middle', y: -80, width: 1440, height: 400, drift: 3.5 },
    { frame: 'mist', x: 300, y: -200, width: 1440, height: 260, opacity: 0.5, drift: 14 },
    { frame: 'ridge-near', y: -290, width: 1440, height: 400, drift: 5 },
    { frame: 'mist', x: -260, y: -430, width: 1440, height: 240, opacity: 0.3, drift: 20 },
    { frame: 'ridge-front', y: -520, width: 1440, height: 340 },
    { frame: 'fade-top', edge: 'top', width: 720, height: 300, opacity: 0.7 },
    { frame: 'fade-foot', edge: 'bottom', width: 720, height: 420 },
  ],
  /** The first screens: a great moon low over the mountains, for a figure to sit before. */
  moonrise: [
    { frame: 'sky-night', fill: true },
    { frame: 'halo', y: 150, width: 1150, height: 1150, opacity: 0.9 },
    { frame: 'moon-low', y: 150, width: 440, height: 440 },
    { frame: 'ridge-far', y: -40, width: 1440, height: 330, opacity: 0.7, drift: 2 },
    { frame: 'mist', y: -120, width: 1440, height: 260, opacity: 0.6, drift: 9 },
    { frame: 'ridge-middle', y: -190, width: 1440, height: 360, drift: 3.5 },
    { frame: 'mist', x: 300, y: -300, width: 1440, height: 260, opacity: 0.55, drift: 14 },
    { frame: 'ridge-near', y: -400, width: 1440, height: 360, drift: 5 },
    { frame: 'mist', x: -260, y: -520, width: 1440, height: 240, opacity: 0.35, drift: 20 },
    { frame: 'fade-top', edge: 'top', width: 720, height: 420, opacity: 0.9 },
    { frame: 'fade-foot', edge: 'bottom', width: 720, height: 620 },
  ],
  /** A quiet backdrop for lists and forms. */
  still: [
    { frame: 'sky-deep', fill: true },
    { frame: 'ridge-middle', edge: 'bottom', y: 150, width: 1440, height: 400, opacity: 0.22 },
    { frame: 'ridge-front', edge: 'bottom', y: 60, width: 1440, height: 320, opacity: 0.8 },
    { frame: 'watermark', edge: 'bottom', y: 20, width: 620, height: 620, opacity: 0.05 },
  ],
  battle: [
    { frame: 'sky-battle', fill: true },
    { frame: 'halo', x: 210, y: 330, width: 620, height: 620, opacity: 0.6 },
    { frame: 'moon', x: 210, y: 330, width: 110, height: 110, opacity: 0.65 },
    { frame: 'ridge-far', y: 90, width: 1440, height: 360, opacity: 0.5, drift: 2 },
    { frame: 'ridge-near', y: -20, width: 1440, height: 380, opacity: 0.9 },
    { frame: 'mist', y: -90, width: 1440, height: 260, opacity: 0.4, drift: 16 },
    { frame: 'ridge-front', y: -330, width: 1440, height: 340 },
    { frame: 'fade-top', edge: 'top', width: 720, height: 340 },
    { frame: 'fade-foot', edge: 'bottom', width: 720, height: 480 },
  ],
} satisfies Record<string, SceneLayer[]>;

export type SceneName = keyof typeof scenes;

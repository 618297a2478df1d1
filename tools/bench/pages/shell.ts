/** Runs in the browser, on the main screen. */
import { Mesh, PlaneGeometry, Texture } from 'pixi.js';
import { assets } from '@/engine/assets/assets';
import { game } from '@/engine/game';
import { stage } from '@/engine/stage';
import type { Figure } from '../../bench';
import { median, time } from './timing';

const SETTLING = 600;
const ROUNDS = 21;
/** One second of frames, which includes the work done once a second. */
const FRAMES = 60;

/**
 * How long the screen takes to draw, against one picture that fills it. Without a graphics card, as here, this shows how
 * often each pixel is drawn, and how much the shader does for it.
 */
function measureDrawing(): number {
  const { renderer } = stage;
  const { gl } = renderer;
  const geometry = new PlaneGeometry({ ...renderer.screen, verticesX: 2, verticesY: 2 });
  // In a batch it would be drawn by the same shader as the screen.
  geometry.batchMode = 'no-batch';
  const picture = new Mesh({ geometry, texture: Texture.WHITE });
  // The browser draws on its own time, until somebody asks for a pixel.
  const finish = () => gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, new Uint8Array(4));
  const timeWhole = (draw: () => void) => {
    finish();
    return time(() => (draw(), finish()));
  };
  const rounds = Array.from({ length: ROUNDS }, () => [
    timeWhole(() => game.draw!()),
    timeWhole(() => renderer.render(picture)),
  ]);
  return median(rounds.map(([screen]) => screen!)) / median(rounds.map(([, alone]) => alone!));
}

export default async function measure(): Promise<Figure[]> {
  stage.stop();
  const { draw } = game;
  game.draw = undefined;
  for (let frame = 0; frame < SETTLING || assets.loading; frame++) {
    game.step();
    if (frame % 20 === 0) await new Promise((later) => setTimeout(later));
  }
  const frames = Array.from(
    { length: ROUNDS },
    () =>
      time(() => {
        for (let frame = 0; frame < FRAMES; frame++) game.step();
      }) / FRAMES,
  );
  game.draw = draw;
  return [
    { name: 'a frame of the resting main screen, beside drawing', value: median(frames), limit: 2, unit: 'ms' },
    { name: 'drawing it, against one picture that fills it', value: measureDrawing(), limit: 10, unit: 'times' },
  ];
}

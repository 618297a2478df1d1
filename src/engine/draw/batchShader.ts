import {
  colorBitGl,
  compileHighShaderGlProgram,
  DefaultBatcher,
  generateTextureBatchBitGl,
  type Shader,
  type WebGLRenderer,
} from 'pixi.js';

type ShaderBit = Parameters<typeof compileHighShaderGlProgram>[0]['bits'][number];

/**
 * Moves characters to whole pixels. If a line lies halfway between two, Pixi's own rounding is at the mercy of small errors,
 * and neighbouring characters go different ways. With less than a half added, all go the same way.
 */
const roundPixelsBit: ShaderBit = {
  name: 'round-pixels-bit',
  vertex: {
    header: `
      vec2 roundPixels(vec2 position, vec2 targetSize) {
        return floor((position * 0.5 + 0.5) * targetSize + 0.49) / targetSize * 2.0 - 1.0;
      }
    `,
  },
};

/**
 * The most textures in one draw call. The shader searches them for each pixel, so the 32 that a browser allows would halve
 * the frames that a computer without a graphics card can draw, and hardly save a call.
 */
const TEXTURES = 4;

let shader: Shader | undefined;

/** The shader that draws all sprites and texts. */
export const batchShader = ({ limits }: WebGLRenderer): Shader =>
  (shader ??= new DefaultBatcher({ maxTextures: limits.maxBatchableTextures }).shader);

/** Adds abilities to the batch shader. Call it before the first frame. */
export function extendBatchShader(renderer: WebGLRenderer, bits: ShaderBit[]): void {
  const limit = { contextChange: () => void (renderer.limits.maxBatchableTextures = TEXTURES) };
  limit.contextChange();
  // When a lost context is restored, Pixi asks the browser for its limits again.
  renderer.runners.contextChange.add(limit);
  batchShader(renderer).glProgram = compileHighShaderGlProgram({
    name: 'extended-batch',
    bits: [colorBitGl, generateTextureBatchBitGl(TEXTURES), roundPixelsBit, ...bits],
  });
}

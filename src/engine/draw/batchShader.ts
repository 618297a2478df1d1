import {
  colorBitGl,
  compileHighShaderGlProgram,
  DefaultBatcher,
  generateTextureBatchBitGl,
  roundPixelsBitGl,
  type Shader,
  type WebGLRenderer,
} from 'pixi.js';

type ShaderBit = Parameters<typeof compileHighShaderGlProgram>[0]['bits'][number];

let shader: Shader | undefined;

/** The shader that draws all sprites and texts. */
export const batchShader = ({ limits }: WebGLRenderer): Shader =>
  (shader ??= new DefaultBatcher({ maxTextures: limits.maxBatchableTextures }).shader);

/** Adds abilities to the batch shader. Call it before the first frame. */
export function extendBatchShader(renderer: WebGLRenderer, bits: ShaderBit[]): void {
  const textures = generateTextureBatchBitGl(renderer.limits.maxBatchableTextures);
  batchShader(renderer).glProgram = compileHighShaderGlProgram({
    name: 'extended-batch',
    bits: [colorBitGl, textures, roundPixelsBitGl, ...bits],
  });
}

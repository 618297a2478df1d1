import { defaultFilterVert, Filter, GlProgram, UniformGroup } from 'pixi.js';
import { isHeadless } from '../assets/files';
import { warnOnce } from '../report';

export type UniformValue = number | number[];

/** A fragment shader applied to the output of one renderer. */
export interface EffectSource {
  /**
   * The GLSL body of `vec4 effect(vec4 color, vec2 place)`. The colour is premultiplied and `place` is in screen units.
   * The uniforms are available by name.
   */
  code: string;
  /** The uniforms and their initial values: a number, or a vector of two or four. */
  uniforms: Record<string, UniformValue>;
  /** True if the effect changes nothing with these values; it is then skipped. */
  rests?(uniforms: Record<string, UniformValue>): boolean;
}

const sources = new Map<string, EffectSource>();
const programs = new Map<string, GlProgram>();

function registerEffect(name: string, source: EffectSource): void {
  sources.set(name, source);
}

/** An instance of an effect on one renderer, with its own uniform values. */
export class Effect {
  readonly values: Record<string, UniformValue>;
  /** Absent without a browser. */
  readonly filter: Filter | null;

  private constructor(
    readonly name: string,
    private readonly source: EffectSource,
  ) {
    this.values = { ...source.uniforms };
    this.filter = isHeadless ? null : makeFilter(name, source);
    this.update();
  }

  static of(name: string): Effect | null {
    const source = sources.get(name);
    if (source) return new Effect(name, source);
    if (name) warnOnce(`there is no effect "${name}"`);
    return null;
  }

  /** Returns false if the effect has no such uniform. */
  set(name: string, value: UniformValue): boolean {
    if (!(name in this.values)) return false;
    this.values[name] = value;
    this.update();
    return true;
  }

  private update(): void {
    const { filter, values, source } = this;
    if (!filter) return;
    const group = filter.resources.values as UniformGroup;
    Object.assign(group.uniforms, values);
    group.update();
    filter.enabled = !source.rests?.(values);
  }
}

const typeOf = (value: UniformValue): keyof typeof glslOf =>
  typeof value === 'number' ? 'f32' : value.length === 2 ? 'vec2<f32>' : 'vec4<f32>';
const glslOf = { f32: 'float', 'vec2<f32>': 'vec2', 'vec4<f32>': 'vec4' };

function makeFilter(name: string, { code, uniforms }: EffectSource): Filter {
  const entries = Object.entries(uniforms);
  let program = programs.get(name);
  if (!program) {
    const fragment = `
      in vec2 vTextureCoord;
      out vec4 finalColor;
      uniform sampler2D uTexture;
      uniform vec4 uInputSize;
      uniform vec4 uOutputFrame;
      ${entries.map(([key, value]) => `uniform ${glslOf[typeOf(value)]} ${key};`).join('\n')}
      vec4 effect(vec4 color, vec2 place) { ${code} }
      void main() { finalColor = effect(texture(uTexture, vTextureCoord), vTextureCoord * uInputSize.xy + uOutputFrame.xy); }`;
    program = GlProgram.from({ vertex: defaultFilterVert, fragment, name, preferredFragmentPrecision: 'highp' });
    programs.set(name, program);
  }
  const values = new UniformGroup(
    Object.fromEntries(entries.map(([key, value]) => [key, { value, type: typeOf(value) }])),
  );
  return new Filter({ glProgram: program, resources: { values }, resolution: 'inherit' });
}

/** Dissolves a figure as the threshold goes from 0 to 1, with an optional coloured glow. */
registerEffect('burn', {
  uniforms: { burnThreshold: 0, viewW: 717, viewH: 762, glow: [0, 0, 0, 0] },
  rests: ({ burnThreshold, glow }) => (burnThreshold as number) <= 0 && !(glow as number[])[3],
  code: `
    color.rgb = mix(color.rgb, glow.rgb * color.a, glow.a * 0.5);
    if (burnThreshold <= 0.) return color;
    vec2 at = place / vec2(viewW, viewH);
    float ash = 0.;
    float part = 0.5;
    for (int octave = 0; octave < 4; octave++) {
      vec2 cell = at * 14. * exp2(float(octave));
      vec2 corner = floor(cell);
      vec2 f = smoothstep(0., 1., cell - corner);
      vec4 seeds = vec4(dot(corner, vec2(12.99, 78.23)), dot(corner + vec2(1, 0), vec2(12.99, 78.23)), dot(corner + vec2(0, 1), vec2(12.99, 78.23)), dot(corner + 1., vec2(12.99, 78.23)));
      vec4 values = fract(sin(seeds) * 43758.5453);
      ash += part * mix(mix(values.x, values.y, f.x), mix(values.z, values.w, f.x), f.y);
      part *= 0.5;
    }
    float left = ash - burnThreshold * 1.1 + 0.05;
    float ember = smoothstep(0.09, 0.0, left);
    vec3 fire = mix(vec3(0.95, 0.35, 0.08), vec3(1., 0.85, 0.45), smoothstep(0.05, 0.0, left));
    return mix(color, vec4(fire * color.a, color.a), ember) * smoothstep(0., 0.015, left);`,
});

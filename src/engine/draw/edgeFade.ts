import {
  ExtensionType,
  extensions,
  UniformGroup,
  type Container,
  type Effect,
  type InstructionSet,
  type RenderPipe,
  type WebGLRenderer,
} from 'pixi.js';
import { batchShader } from './batchShader';

const PIPE = 'edgeFade';

/** The part of the batch shader that fades. Each vector holds the left, top, right and bottom edge. */
export const fadeBit = {
  name: 'fade-bit',
  vertex: {
    header: 'uniform vec4 uFadeFrom; uniform vec4 uFadeBy; out vec4 vFade;',
    main: 'vFade = (uFadeFrom - aPosition.xyxy) * uFadeBy;',
  },
  fragment: {
    header: 'in vec4 vFade;',
    end: 'vec4 shown = 1. - smoothstep(0., 1., vFade); finalColor *= shown.x * shown.y * shown.z * shown.w;',
  },
};

/** Fades a display object and its children towards the edges of a rectangle. It costs no extra drawing pass. */
export class EdgeFade implements Effect {
  readonly pipe = PIPE;
  priority = 0;
  /** The rectangle in the display object's own space: left, top, right, bottom. */
  readonly edges = [0, 0, 0, 0];
  /** How far from each edge the fade reaches; 0 for none. */
  readonly reach = [0, 0, 0, 0];

  destroy(): void {}
}

interface Instruction {
  renderPipeId: typeof PIPE;
  canBundle: false;
  /** Without a fade, the last one ends. */
  fade?: EdgeFade;
  container?: Container;
}

/** The shader's values for one fade. An edge without a fade keeps that of the surrounding one. */
type Values = { uFadeFrom: Float32Array; uFadeBy: Float32Array };

class EdgeFadePipe implements RenderPipe {
  static extension = { type: [ExtensionType.WebGLPipes], name: PIPE } as const;

  private readonly _values = new UniformGroup({
    uFadeFrom: { value: new Float32Array(4), type: 'vec4<f32>' },
    uFadeBy: { value: new Float32Array(4), type: 'vec4<f32>' },
  });
  private readonly _stack: Values[] = [{ uFadeFrom: new Float32Array(4), uFadeBy: new Float32Array(4) }];
  private _depth = 0;

  constructor(private readonly _renderer: WebGLRenderer) {}

  push(fade: EdgeFade, container: Container, instructions: InstructionSet): void {
    this._add(instructions, { renderPipeId: PIPE, canBundle: false, fade, container });
  }

  pop(_fade: EdgeFade, _container: Container, instructions: InstructionSet): void {
    this._add(instructions, { renderPipeId: PIPE, canBundle: false });
  }

  private _add(instructions: InstructionSet, instruction: Instruction): void {
    this._renderer.renderPipes.batch.break(instructions);
    instructions.add(instruction);
  }

  execute({ fade, container }: Instruction): void {
    if (fade) this._begin(fade, container!);
    else this._depth--;
    const { shader } = this._renderer;
    Object.assign(this._values.uniforms, this._stack[this._depth]);
    this._values.update();
    shader.bind(batchShader(this._renderer), true);
    shader.updateUniformGroup(this._values);
  }

  private _begin({ edges, reach }: EdgeFade, { groupTransform: { a, d, tx, ty } }: Container): void {
    const outer = this._stack[this._depth++]!;
    const values = (this._stack[this._depth] ??= { uFadeFrom: new Float32Array(4), uFadeBy: new Float32Array(4) });
    for (let edge = 0; edge < 4; edge++) {
      const [scale, shift] = edge % 2 ? [d, ty] : [a, tx];
      const inwards = edge < 2 ? reach[edge]! : -reach[edge]!;
      values.uFadeFrom[edge] = inwards ? (edges[edge]! + inwards) * scale + shift : outer.uFadeFrom[edge]!;
      values.uFadeBy[edge] = inwards ? 1 / (inwards * scale) : outer.uFadeBy[edge]!;
    }
  }

  addRenderable(): void {}
  updateRenderable(): void {}
  validateRenderable(): boolean {
    return false;
  }
}

extensions.add(EdgeFadePipe);

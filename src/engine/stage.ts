import 'pixi.js/filters';
import 'pixi.js/graphics';
import 'pixi.js/mesh';
// Without this, Pixi generates code at run time, which strict pages and some hosts forbid.
import 'pixi.js/unsafe-eval';
import { Container, DOMAdapter, getMaxFragmentPrecision, WebGLRenderer } from 'pixi.js';
import { uploads } from './assets/uploads';
import { extendBatchShader } from './draw/batchShader';
import { fadeBit } from './draw/edgeFade';
import { greyBit } from './draw/grey';
import { DESIGN_SIZE, FRAME_TIME, game } from './game';
import { listenToBrowser } from './input/browser';
import type { Point, Rect, Size } from './math';
import { glyphs } from './text/glyphs';

/** Screens are laid out for heights between these; a window of another shape leaves a margin around the game. */
const SHORTEST = 1280;
const TALLEST = 1800;
/** The most frames to catch up at once. After a longer stall the game slows down instead. */
const MOST_STEPS = 5;
/** Seconds after which a frame comes late. */
const LATE_FRAME = 1.5 * FRAME_TIME;
/** The most milliseconds for which the frame after it waits for other work. */
const LONGEST_PAUSE = 50;
/** Some browsers round times to a millisecond, so a step may begin that much early. */
const LEAST_STEP = FRAME_TIME - 0.001;

/** How much of the design is visible in a window, and where in the window it lies (window pixels, y down). */
export function fitWindow(window: Size): { visible: Size; area: Rect } {
  const { width } = DESIGN_SIZE;
  const height = Math.min(TALLEST, Math.max(SHORTEST, Math.round((width * window.height) / window.width)));
  const scale = Math.min(window.width / width, window.height / height);
  const area = { width: Math.round(width * scale), height: Math.round(height * scale) };
  return {
    visible: { width, height },
    area: { ...area, x: Math.floor((window.width - area.width) / 2), y: Math.floor((window.height - area.height) / 2) },
  };
}

/**
 * To learn how precise shaders may be, Pixi would open a second graphics context, which takes about 80 ms. WebGL 2
 * guarantees the high precision, so a stand-in answers that question.
 */
function answerPrecision(): void {
  if (!('WebGL2RenderingContext' in window)) return;
  const adapter = DOMAdapter.get();
  const context = { getShaderPrecisionFormat: () => ({ precision: 23 }), isContextLost: () => true };
  DOMAdapter.set({ ...adapter, createCanvas: () => ({ getContext: () => context }) as never });
  getMaxFragmentPrecision();
  DOMAdapter.set(adapter);
}

/** Runs the game in a browser window: it owns the canvas and the frame loop. */
class Stage {
  renderer!: WebGLRenderer;
  private readonly picture = new Container();
  private host!: HTMLElement;
  private area: Rect = { x: 0, y: 0, width: 1, height: 1 };
  /** The display's pixels for each of the page, for which the canvas was last fitted. */
  private displayRatio = 0;
  private request = 0;
  private pause = 0;
  private last = 0;
  /** Seconds that the game is behind the display. */
  private debt = 0;

  get isOpen(): boolean {
    return !!this.renderer;
  }

  get canvas(): HTMLCanvasElement {
    return this.renderer.canvas as HTMLCanvasElement;
  }

  /** Pixels of the canvas for each unit. */
  get pixelRatio(): number {
    return this.canvas.width / game.visibleSize.width;
  }

  /** Adds the canvas to `host`, which should fill the window, and starts the frame loop. */
  async open(host: HTMLElement): Promise<void> {
    this.host = host;
    answerPrecision();
    const renderer = new WebGLRenderer();
    const { area, density } = this.measure();
    // A built page creates the canvas while the client's code is still being compiled (`tools/release/firstScene.js`).
    const { firstCanvas } = globalThis as { firstCanvas?: HTMLCanvasElement };
    // High-density screens need no antialiasing.
    await renderer.init({
      // Any other size would allocate a frame buffer that is never drawn to.
      width: area.width,
      height: area.height,
      resolution: density,
      canvas: firstCanvas,
      antialias: devicePixelRatio < 2,
      backgroundAlpha: 0,
      skipExtensionImports: true,
    });
    this.renderer = renderer;
    extendBatchShader(renderer, [greyBit, fadeBit]);
    host.append(this.canvas);
    this.picture.addChild(game.root.view);
    this.fit();
    new ResizeObserver(() => this.fit()).observe(host);
    game.draw = () => {
      // A window that moves to another display may keep its size, but not the pixels that it has for it.
      if (devicePixelRatio !== this.displayRatio) this.fit();
      renderer.render(this.picture);
    };
    uploads.renderer = renderer;
    this.canvas.addEventListener('webglcontextrestored', () => {
      void uploads.restore();
      // When a phone takes the graphics memory away, other canvases lose their content too.
      glyphs.clear();
    });
    listenToBrowser(this.canvas, (point) => this.toWorld(point));
    document.addEventListener('visibilitychange', () => game.emit(document.hidden ? 'hide' : 'show'));
    this.start();
  }

  start(): void {
    this.request = requestAnimationFrame(this.beat);
  }

  /** For tools that call `game.step` themselves. */
  stop(): void {
    cancelAnimationFrame(this.request);
    if (this.pause) cancelIdleCallback(this.pause);
  }

  /**
   * Without a graphics card, drawing can take all the time of the page's thread, and then hardly anything loads. So after
   * a late frame, other work goes first.
   */
  private startLate(): void {
    if ('requestIdleCallback' in globalThis) {
      this.pause = requestIdleCallback(() => this.start(), { timeout: LONGEST_PAUSE });
    } else this.start();
  }

  /** From a point of the browser's window to the game's world space. */
  toWorld({ x, y }: Point): Point {
    const box = this.canvas.getBoundingClientRect();
    const scale = game.visibleSize.width / box.width;
    return { x: (x - box.left) * scale, y: (box.bottom - y) * scale };
  }

  /** Where a rectangle of world space lies in the browser's window (y down), for elements over the canvas. */
  toWindow({ x, y, width, height }: Rect): Rect {
    const box = this.canvas.getBoundingClientRect();
    const scale = box.width / game.visibleSize.width;
    return {
      x: box.left + x * scale,
      y: box.bottom - (y + height) * scale,
      width: width * scale,
      height: height * scale,
    };
  }

  /** Where the game goes in the window, and how many pixels it has for each of the window's. */
  private measure() {
    const window = { width: Math.max(1, this.host.clientWidth), height: Math.max(1, this.host.clientHeight) };
    const { visible, area } = fitWindow(window);
    // More pixels than the art has would only cost time. A page that is zoomed out has less than one for each of its own.
    const density = Math.min(devicePixelRatio, Math.max(1, (2 * visible.width) / area.width));
    return { window, visible, area, density };
  }

  private fit(): void {
    this.displayRatio = devicePixelRatio;
    const { window, visible, area, density } = this.measure();
    this.area = area;
    const { style } = this.canvas;
    style.position = 'absolute';
    style.left = `${area.x}px`;
    style.top = `${area.y}px`;
    this.renderer.resize(area.width, area.height, density);
    // Pixi's own option for this leaves the old size when the page is zoomed, since the canvas keeps its pixels then.
    style.width = `${this.canvas.width / density}px`;
    style.height = `${this.canvas.height / density}px`;
    this.picture.scale.set(area.width / visible.width);
    glyphs.pixelRatio = (area.width / visible.width) * density;
    this.picture.y = area.height;
    game.safeArea = this.safeArea(window, visible);
    const { width, height } = game.visibleSize;
    if (width !== visible.width || height !== visible.height) game.visibleSize = visible;
  }

  /** The visible area without notches and system bars. */
  private safeArea(window: Size, visible: Size): Rect {
    const insets = getComputedStyle(this.host);
    const inset = (side: string) => Number.parseFloat(insets.getPropertyValue(`padding-${side}`)) || 0;
    const { area } = this;
    const scale = visible.width / area.width;
    const cut = (margin: number, depth: number) => Math.max(0, depth - margin) * scale;
    const left = cut(area.x, inset('left'));
    const right = cut(window.width - area.x - area.width, inset('right'));
    const top = cut(area.y, inset('top'));
    const bottom = cut(window.height - area.y - area.height, inset('bottom'));
    return { x: left, y: bottom, width: visible.width - left - right, height: visible.height - top - bottom };
  }

  private readonly beat = (now: number) => {
    const elapsed = this.last ? (now - this.last) / 1000 : FRAME_TIME;
    this.last = now;
    if (elapsed > LATE_FRAME) this.startLate();
    else this.start();
    // A display near 60 Hz gets exactly one step per frame, despite timer jitter.
    const passed = Math.abs(elapsed - FRAME_TIME) < 0.002 ? FRAME_TIME : elapsed;
    const skipped = this.debt + passed - MOST_STEPS * FRAME_TIME;
    if (skipped > 0) game.emit('time-skipped', skipped);
    this.debt = Math.min(this.debt + passed, MOST_STEPS * FRAME_TIME);
    while (this.debt >= LEAST_STEP) {
      this.debt -= FRAME_TIME;
      game.step(FRAME_TIME, this.debt < LEAST_STEP);
    }
  };
}

export const stage = new Stage();

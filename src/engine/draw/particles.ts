import { Sprite as PixiSprite, Container, Texture } from 'pixi.js';
import { isHeadless } from '../assets/files';
import { assetsOf, FrameSource, type FrameAddress } from '../assets/frameSource';
import { apply, applyInverse, type Point } from '../math';
import type { Node } from '../node';
import { hexNumber } from './color';
import { Renderer } from './renderer';

interface Particle {
  view: PixiSprite;
  age: number;
  life: number;
  /** The position in the trail's space, or in the node's own if there is no trail. */
  x: number;
  y: number;
  speedX: number;
  speedY: number;
  spin: number;
  scale: number;
}

const between = (middle: number, spread: number) => middle + spread * (Math.random() * 2 - 1);

/**
 * A particle emitter. Each value with a `…Spread` varies by up to that amount in both directions. Without a frame, a
 * particle is a soft spark.
 */
export class Particles extends Renderer {
  private readonly _source = new FrameSource(() => this._list.forEach(({ view }) => (view.texture = this._texture)));
  /** Particles emitted per second. */
  rate = 30;
  /** Seconds of emission; 0 emits forever. */
  duration = 0;
  /** Whether emission starts automatically. */
  playing = true;
  life = 0.8;
  lifeSpread = 0.3;
  /** The speed in units per second, and the direction in degrees. */
  speed = 60;
  speedSpread = 30;
  direction = 90;
  directionSpread = 180;
  /** The acceleration in units per second squared, y upwards. */
  pull: Point = { x: 0, y: 0 };
  /** The maximum rotation speed in degrees per second, in either direction. */
  spin = 0;
  /** The maximum distance from the node at which a particle spawns. */
  scatter = 6;
  /** A particle's width at the start and at the end of its life. */
  size = 24;
  sizeSpread = 8;
  endSize = 4;
  /** The colour that a particle fades to from `color`. */
  endColor = '';
  /** If true, particles stay where they were emitted when the node moves; otherwise they move with it. */
  trail = true;
  glow = true;

  private _list: Particle[] = [];
  private _spare: PixiSprite[] = [];
  private _time = 0;
  private _due = 0;

  static needs = ({ frame }: { frame?: unknown }) => assetsOf(frame);

  get frame(): FrameAddress {
    return this._source.address;
  }
  set frame(value: FrameAddress) {
    this._source.address = value;
  }

  /** Restarts emission; live particles continue. */
  restart(): void {
    this._time = this._due = 0;
    this.playing = true;
  }

  /** Stops emitting and lets the live particles finish. */
  stop(): void {
    this.playing = false;
  }

  /** The number of live particles. */
  get count(): number {
    return this._list.length;
  }

  override update(dt: number): void {
    if (this.playing) this._send(dt);
    if (!this._list.length) return;
    const home = this._home;
    const place = this.node.worldTransform();
    const ground = home?.worldTransform();
    const [from, to] = [hexNumber(this.color), hexNumber(this.endColor || this.color)];
    this._list = this._list.filter((one) => {
      one.age += dt;
      if (one.age >= one.life || (this.trail && !home)) {
        one.view.visible = false;
        this._spare.push(one.view);
        return false;
      }
      one.speedX += this.pull.x * dt;
      one.speedY += this.pull.y * dt;
      one.x += one.speedX * dt;
      one.y += one.speedY * dt;
      const at = ground ? applyInverse(place, apply(ground, one)) : one;
      const share = one.age / one.life;
      const { view } = one;
      view.position.set(at.x, -at.y);
      view.angle += one.spin * dt;
      view.scale.set(one.scale * (1 + (this.endSize / this.size - 1) * share));
      view.alpha = Math.min(1, share * 10, (1 - share) * 2);
      view.tint = from === to ? from : mix(from, to, share);
      return true;
    });
  }

  /** The node in whose space trailing particles are simulated. */
  private get _home(): Node | null {
    return this.trail ? this.node.parent : null;
  }

  private _send(dt: number): void {
    this._time += dt;
    if (this.duration && this._time >= this.duration) this.stop();
    this._due += this.rate * dt;
    while (this._due >= 1) {
      this._due--;
      this._add();
    }
  }

  private _add(): void {
    if (isHeadless) return;
    if (!this.picture) this.show(new Container());
    const home = this._home;
    const angle = (between(this.direction, this.directionSpread) * Math.PI) / 180;
    const speed = between(this.speed, this.speedSpread);
    const start = { x: between(0, this.scatter), y: between(0, this.scatter) };
    const { x, y } = home ? apply(this.node.localTransform(), start) : start;
    const view = this._spare.pop() ?? this.picture!.addChild(new PixiSprite({ anchor: 0.5 }));
    view.texture = this._texture;
    view.visible = true;
    view.blendMode = this.glow ? 'add' : 'normal';
    view.angle = this.spin ? Math.random() * 360 : 0;
    this._list.push({
      view,
      age: 0,
      life: Math.max(0.05, between(this.life, this.lifeSpread)),
      x,
      y,
      speedX: Math.cos(angle) * speed,
      speedY: Math.sin(angle) * speed,
      spin: between(0, this.spin),
      scale: Math.max(1, between(this.size, this.sizeSpread)) / view.texture.orig.width,
    });
  }

  private get _texture(): Texture {
    return this._source.frame?.texture ?? spark();
  }

  /** Each particle has its own colour, so the container isn't tinted. */
  protected override applyLook(): void {
    super.applyLook();
    if (this.picture) this.picture.tint = 0xffffff;
  }

  /** @internal */
  override _release(): void {
    this._source.release();
    this._list = [];
    this._spare = [];
    super._release();
  }
}

function mix(from: number, to: number, share: number): number {
  let color = 0;
  for (const shift of [16, 8, 0]) {
    const start = (from >> shift) & 255;
    color |= Math.round(start + (((to >> shift) & 255) - start) * share) << shift;
  }
  return color;
}

let sparkTexture: Texture | undefined;

function spark(): Texture {
  if (sparkTexture) return sparkTexture;
  const canvas = document.createElement('canvas');
  canvas.width = canvas.height = 64;
  const context = canvas.getContext('2d')!;
  const light = context.createRadialGradient(32, 32, 0, 32, 32, 32);
  light.addColorStop(0, '#ffffff');
  light.addColorStop(0.25, '#ffffffb0');
  light.addColorStop(1, '#ffffff00');
  context.fillStyle = light;
  context.fillRect(0, 0, 64, 64);
  sparkTexture = Texture.from(canvas);
  return sparkTexture;
}

/** Runs in the browser. */
import { Container, Sprite as PixiSprite } from 'pixi.js';
import { assets } from '@/engine/assets/assets';
import type { SpriteFrame } from '@/engine/assets/spriteFrame';
import { Sprite } from '@/engine/draw/sprite';
import { game } from '@/engine/game';
import { Node } from '@/engine/node';
import { instantiate } from '@/engine/prefab/instantiate';
import { stage } from '@/engine/stage';
import type { Figure } from '../../bench';
import { leftovers } from './leftovers';
import { timeDrawing } from './timing';

const SPRITES = 5000;
const RESTING = 10_000;

export default async function measure(): Promise<Figure[]> {
  stage.stop();
  const atlas = await new Promise<SpriteFrame[]>((resolve) =>
    assets.load('sprite/atlas/ui', 'atlas', (_error, loaded) => {
      // Keep the atlas loaded, as the game does with its shared atlases.
      assets.addRef(loaded!);
      resolve(loaded!.frames);
    }),
  );
  const frames = atlas.filter((frame) => !frame.border).slice(0, 4);
  return [
    { name: `${SPRITES} moving sprites against Pixi alone`, value: moving(frames), limit: 1.25, unit: 'times' },
    { name: `a frame over ${RESTING} resting nodes`, value: resting(frames), limit: 1, unit: 'ms' },
    ...(await opening()),
  ];
}

/** The mean of the fastest quarter, which is least affected by other load. */
function usual(values: number[]): number {
  const quickest = values.sort((a, b) => a - b).slice(0, values.length >> 2);
  return quickest.reduce((sum, value) => sum + value, 0) / quickest.length;
}

/** The engine and bare Pixi draw the same scene in turns, so that other load affects both. */
function moving(frames: SpriteFrame[]): number {
  const scene = new Node('sprites');
  game.showScene(scene);
  const nodes = Array.from({ length: SPRITES }, (_, index) => {
    const node = new Node();
    node.setSize(12, 12);
    node.addComponent(Sprite, { frame: frames[index % frames.length]! });
    scene.addChild(node);
    return node;
  });
  const plain = new Container();
  const sprites = Array.from({ length: SPRITES }, (_, index) => {
    const sprite = new PixiSprite({ texture: frames[index % frames.length]!.texture, anchor: 0.5 });
    sprite.setSize(12, 12);
    return plain.addChild(sprite);
  });
  const x = (index: number, tick: number) => ((index * 37 + tick * 3) % 720) - 360;
  const y = (index: number, tick: number) => ((index * 91 + tick * 2) % 1280) - 640;
  const drawNodes = (tick: number) => {
    nodes.forEach((node, index) => node.setPosition(x(index, tick), y(index, tick)));
    game.step();
  };
  const drawAlone = (tick: number) => {
    sprites.forEach((sprite, index) => sprite.position.set(x(index, tick) + 360, 640 - y(index, tick)));
    stage.renderer.render(plain);
  };
  const ours: number[] = [];
  const theirs: number[] = [];
  for (let tick = 0; tick < 400; tick++) {
    const ways: [work: () => void, times: number[]][] = [
      [() => drawNodes(tick), ours],
      [() => drawAlone(tick), theirs],
    ];
    // Alternate the order, because the second one runs on a warm machine.
    if (tick % 2) ways.reverse();
    for (const [work, times] of ways) {
      const taken = timeDrawing(work);
      if (tick >= 40) times.push(taken);
    }
  }
  plain.destroy({ children: true });
  return usual(ours) / usual(theirs);
}

/** The cost of a frame before rendering starts. */
function resting(frames: SpriteFrame[]): number {
  const scene = new Node('resting');
  game.showScene(scene);
  for (let index = 0; index < RESTING / 100; index++) {
    const row = new Node();
    scene.addChild(row);
    for (let cell = 1; cell < 100; cell++) {
      const node = new Node();
      node.setSize(12, 12);
      node.addComponent(Sprite, { frame: frames[cell % frames.length]! });
      row.addChild(node);
    }
  }
  game.step();
  const { draw } = game;
  game.draw = undefined;
  // Time many steps together, because the browser's clock is coarse.
  const steps = () => {
    for (let step = 0; step < 100; step++) game.step();
  };
  const times = Array.from({ length: 40 }, () => timeDrawing(steps) / 100);
  game.draw = draw;
  return usual(times);
}

function opening(): Promise<Figure[]> {
  const scene = new Node('opening');
  game.showScene(scene);
  const openAndClose = () =>
    new Promise<void>((resolve) => {
      assets.load('prefab/pfDrawing', 'prefab', (_error, prefab) => {
        assets.addRef(prefab!);
        const node = instantiate(prefab!);
        scene.addChild(node);
        game.step();
        node.destroy();
        game.step();
        assets.release(prefab!);
        resolve();
      });
    });
  return leftovers('a prefab', openAndClose);
}

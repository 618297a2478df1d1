// Runs inside the page, among the client's own modules.
import { assets } from '@/engine/assets/assets';
import { prefabNames } from '@/engine/assets/prefabs';
import { uploads } from '@/engine/assets/uploads';
import { Camera } from '@/engine/draw/camera';
import { EdgeFade } from '@/engine/draw/edgeFade';
import { Sprite } from '@/engine/draw/sprite';
import { game } from '@/engine/game';
import { Node } from '@/engine/node';
import { stage } from '@/engine/stage';
import { glyphs } from '@/engine/text/glyphs';
import { Label } from '@/engine/text/label';
import { RichText } from '@/engine/text/richText';
import { EGmCommand } from '@/debug/gm/gmCommands';
import { bagMgr } from '@/items/bag/bagMgr';
import { gnet } from '@/net/gnet';
import { userMgr } from '@/player/userMgr';
import { zongMenMgr } from '@/sect/zongMenMgr';
import { friendMgr } from '@/social/friends/friendMgr';
import { gui } from '@/ui/frame/gui';
import { exampleOf } from '@/examples';
import { playOn } from '../tools/lib/playOn';

export { game };

/**
 * Finds a visible node in a layer (or the scene, or "lyAlert") by name ("num"), by nested names ("grid num") or by
 * path. `index` selects among nodes of the same name, in reading order.
 */
function findNode(layer: string, names: string, index = 0): Node | undefined {
  const [name = '', outer] = names.split(' ').reverse();
  const whole = gui.getLayer(layer) ?? game.root.search(layer);
  const root = outer ? whole?.search(outer) : whole;
  if (name.includes('/')) return root?.find(name) ?? undefined;
  const found: Node[] = [];
  const visit = (node: Node) => {
    if (node.name === name && node.activeInHierarchy) found.push(node);
    node.children.forEach(visit);
  };
  if (root) visit(root);
  const places = new Map(found.map((node) => [node, node.worldPosition]));
  const rowOf = (node: Node) => Math.round(places.get(node)!.y);
  return found.sort((a, b) => rowOf(b) - rowOf(a) || places.get(a)!.x - places.get(b)!.x)[index];
}

const frames = (count: number) =>
  new Promise<void>((done) => {
    const step = () => (--count > 0 ? game.once('after-update', step) : done());
    game.once('after-update', step);
  });

/**
 * The node's centre in window coordinates once it has stopped moving, or null if there is no such node. By then a new
 * screen takes taps also at the place of the last one.
 */
export async function placeOf(layer: string, name: string, index?: number): Promise<{ x: number; y: number } | null> {
  for (let last = ''; ; await frames(13)) {
    const node = findNode(layer, name, index);
    if (!node) return null;
    const { x, y, width, height } = stage.toWindow(node.worldBounds());
    const place = { x: x + width / 2, y: y + height / 2 };
    if (JSON.stringify(place) === last) return place;
    last = JSON.stringify(place);
  }
}

export const textOf = (layer: string, name: string, index?: number): string | undefined =>
  findNode(layer, name, index)?.getComponent(Label)?.text;

/** The texts of all nodes of that name, in reading order. */
export function textsOf(layer: string, name: string): (string | undefined)[] {
  const texts: (string | undefined)[] = [];
  while (findNode(layer, name, texts.length)) texts.push(textOf(layer, name, texts.length));
  return texts;
}

export const richTextOf = (layer: string, name: string): string | undefined =>
  findNode(layer, name)?.getComponent(RichText)?.text;

export const isOpen = (layer: string): boolean => !!gui.getLayer(layer);

/** Lets nothing on the screen move any more. */
export function stopTime(): void {
  game.timeScale = 0;
}

/** Covers everything, as a layer on top does, or uncovers it. */
export function cover(isCovered: boolean): void {
  game.root.view.visible = !isCovered;
}

/** Takes the graphics context away and gives it back, as a phone may do with a page in the background. */
export async function loseGraphics(): Promise<void> {
  const restored = new Promise((done) => stage.canvas.addEventListener('webglcontextrestored', done, { once: true }));
  const context = stage.renderer.gl.getExtension('WEBGL_lose_context')!;
  context.loseContext();
  await new Promise((later) => setTimeout(later, 100));
  context.restoreContext();
  await restored;
}

/** An orange square with each look that the engine has added to the renderer. */
const looks: Record<string, (square: Node) => void> = {
  plain() {},
  grey(square) {
    square.getComponent(Sprite)!.grey = true;
  },
  faded({ view }) {
    const fade = new EdgeFade();
    // The middle of the square lies halfway into the fade.
    fade.edges[1] = -20;
    fade.reach[1] = 40;
    view.addEffect(fade);
  },
  text(square) {
    square.getComponent(Sprite)!.enabled = false;
    square.addComponent(Label, { text: 'I', bold: true, size: 160, color: ORANGE });
  },
};
const ORANGE = '#ff8000';
const SIDE = 100;

/** Draws all looks and returns the colour in the middle of each square. */
export async function drawLooks(): Promise<Record<string, number[]>> {
  const squares = Object.entries(looks).map(([name, dress], index) => {
    const square = new Node(name);
    Object.assign(square, { x: 100 + index * 1.2 * SIDE, y: 700, width: SIDE, height: SIDE });
    square.addComponent(Sprite, { frame: 'ui:white', color: ORANGE });
    game.root.addChild(square);
    dress(square);
    return square;
  });
  await frames(10);
  game.draw!();
  const { gl } = stage.renderer;
  const pixels = stage.canvas.width / game.visibleSize.width;
  return Object.fromEntries(
    squares.map((square) => {
      const { x, y } = square.worldPosition;
      const colour = new Uint8Array(4);
      gl.readPixels(x * pixels, y * pixels, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, colour);
      return [square.name, [...colour.subarray(0, 3)]];
    }),
  );
}

/** How many pictures are missing on the graphics card, in view or not. */
export const missingPictures = (): number =>
  [...uploads.live].filter(({ _gpuData, restoring }) => restoring || !_gpuData[stage.renderer.uid]).length;

/** The canvas's width in its own pixels, and in those of the page. */
export const canvasWidths = (): [pixels: number, shown: number] => [
  stage.canvas.width,
  stage.canvas.getBoundingClientRect().width,
];

/** How many pixels the canvas is wide, and the world map's picture on it. */
export const mapPixels = (): [canvas: number, map?: number] => [
  stage.canvas.width,
  findNode('lyWJMain', 'Camera')?.getComponent(Camera)?.frame.picture.source?.pixelWidth,
];

/** Draws a frame in which the hidden map has changed, some time after all characters were drawn anew. */
export async function drawHiddenMap(): Promise<void> {
  const ground = findNode('lyWJMain', 'ground')!;
  gui.getLayer('lyWJMain')!.active = false;
  glyphs.clear();
  await new Promise((later) => setTimeout(later, 1100));
  ground.addChild(new Node());
  game.draw!();
}

export const amountHeld = (item: number): number => bagMgr.getItemNumById(item);

export const ownCharacter = (): { name: string; gender: number } => ({ name: userMgr.name, gender: userMgr.gender });

export const hasGiftFrom = (name: string): boolean =>
  !!friendMgr.getFriendData()?.normalList.some(({ userInfo, rcvStatus }) => userInfo.name === name && rcvStatus === 1);

/** A rich account leads a sect of its own. This gives it up, and opens the search for another. */
export async function leaveSect(): Promise<void> {
  gnet.send('main.mainHandler.sendGM', { type: EGmCommand.LEAVE_SECT, res: [] });
  // The search would lead a member back to his sect.
  while (zongMenMgr.id) await frames(1);
  gui.openLayer('lyZMSearch');
}

/** Opens and closes every layer. Returns those that stayed open to be drawn, and the errors by layer. */
export async function tour(): Promise<{ drawn: string[]; faults: Record<string, string[]> }> {
  const drawn: string[] = [];
  const faults: Record<string, string[]> = {};
  let layer = '';
  const note = (...parts: unknown[]) =>
    (faults[layer] ??= []).push(
      parts
        .map((part) => (part instanceof Error ? part.stack : String(part)))
        .join(' ')
        .slice(0, 500),
    );
  const { error } = console;
  console.error = note;
  addEventListener('error', (event) => note(event.error ?? event.message));
  addEventListener('unhandledrejection', (event) => note(event.reason));
  // Fetching the modules together is much quicker than waiting for each layer's imports in turn.
  stage.stop();
  await Promise.all(Object.values(import.meta.glob('/src/**/ly*.prefab.tsx')).map((load) => load()));
  for (layer of prefabNames()
    .filter((name) => name.startsWith('ly'))
    .sort()) {
    gui.openLayer(layer, exampleOf(layer));
    await playOn(0.1, () => !gui.getLoadingCount() && !assets.loading);
    if (isOpen(layer)) drawn.push(layer);
    gui.closeLayer('all');
    gui.closeAlert('all');
  }
  stage.start();
  console.error = error;
  return { drawn, faults };
}

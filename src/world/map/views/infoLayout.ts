import type { Point, Rect } from '@/engine/math';
import { fill, Label, type Node, part } from '@/ui';
import { isIdeographic } from '../script';
import { WThingNodeType } from '../worldConstants';

type Offset = readonly [x: number, y: number];

/** The width of the tap area at which a card's frame has its own size. */
const CARD_WIDTH = 102;
/** The height of one character of a vertical name, and of a second name. */
const NAME_STEP = 28;
const NAME2_STEP = 22;

/** The positions of a template's children after the first, which holds the model. */
function offsetsOf(type: WThingNodeType, { x, y, width, height }: Rect): Offset[] {
  const centre = x + width / 2;
  const top = y + height;
  const middle = y + 0.6 * height;
  const beside = (dx: number, dy: number): Offset => [x + width + dx, middle + dy];
  if (type === WThingNodeType.EFFECT) return [beside(10, 0), beside(10, 75), [centre, top + 35], [centre, top + 15]];
  // prettier-ignore
  return [
    beside(30, 0), beside(30, 0), beside(30, 86), beside(30, 86), [centre, top + 45], beside(30, 58),
    [centre, top + 35], [centre, top + 10], [0, 0],
    beside(30, 91), beside(30, 91), beside(30, 91), beside(51, 86),
    beside(73, -6), beside(70, 54), beside(73, 62), beside(73, 32),
  ];
}

/** Arranges a template's parts around a tap area, which is given relative to the view. */
export function layOutInfo(view: Node, type: WThingNodeType, area: Rect): void {
  offsetsOf(type, area).forEach(([x, y], index) => view.children[index + 1]?.setPosition(x, y));
  if (type !== WThingNodeType.CARD) return;
  const scale = area.width / CARD_WIDTH;
  part(view, 'view/shadow').y = -71 * scale;
  for (const name of ['shadow', 'bg', 'kuang']) part(view, `view/${name}`).scale = scale;
}

/** Writes both names. Chinese runs down a plaque beside the thing; other scripts get a plaque across, below it. */
export function writeNames(view: Node, area: Rect, name: string, name2: string): void {
  if (isIdeographic(name || name2)) writeDown(view, name, name2);
  else writeAcross(view, { x: area.x + area.width / 2, y: area.y - 20 }, name, name2);
}

const stacked = (text: string) => [...text].join('\n');

/** A plaque keeps its upper end, `rise` above its node, and grows downwards. */
function hang(plaque: Node, rise: number, height: number): void {
  plaque.height = height;
  plaque.anchorY = 1 - rise / height;
}

function writeDown(view: Node, name: string, name2: string): void {
  fill(view, { name: stacked(name) });
  hang(part(view, 'title'), 64, name.length * NAME_STEP + 30);
  if (!view.find('name2')) return;
  fill(view, { name2: stacked(name2) });
  hang(part(view, 'name2Bg1'), 50, name2.length * NAME2_STEP + 24);
}

function writeAcross(view: Node, { x, y }: Point, name: string, name2: string): void {
  const place = (names: string[], dx: number, dy = 0) =>
    names.forEach((each) => view.find(each)?.setPosition(x + dx, y + dy));
  /** Centres the text on its node and returns its width. */
  const write = (label: string, text: string) => {
    const { node } = part(view, `${label}/txt`, Label);
    fill(node, { '.': text });
    node.anchorY = 0.5;
    node.y = 0;
    return node.width;
  };
  const half = write('name', name) / 2 + 16;
  part(view, 'title').setSize(2 * half, 38);
  place(['title', 'name'], 0);
  place(['statusBg', 'status'], -half - 12);
  place(['title2'], half);
  place(['rewardNodeSpine', 'rewardNode', 'rewardIcon'], -half - 24);
  place(['rewardNum'], -half - 24, -60);
  if (!view.find('name2')) return;
  const half2 = write('name2', name2) / 2 + 12;
  part(view, 'name2Bg1').setSize(2 * half2, 28);
  place(['name2Bg1', 'name2'], -14, -35);
  place(['name2Bg2', 'name2Protext'], half2 + 12, -35);
}

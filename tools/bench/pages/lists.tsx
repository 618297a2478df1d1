/** Runs in the browser. */
import { UIBase } from '@/ui/frame/base/uiBase';
import { assets } from '@/engine/assets/assets';
import { Sprite } from '@/engine/draw/sprite';
import { game } from '@/engine/game';
import { Node } from '@/engine/node';
import { stage } from '@/engine/stage';
import { Label } from '@/engine/text/label';
import { ScrollView } from '@/engine/widgets/scrollView';
import { TileListView } from '@/ui/controls/list/listView';
import type { Figure } from '../../bench';
import { median, timeDrawing } from './timing';

const SHORT = 100;
const LONG = 10_000;
/** The speed of a fast flick, in units per frame. */
const PACE = 150;
const FAR = 6000;
const FRAMES = 60;
const ROUNDS = 65;

const icons = ['dot', 'seal', 'sign-close', 'button-gold'];

const cell = (
  <node width={660} height={110}>
    <Sprite frame="ui:panel" />
    <node name="icon" x={-270} width={80} height={80}>
      <Sprite frame="ui:seal" />
    </node>
    <node name="name" x={-60} width={280} height={40}>
      <Label align="left" />
    </node>
    <node name="level" x={240} width={100} height={40}>
      <Label size={24} />
    </node>
  </node>
);

/** Opens and fills a list in its own scene, and returns it with the time that this took. */
function open(rows: number[]): { scene: Node; view: ScrollView; opening: number } {
  const scene = new Node('scene');
  const node = new Node('list');
  node.setSize(680, 1200);
  scene.addChild(node);
  scene.setPosition(360, 640);
  scene.active = false;
  game.root.addChild(scene);
  const view = node.addComponent(ScrollView);
  const host = scene.addComponent(UIBase);
  const opening = timeDrawing(() => {
    scene.active = true;
    const list = new TileListView<number>({
      scrollview: view,
      item_tpl: cell,
      cb_host: host,
      gap_y: 10,
      auto_render: false,
      item_setter(tile, id) {
        tile.link('icon', Sprite)!.frame = `ui:${icons[id % icons.length]}`;
        tile.link('name', Label)!.text = `第 ${id} 行`;
        tile.link('level', Label)!.text = id % 90;
      },
    });
    list.set_data(rows);
    game.step();
  });
  scene.active = false;
  return { scene, view, opening };
}

/** Scrolls down and up again, and returns the milliseconds per frame. */
function scroll({ scene, view }: { scene: Node; view: ScrollView }): number {
  scene.active = true;
  game.step();
  let pace = PACE;
  const spent = timeDrawing(() => {
    for (let frame = 0; frame < FRAMES; frame++) {
      const { y } = view.offset;
      if (y + pace < 0 || y + pace > FAR) pace = -pace;
      view.scrollTo({ y: y + pace });
      game.step();
    }
  });
  scene.active = false;
  return spent / FRAMES;
}

const ratio = ([short, long]: [number, number]): number => long / short;

/** Measures the short and the long list back to back, so that other load affects both. */
function pairs(measure: (count: number) => number): [number, number][] {
  return Array.from({ length: ROUNDS }, (_, round) => {
    // Alternate the order, because the first one pays for the previous round's garbage.
    const order = round % 2 ? [SHORT, LONG] : [LONG, SHORT];
    const times = order.map(measure);
    return (round % 2 ? times : times.reverse()) as [number, number];
  }).slice(5);
}

export default async function measure(): Promise<Figure[]> {
  while (!game.draw) await new Promise(requestAnimationFrame);
  stage.stop();
  await new Promise<void>((resolve) =>
    assets.load('sprite/atlas/ui', 'atlas', (_error, atlas) => (assets.addRef(atlas!), resolve())),
  );
  const rows = (count: number) => Array.from({ length: count }, (_, id) => id);
  const openings = pairs((count) => {
    const { scene, opening } = open(rows(count));
    scene.destroy();
    game.step();
    return opening;
  });
  const [short, long] = [open(rows(SHORT)), open(rows(LONG))];
  const frames = pairs((count) => scroll(count === SHORT ? short : long));
  return [
    {
      name: `A frame of fast scrolling in ${LONG} rows, against ${SHORT}`,
      value: median(frames.map(ratio)),
      limit: 1.2,
      unit: 'times',
    },
    {
      name: `Opening a list of ${LONG} rows, against ${SHORT}`,
      value: median(openings.map(ratio)),
      limit: 2,
      unit: 'times',
    },
    { name: 'A frame of fast scrolling', value: Math.min(...frames.map(([, time]) => time)), limit: 2, unit: 'ms' },
  ];
}

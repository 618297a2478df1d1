/** The page that `look.ts` renders: one row per skeleton and one column per point in time. */
import { assets } from '@/engine/assets/assets';
import { game } from '@/engine/game';
import { Node } from '@/engine/node';
import { Skeleton } from '@/engine/skeleton/skeleton';
import { stage } from '@/engine/stage';

export interface Look {
  rows: { path: string; play: string }[];
  /** Seconds into the animation. */
  moments: number[];
  /** Size of a field on the page, and how much of the design it shows. */
  field: number;
  units: number;
  /** The anchor point's height in a field, as a fraction from the bottom. */
  ground: number;
}

const { rows, moments, field, units, ground } = JSON.parse(decodeURIComponent(location.hash.slice(1))) as Look;
const load = (path: string) => new Promise<void>((resolve) => assets.load(path, 'skeleton', () => resolve()));
await stage.open(document.getElementById('game')!);
await Promise.all(rows.map(({ path }) => load(path)));

const scale = (field / units) * (game.visibleSize.width / innerWidth);
const step = field * (game.visibleSize.width / innerWidth);
rows.forEach(({ path, play }, row) => {
  moments.forEach((moment, column) => {
    const node = new Node(path);
    node.scale = scale;
    node.setPosition((column + 0.5) * step, game.visibleSize.height - (row + 1 - ground) * step);
    game.root.addChild(node);
    const skeleton = node.addComponent(Skeleton, { path });
    if (play) skeleton.play(play);
    for (let time = 0; time < moment; time += 1 / 60) skeleton.update(1 / 60);
    skeleton.speed = 0;
  });
});
requestAnimationFrame(() => requestAnimationFrame(() => (document.documentElement.dataset.shown = 'yes')));

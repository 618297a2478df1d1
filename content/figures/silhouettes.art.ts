/** A large picture for each silhouette that is somebody's model; each is loaded with its figure alone. */
import { mix } from '../art/draw/paints';
import { gold, night } from '../art/draw/palette';
import { draw, element, group, hasIcon, icon } from '../art/draw/shapes';
import { picture, type Drawing, type Source, type World } from '../art/source';
import { silhouettePath } from './beast';
import { modelOf, models } from './models';

/** Columns that name models. */
const columns = [
  'cardBase.cardModel',
  'cardNpc.model',
  'globalMonster.model',
  'globalTask.cardModel',
  'actorBase.actorModel',
  'xshd.lihui',
];
const size = 560;

export default function silhouettes({ tables, warn }: World): Source[] {
  const found = new Set<string>();
  const add = (name: string, place?: string) => {
    const model = modelOf(name);
    if (!('silhouette' in model)) return;
    if (hasIcon(model.silhouette)) found.add(model.silhouette);
    else warn(`${place ?? 'models'}: there is no silhouette "${model.silhouette}"`);
  };
  for (const name of Object.keys(models)) add(name);
  for (const column of columns) {
    const [table, key] = column.split('.') as [string, string];
    for (const [id, row] of Object.entries(tables[table] ?? {}))
      if (typeof row[key] === 'string' && row[key]) add(row[key], `${column} ${id}`);
  }
  // A person on the map speaks with the same figure in an event's panel.
  for (const [id, { model }] of Object.entries(tables.worldNpc ?? {})) {
    const figure = String(model).match(/^(?:figure|giant):(.+)/)?.[1];
    if (figure) add(figure, `worldNpc.model ${id}`);
  }
  return [...found].map((name) => picture(silhouettePath(name), silhouette(name)));
}

/** Complete beings. Some others end straight at the foot of their icon, like cut paper, and so they fade there. */
const whole = new Set([
  'mountain-turtle',
  'seated-tiger',
  'seated-lion',
  'seated-hound',
  'candle-dragon',
  'one-legged-ox',
  'seated-sage',
  'seated-fox',
  'horse-guard',
  'butterfly',
  'atlas',
  'wyvern',
  'deer',
  'sea-dragon',
]);

/** Ink, a little lighter where the moon reaches it, and a thin light on the edges that face it. */
function silhouette(name: string): Drawing {
  const scale = 512 / (size - 16);
  return draw(size, size, [
    '<defs><linearGradient id="ink" gradientUnits="userSpaceOnUse" x1="0" y1="0" x2="0" y2="560">' +
      `<stop stop-color="${mix(night.pine, night.ink, 0.35)}"/><stop offset=".5" stop-color="${night.ink}"/><stop offset="1" stop-color="${night.deep}"/></linearGradient>` +
      `<filter id="light" color-interpolation-filters="sRGB" filterUnits="userSpaceOnUse" x="0" y="0" width="${size}" height="${size}">` +
      '<feOffset in="SourceAlpha" dx="-2" dy="4" result="moved"/><feGaussianBlur in="moved" stdDeviation="1.3" result="soft"/>' +
      '<feComposite in="SourceAlpha" in2="soft" operator="out" result="edge"/>' +
      `<feFlood flood-color="${mix(gold.main, '#ffffff', 0.35)}"/><feComposite in2="edge" operator="in" result="glow"/>` +
      '<feMerge><feMergeNode in="SourceGraphic"/><feMergeNode in="glow"/></feMerge></filter>' +
      `<filter id="soft" color-interpolation-filters="sRGB" filterUnits="userSpaceOnUse" x="-100" y="-100" width="${size + 200}" height="${size + 200}"><feGaussianBlur stdDeviation="14"/></filter>` +
      `<mask id="rim"><rect x="-60" y="-60" width="${size + 120}" height="${size + 20}" fill="#fff" filter="url(#soft)"/></mask>` +
      `<mask id="shape">${icon(name, size / 2, size / 2, 512 / scale, '#fff')}</mask></defs>`,
    group(
      { filter: 'url(#light)', mask: whole.has(name) ? undefined : 'url(#rim)' },
      // One gradient for the whole being, whatever parts its silhouette is put together from.
      element('rect', { width: size, height: size, fill: 'url(#ink)', mask: 'url(#shape)' }),
    ),
  ]);
}

/*
 * Checks the skeletons that `figureOrEffect` builds against what the rest of the program asks of
 * them. The first tests wrap a skeleton in `SkeletonData` and look up animations and events by
 * requested name. The later ones go through the lists of models, tones and effect families, so a
 * new entry there is tested without a change here. They compare names only and draw nothing.
 */
import { expect, test } from 'vitest';
import { SkeletonData } from '@/engine/skeleton/skeletonData';
import { families } from './effects/catalogue';
import figureOrEffect from './figures.skeletons';
import { modelOf, models } from './models';
import { dresses } from './people/dresses';
import { tones } from './tones';

const dataOf = (path: string) => new SkeletonData(figureOrEffect(path)!);
/** The animation that a requested name resolves to. */
const played = (path: string, name: string) => {
  // Requested names can be aliases, so the declared animation is found by comparing the resolved
  // objects themselves: the first declared name that resolves to the same object wins.
  const data = dataOf(path);
  return Object.keys(data.file.animations).find((each) => data.animation(each) === data.animation(name));
};

test.each([
  ['spine/liHui/yangjian', { Relax: 'Relax', Atk: 'Atk', Wounk: 'Wounk', rushpre: 'pre', unheardOf: 'Relax' }],
  ['spine/fight/liHui/tiger-head', { Relax: 'Relax', Atk: 'Atk', Wounk: 'Wounk' }],
  [
    'spine/x/circle.jade',
    {
      chuxian: 'enter',
      animation_born: 'enter',
      xuanhuan: 'stay',
      animation: 'stay',
      xiaoshi: 'leave',
      chuxianshengji: 'enter',
    },
  ],
  ['spine/x/ruchangxiaoguo_bao', { animation_bao: 'once' }],
  [
    'spine/x/chest',
    { animation: 'animation', animation2: 'animation2', animation3: 'animation3', animation4: 'animation4' },
  ],
  ['spine/x/gate', { zhuanchang01: 'close', zhuanchang02: 'open' }],
  [
    'spine/buildingEvent/JZMJ',
    {
      ruchang: 'ruchang',
      daiji: 'daiji',
      chuchang: 'chuchang',
      zhuanchang_y: 'zhuanchang_y',
      zhuanchang_z: 'zhuanchang_z',
    },
  ],
  ['spine/guide/neverDeclared', { animation: 'stay' }],
])('%s resolves the animation names that screens request', (path, names) => {
  // The requested name is part of both strings, so a failure shows which name went wrong.
  for (const [name, animation] of Object.entries(names))
    expect(`${name}: ${played(path, name)}`).toBe(`${name}: ${animation}`);
});

test('an attack has the events that skills wait for', () => {
  const events = dataOf('spine/liHui/lion')
    .animation('Atk')!
    .events.map(([, name]) => name);
  // Other events may be present too; only these must not be missing.
  expect(events).toEqual(expect.arrayContaining(['effect0', 'effect', 'hit1', 'hit5', 'fire1']));
});

test('there are pictures of whatever people wear', () => {
  // Players are not taken from the list of models, so their names are built here, one man and one
  // woman for each tone.
  const players = Object.keys(tones).flatMap((tone) => [`nanzhu-${tone}.${tone}`, `nvzhu-${tone}.${tone}`]);
  const worn = [...Object.keys(models), ...players].flatMap((name) => {
    const model = modelOf(name);
    // Beasts and people without a dress give an empty list, which `flatMap` drops.
    return 'body' in model && model.dress ? [[model.body, model.dress, model.prop === 'own'] as const] : [];
  });
  // The second value must match in both directions: a dress needs a prop picture if the model has
  // its own, and must have none otherwise.
  for (const [body, dress, hasProp] of worn)
    expect([!!dresses[body]?.[dress], !!dresses[body]?.[dress]?.prop], `${body} ${dress}`).toEqual([true, hasProp]);
});

test('every track of every figure and effect targets an existing bone or slot', () => {
  const paths = [
    ...Object.keys(models).map((name) => `spine/liHui/${name}`),
    ...Object.keys(families).map((name) => `spine/x/${name}`),
    'spine/buildingEvent/leizouzhuxian',
  ];
  for (const path of paths) {
    const { bones, slots, animations, start } = figureOrEffect(path)!;
    const boneNames = new Set(bones.map(({ name }) => name));
    const slotNames = new Set(slots.map(({ name }) => name));
    // A set drops duplicates, so equal sizes prove that no bone or slot name occurs twice, as
    // would happen if two layers of an effect chose the same name.
    expect([boneNames.size, slotNames.size], path).toEqual([bones.length, slots.length]);
    for (const [name, animation] of Object.entries(animations)) {
      const lost = [
        ...Object.keys(animation.bones ?? {}).filter((bone) => !boneNames.has(bone)),
        ...Object.keys(animation.slots ?? {}).filter((slot) => !slotNames.has(slot)),
      ];
      expect(lost, `${path} ${name}`).toEqual([]);
    }
    if (start) expect(Object.keys(animations), path).toContain(start);
  }
});

/**
 * The look of each model. A card's model is its silhouette's name: people are drawn in full, and all others show the
 * silhouette itself. An unlisted name still gets a figure; see `modelOf`.
 */
import type { Beast } from './beast';
import type { Person } from './person';
import { isTone, tones, type Tone } from './tones';

export type Model = Person | Beast;

const man = (tone: Tone, prop?: string, drifting?: Person['drifting']): Person => ({
  body: 'warrior',
  tone,
  prop,
  drifting,
});
const woman = (tone: Tone, prop?: string, drifting?: Person['drifting']): Person => ({
  body: 'lady',
  tone,
  prop,
  drifting,
});
const old = (body: 'granny' | 'elder', tone: Tone, prop: string, drifting?: Person['drifting']): Person => ({
  body,
  tone,
  prop,
  drifting,
});
const beast = (silhouette: string, tone: Tone, drifting?: Beast['drifting'], floats = false): Beast => ({
  silhouette,
  tone,
  drifting,
  floats,
});

/** The player models, by name prefix. The rest of the name selects the clothes. */
export const players: Record<string, Person> = {
  nanzhu: man('jade', 'sword'),
  nvzhu: woman('azure', 'sword', 'petal'),
};

/** What goes with each tone of clothes. */
const outfits: Partial<Record<Tone, Omit<Person, 'body' | 'tone'>>> = {
  pale: { dress: 'pale', prop: 'lantern', drifting: 'flake', girth: 0.94 },
  violet: { dress: 'violet', prop: 'lotus', drifting: 'petal' },
  ember: { dress: 'ember', prop: 'bow', drifting: 'leaf' },
  gold: { dress: 'gold', prop: 'trident', drifting: 'feather', girth: 1.1 },
  cinnabar: { dress: 'cinnabar', prop: 'fan', drifting: 'petal' },
  iron: { dress: 'iron', prop: 'staff', drifting: 'flake', girth: 1.05 },
};

const people: Record<string, Person> = {
  yangjian: man('gold', 'trident'),
  /** In meditation: the player at home. */
  dazuo: { body: 'seated', tone: 'gold' },
  /** The travelling merchant. */
  shangdian: woman('ember', 'lantern', 'petal'),
  /** She keeps the house of rarities. */
  curator: { ...woman('violet', 'own', 'petal'), dress: 'curator' },
  /** She leads a caravan through the night. */
  caravaneer: { ...woman('pale', 'lantern'), dress: 'pale' },
  /** The spirit of the jade tree. */
  dryad: { ...woman('jade', 'own', 'petal'), dress: 'dryad' },
  /** He keeps the treasure house of a city. */
  treasurer: { ...old('elder', 'gold', 'own'), dress: 'treasurer', girth: 1.12 },

  /** People of the villages and roads. */
  granny: old('granny', 'cinnabar', 'cane', 'petal'),
  ferryman: man('azure', 'oar', 'drop'),
  keeper: man('pale', 'lantern', 'flake'),
  trader: { ...man('ember', 'lantern'), dress: 'trader', girth: 1.1 },
  hawker: { ...man('jade', 'own', 'leaf'), dress: 'hawker' },

  'old-woman': old('granny', 'violet', 'ladle', 'petal'),
  'old-man': old('elder', 'gold', 'staff', 'leaf'),
  'mirror-lady': woman('azure', 'mirror'),
  'floating-ghost': man('pale', 'fan', 'flake'),
  'old-king': old('elder', 'ember', 'ladle', 'spark'),
  'monk-face': old('elder', 'jade', 'staff', 'leaf'),
  'witch-face': woman('violet', 'ladle', 'petal'),
  'devil-mask': woman('cinnabar', 'sword', 'spark'),
  'samurai-helmet': man('cinnabar', 'sword'),
  'lightning-mask': man('azure', 'hammer'),
  bowman: man('ember', 'bow'),
  'sun-priest': woman('gold', 'staff'),
  'woman-elf-face': woman('azure', 'lotus', 'petal'),
  'warlord-helmet': man('gold', 'trident'),
  'medusa-head': woman('jade', 'staff', 'leaf'),
  'muscular-torso': { body: 'headless', tone: 'cinnabar', prop: 'axe', drifting: 'flame' },
  shepherd: { body: 'seated', tone: 'jade', drifting: 'leaf' },
  lutenist: { body: 'seated', tone: 'violet', drifting: 'petal' },
  'snow-pilot': woman('pale', 'lantern', 'flake'),
  angler: { body: 'seated', tone: 'pale', drifting: 'flake' },
};

const beasts: Record<string, Beast> = {
  'rock-golem': beast('rock-golem', 'ember', 'shard'),
  /** The keeper of the player's lamp. */
  fox: beast('fox', 'pale', 'leaf'),
  'nine-tails': beast('seated-fox', 'jade', 'leaf'),
  'evil-bat': beast('evil-bat', 'violet', 'feather', true),
  deer: beast('deer', 'jade', 'leaf'),
  'deer-head': beast('seated-sage', 'pale', 'petal'),
  'horse-head': beast('horse-guard', 'iron', 'spark'),
  'masked-spider': beast('masked-spider', 'violet'),
  'dragon-head': beast('candle-dragon', 'ember', 'flame'),
  lion: beast('seated-lion', 'ember', 'flame'),
  raven: beast('raven', 'gold', 'feather'),
  mermaid: beast('mermaid', 'azure', 'drop'),
  'sea-dragon': beast('sea-dragon', 'azure', 'drop'),
  'sea-turtle': beast('mountain-turtle', 'azure', 'drop'),
  'snake-totem': beast('snake', 'gold'),
  'tiger-head': beast('seated-tiger', 'gold', 'leaf'),
  'charging-bull': beast('one-legged-ox', 'ember', 'spark'),
  'tree-face': beast('shambling-mound', 'jade', 'leaf'),
  'spiked-dragon-head': beast('wyvern', 'gold', 'flame', true),
  'wolf-head': beast('seated-hound', 'ember', 'flame'),
  hydra: beast('many-heads', 'azure', 'drop'),
  minotaur: beast('minotaur', 'cinnabar', 'flame'),
  oni: beast('oni', 'violet', 'flame', true),
};

export const models: Record<string, Model> = { ...people, ...beasts };

const toneNames = Object.keys(tones).filter((name) => name !== 'ink') as Tone[];

/** "fox.violet" is any silhouette in any colour; without the colour the name itself decides. */
export function modelOf(name: string): Model {
  if (models[name]) return models[name];
  const player = Object.keys(players).find((start) => name.startsWith(start));
  const [silhouette = name, colour = ''] = name.split('.');
  const tone = isTone(colour)
    ? colour
    : toneNames[Array.from(name).reduce((sum, letter) => sum + letter.charCodeAt(0), 0) % toneNames.length]!;
  if (player) {
    if (name === player) return players[player]!;
    return { ...players[player]!, tone, ...(silhouette !== player && outfits[tone]) };
  }
  return beast(silhouette, tone);
}

/** Every effect by name. A path ends in "family", "family.tone" or one of the names further down. */
import type { SkeletonFile } from '@/engine/skeleton/format';
import type { Tone } from '../tones';
import { openingFilm } from './film';
import { comet, shine } from './hues';
import { aura, banner, board, circle, flames, gate, orb, weather } from './lasting';
import { scenery } from './scenery';
import { ashes, beam, burst, slash, strike, thunder } from './sudden';
import { chest, fishing, thing, things, type Thing } from './things';

/**
 * The table calls its makers with a tone and nothing else, so a maker that needs a further
 * argument is wrapped below. Shine and comet ignore the tone, because they carry all their colours
 * as separate animations.
 */
type Effect = (tone: Tone) => SkeletonFile;

export const families: Record<string, Effect> = {
  burst, slash, beam, thunder, ashes,
  strike,
  // From here to petals the entries share one maker and differ only in its second argument; plain
  // "strike" leaves that argument to its default.
  fire: (tone) => strike(tone, 'flame'),
  water: (tone) => strike(tone, 'drop'),
  ice: (tone) => strike(tone, 'flake'),
  earth: (tone) => strike(tone, 'shard'),
  wind: (tone) => strike(tone, 'leaf'),
  petals: (tone) => strike(tone, 'petal'),

  circle: (tone) => circle(tone),
  ground: (tone) => circle(tone, true),
  aura, flames, orb, banner, board, gate, chest, fishing,
  shine, comet,
  leaves: (tone) => weather(tone, 'leaf'),
  snow: (tone) => weather(tone, 'flake'),
  rain: (tone) => weather(tone, 'drop'),
  // The last argument turns falling off; leaves, snow and rain keep the default, which is true.
  fireflies: (tone) => weather(tone, 'spark', false),
  ...Object.fromEntries(Object.keys(things).filter((name) => name !== 'chest').map((name) => [name, (tone: Tone) => thing(name as Thing, tone)])),
}; // prettier-ignore

/** The effect names that game code requests, each mapped to a family and tone. */
const known: Record<string, [family: string, tone: Tone]> = {
  // Battles: they begin, sides and cards come in, fall and rise again.
  zdks: ['sword', 'gold'],
  ruchangxiaoguo_guangzhu: ['beam', 'gold'],
  ruchangxiaoguo_xu: ['ground', 'gold'],
  ruchangxiaoguo_bao: ['burst', 'gold'],
  ruchangxiaoguo_kapaiborn: ['burst', 'jade'],
  zhandoujinchang: ['burst', 'jade'],
  kapaidie: ['ashes', 'cinnabar'],
  kapaifuhuo: ['beam', 'jade'],
  buffshifang: ['burst', 'azure'],
  zhantai: ['board', 'jade'],

  // Recruiting.
  chouka_lv: ['orb', 'jade'],
  chouka_lan: ['orb', 'azure'],
  chouka_jin: ['orb', 'gold'],
  chouka_lan_down: ['circle', 'azure'],
  chouka_lan_top: ['fireflies', 'azure'],
  chouka_jin_down: ['circle', 'gold'],
  chouka_jin_top: ['fireflies', 'gold'],

  // The four pillars.
  silingta_dishang: ['aura', 'ember'],
  silingta_dixia: ['ground', 'ember'],
  silingta_shuishang: ['aura', 'azure'],
  silingta_shuixia: ['ground', 'azure'],
  silingta_huoshang: ['flames', 'cinnabar'],
  silingta_huoxia: ['ground', 'cinnabar'],
  silingta_fengshang: ['aura', 'jade'],
  silingta_fengxia: ['ground', 'jade'],

  shenka4huo: ['flames', 'ember'],
  shenka6huo: ['flames', 'cinnabar'],
  sktzzhangjiezhandou_shui: ['aura', 'azure'],
  sktzmeirizengli_shui: ['aura', 'azure'],
  xukongbuzhen3: ['circle', 'violet'],
}; // prettier-ignore

const places: Record<string, () => SkeletonFile> = {
  opening: openingFilm,
  // These are functions, so a scene is built only when its name is requested. They choose their
  // own tones.
  yunzouzhuxian: () => scenery({ tone: 'jade', weather: 'petal' }),
  leizouzhuxian: () => scenery({ scene: 'battle', tone: 'violet', weather: 'drop', storm: true }),
  zhongzouzhuxian: () => scenery({ tone: 'gold', weather: 'leaf' }),
  JZMJ: () => scenery({ scene: 'battle', tone: 'azure', weather: 'spark' }),
};

/** Returns undefined if no effect has this name. */
export function effectNamed(name: string, tone: Tone | undefined): SkeletonFile | null {
  // Places win over all other names and ignore the tone passed in.
  if (places[name]) return places[name]();
  // A name that is not in the known table is taken as a family itself, with gold as its tone. The
  // tone must already be split off: "burst.jade" as a whole would match no family.
  const [family, own] = known[name] ?? [name, 'gold' as const];
  // A tone from the caller beats the mapped one. For example, "kapaidie" without a tone gives
  // ashes in cinnabar, and with "jade" it gives ashes in jade. An unknown family ends in null.
  return families[family]?.(tone ?? own) ?? null;
}

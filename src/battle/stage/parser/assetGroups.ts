/** The assets that a battle needs, in groups that the screen loads one kind after the other. */
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { ECardSimpleType, type FightSide } from '../../flow/flowTypes';
import type { EffectConfig } from '../../sim/terms/battleInput';
import { FightAssetsRemote as Folder } from '../services/fightAssets';
import { CampType, FightAssetGroup } from '../stageTypes';
import { parseSkillActive } from './performs';
import { SKILL_CALL } from './recordSteps';
import { parseRole } from './roles';

export interface BattleAsset {
  url: string;
  kind: 'skeleton' | 'frame' | 'audio';
}

export interface AssetGroup {
  id: number;
  type: FightAssetGroup;
  assets: BattleAsset[];
}

/**
 * Configuration columns may be empty, so a missing name is allowed here and simply yields no
 * asset.
 */
type Name = string | false | undefined;

/**
 * Fixes the kind first, then takes a folder and its names. Folder and name are joined without a
 * separator. Falsy names are dropped: 'a', undefined, 'b' gives two assets.
 */
const of =
  (kind: BattleAsset['kind']) =>
  (folder: string, ...names: Name[]): BattleAsset[] =>
    names.flatMap((name) => (name ? [{ url: folder + name, kind }] : []));
const skeletons = of('skeleton');
const frames = of('frame');
const sounds = (...names: Name[]) => of('audio')(Folder.AUDIO, ...names);

/**
 * The entry steps build the same names from this prefix, so an effect added there has to be added
 * here too.
 */
const ENTRIES = ['kapaiborn', 'bao', 'guangzhu', 'xu'].map((name) => `ruchangxiaoguo_${name}`);

/**
 * Played by entries, deaths and other cues that belong to no single skill or card, so these are
 * listed whatever the sides contain.
 */
const common: AssetGroup = {
  id: 0,
  type: FightAssetGroup.NONE,
  assets: [
    ...skeletons(Folder.EFFECT_SPINE, 'zdks', ...ENTRIES, 'kapaidie', 'kapaifuhuo', 'buffshifang', 'nuqi', 'crit'),
    ...sounds('fightbegin', 'qdlx', 'actor_show', 'card_show', 'kapaidie', 'kapaifuhuo', 'crit', SKILL_CALL),
  ],
};

/**
 * Covers one skill: the effects and sounds of its performs, the looping effects of the buffs it
 * can place, and whatever the caller adds in `more`.
 */
function effectGroup(
  { id, buffs = [] }: EffectConfig,
  simple: ECardSimpleType,
  cardId?: number,
  more: BattleAsset[] = [],
): AssetGroup {
  const performs = parseSkillActive(id, simple, cardId);
  const loops = buffs.map((buff) => gxls.getter.getByIdAndName(EXlsName.BUFF_BASE, buff.id)?.spine);
  const assets = [
    ...skeletons(Folder.EFFECT_SPINE, ...performs.map(({ spine }) => spine), ...loops),
    ...sounds(...performs.map(({ audio }) => audio)),
  ];
  return { id, type: FightAssetGroup.EFFECT, assets: [...assets, ...more] };
}

/**
 * Without role info only the skill effects are listed.
 */
function roleGroups({ role, simple }: FightSide): AssetGroup[] {
  const effects = role.skillConfigs.map((config) => effectGroup(config, ECardSimpleType.LI_HUI));
  const info = parseRole(role, CampType.LEFT, simple);
  if (!info) return effects;
  const assets = [
    ...skeletons(Folder.ROLE_LI_HUI, info.spine),
    ...skeletons(Folder.ROLE_LI_HUI_BIG, gxls.getter.getByIdAndName(EXlsName.CARD_BASE, info.rawId)?.cardModel),
    ...skeletons(Folder.ROLE_BOARD, info.board),
    ...frames(Folder.BOARD, info.plat),
  ];
  return [{ id: info.rawId, type: FightAssetGroup.ROLE, assets }, ...effects];
}

/**
 * A token needs just its round head image, a portrait figure its skeleton. The close-up and voice
 * are attached to the effect group of those skills that the table marks with `isSkill`.
 */
function cardGroups({ cards, simple }: FightSide): AssetGroup[] {
  return cards.flatMap(({ cardId, skillConfigs }) => {
    const row = gxls.getter.getByIdAndName(EXlsName.CARD_BASE, cardId);
    const isToken = simple === ECardSimpleType.CARD;
    const look = isToken
      ? frames(Folder.SKILL_HEAD_IMG, row?.cardHeadCircle)
      : skeletons(Folder.ROLE_LI_HUI, row?.cardModel);
    const closeUp = [...frames(Folder.TEXIE, row?.cardSprite), ...sounds(row?.cv3)];
    return [
      { id: cardId, type: FightAssetGroup.CARD, assets: look },
      ...skillConfigs.map((config) =>
        effectGroup(config, simple, cardId, gxls.getter.parseSkillBase(config.id)?.isSkill ? closeUp : []),
      ),
    ];
  });
}

/** Groups of the same id and kind are merged. */
export function parseAssets(sides: readonly FightSide[]): AssetGroup[] {
  const groups = new Map<string, AssetGroup>();
  for (const { id, type, assets } of [...sides.flatMap((side) => [...roleGroups(side), ...cardGroups(side)]), common]) {
    // The type is part of the key because a card and a skill may share an id.
    const key = `${id}&${type}`;
    const all = [...(groups.get(key)?.assets ?? []), ...assets];
    // Within a group each url is kept once: [a, b] merged with [b, c] gives [a, b, c]. The same
    // url can still occur in different groups.
    groups.set(key, { id, type, assets: [...new Map(all.map((asset) => [asset.url, asset])).values()] });
  }
  return [...groups.values()];
}

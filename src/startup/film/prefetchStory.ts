import { EXlsName, gutil_char, gxls } from '@/game';
import { battleModeOf } from '@/battle/flow/battleModes';
import { firstFightSides } from '@/battle/flow/local/firstFightSides';
import { EFightSubType, EFightTypeExt } from '@/battle/sim/kinds/fightTypes';
import { type AssetGroup, parseAssets } from '@/battle/stage/parser/assetGroups';
import { FightAssetsRemote } from '@/battle/stage/services/fightAssets';
import { FightAssetGroup } from '@/battle/stage/stageTypes';
import { EGender } from '@/core/constants/gameCodes';
import { assets, type Kind } from '@/engine/assets/assets';
import { faceOf } from '@/engine/text/fonts';
import type { LayerName } from '@/ui/frame/base/layers';
import { portraitOf } from '../create/portrait';

/** What the story opens with: a battle, which covers the world. */
const LAYERS: readonly LayerName[] = ['lyGuide', 'lyWJMain', 'lyFight'];
/** Where it leads after the battle, during which the connection is idle: the first summons. */
const SUMMONS = ['layer/lyDFRecruit', 'node/pfDFRecruit', 'layer/lyDFRecruitContinu', 'layer/lyDFRecruitAction'];

/** What the story's first battle needs to begin, and the effects that it can begin without. */
export function firstFightAssets(): Record<'needed' | 'effects', { url: string; kind: Kind }[]> {
  const { bg } = gxls.getter.getByIdAndName(EXlsName.GLOBAL_BATTLE_OVER, EFightSubType.FIRST) ?? {};
  const groups = parseAssets(firstFightSides());
  const isEffect = ({ type }: AssetGroup) => type === FightAssetGroup.EFFECT;
  const cast = groups.filter((group) => !isEffect(group)).flatMap(({ assets }) => assets);
  return {
    needed: bg ? [{ url: FightAssetsRemote.BG_IMG + bg, kind: 'frame' }, ...cast] : cast,
    effects: groups.filter(isEffect).flatMap(({ assets }) => assets),
  };
}

/** Downloads the story's beginning, one asset after the other, so that the player's own choices don't wait for it. */
export async function prefetchStory(): Promise<void> {
  const load = (path: string, kind: Kind) => new Promise((done) => assets.load(path, kind, done));
  // Character creation comes before the battle, and shows nothing until its portrait is there.
  for (const gender of [EGender.MALE, EGender.FEMALE]) await load(portraitOf(gender), 'frame');
  await battleModeOf(EFightTypeExt.FIRST_FIGHT).controller?.();
  for (const layer of LAYERS) await load(`prefab/layer/${layer}`, 'prefab');
  // Asking for a character fetches it. The blows of this battle are in hundreds of millions, and a number that is shown
  // without its unit would be wrong.
  for (const unit of gutil_char<readonly string[]>('CONVERTNUM').slice(1, 3)) faceOf('text', true).has(unit);
  const { needed, effects } = firstFightAssets();
  for (const { url, kind } of [...needed, ...effects]) await load(url, kind);
  for (const name of SUMMONS) await load(`prefab/${name}`, 'prefab');
}

import { afterEach, expect, it, vi } from 'vitest';
import { closeAll, enter, open, screen, startAtLevel, until, wait } from '#play';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { hasPrefab } from '@/engine/assets/prefabs';
import { HeadLayers } from '@/core/constants/layers';
import type { LayerName } from '@/ui/frame/base/layers';
import { leftButtons, rightButtons } from '../buttons/mainButtons';
import { type LinkTarget, uiLink } from './uiLink';

afterEach(() => vi.restoreAllMocks());

/** Lets all links to a layer count as links to one that is not built. */
function pretendUnbuilt(layer: string): void {
  const { isOffered, checkLink } = uiLink;
  const leadsThere = (target: LinkTarget) =>
    target === layer || gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, Number(target))?.key === layer;
  vi.spyOn(uiLink, 'isOffered').mockImplementation((target) => !leadsThere(target) && isOffered.call(uiLink, target));
  vi.spyOn(uiLink, 'checkLink').mockImplementation(
    (id, showTips) => !leadsThere(id) && checkLink.call(uiLink, id, showTips),
  );
}

it.each([
  ['a new', 'new', 1],
  ['a mid-game', 'new', 45],
  ['a rich', 'rich', 0],
] as const)('the main tabs show %s player no door to a layer that is not built', async (_name, account, level) => {
  await enter(account, { home: true, arrange: (player) => void (level && startAtLevel(player, level)) });
  const links = Object.values(gxls.getter.getConfigByName(EXlsName.LINK_TABLE)!);
  const layers = [...links.map(({ key }) => key), ...[...leftButtons, ...rightButtons].map(({ name }) => name)];
  const unbuilt = layers.filter((layer) => !hasPrefab(layer));
  for (const tab of HeadLayers.filter((layer) => uiLink.check(layer))) {
    closeAll();
    uiLink.open(tab);
    await wait(2);
    await until(() => screen.has(tab), 20);
    expect(unbuilt.filter((name) => screen.has(name))).toEqual([]);
  }
});

it.each([
  ['lyZMMain', 'lyDFMain', 'Sect'],
  ['lyZMMain', 'lyChatMain', 'Sect'],
  ['lyZMMain', 'lyXLJiaCheng', 'Sect'],
  ['lyZMMain', 'lySettingUser', 'Sect'],
  ['lyZMMain', 'lyOtherUserInfoNew', 'Sect'],
  ['lyZMMain', 'lyActivityXKRQRewards', 'Sects'],
  ['lyLLArenaMain', 'lyFormationMain', 'Duels'],
  ['lyMiniGameMain', 'lyXLMain', 'Games'],
  ['lyXinMoChallenge', 'lyLLMain', 'Heart demons'],
  ['lyLLClimbingTower', 'lyFuncNotice', 'Tower to heaven'],
])('building %s makes its door in %s appear', async (layer, host, door) => {
  const isShown = async () => {
    const { texts } = await open(host as LayerName);
    closeAll();
    await wait(1);
    return texts.some((text) => text.startsWith(door));
  };
  await enter('rich');
  expect(await isShown()).toBe(true);
  pretendUnbuilt(layer);
  expect(await isShown()).toBe(false);
});

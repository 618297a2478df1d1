import { env } from '@/core/start/env';
import { preloadScene } from '@/core/start/scenes';
import { languageCode, type TextTable } from '@/core/text/textTables';
import { prefetchFonts } from '@/engine/text/fonts';
import { commonAssetLoader } from '@/ui/frame/common/commonAssetLoader';
import { appDownloader } from '../packages/appDownloader';
import { hasStoredArchive } from './configArchive';
import { prefetchArchive } from './earlyArchive';

/** The number of characters whose font slices are fetched before the game is entered. The others follow afterwards. */
const EARLY_CHARACTERS = 200;
/** Milliseconds after which the main screen has drawn itself and loaded the slices of its own texts. */
const SETTLING_TIME = 2000;

/**
 * Uses the entrance, in which the connection is idle, to download what the next steps need, in their order. Those steps
 * still load it themselves and handle failures.
 */
export async function prefetchGame(archiveUrl: string): Promise<void> {
  if (env.LIMIT_NET_MODE) return;
  // The login screen needs the managers and the tables, of which these are larger. If they fail to arrive, nothing may
  // delay the next attempt.
  import('@/managers').catch(() => {});
  if (!hasStoredArchive() && !(await prefetchArchive(archiveUrl))) return;
  commonAssetLoader.start();
  await Promise.allSettled([new Promise((resolve) => preloadScene('scmain', resolve)), commonAssetLoader.prefetch()]);
  // The fonts are large, and only they can arrive late without holding anything up.
  prefetchFonts(allTexts(), EARLY_CHARACTERS);
}

/** Downloads the other characters' slices after the login, once the next scene has loaded those of its own texts. */
export function prefetchAllFonts(): void {
  // An app has them on the device.
  if (!env.LIMIT_NET_MODE && !appDownloader()) setTimeout(() => prefetchFonts(allTexts()), SETTLING_TIME);
}

function allTexts(): string {
  // The Latin letters have come with the first screens. Two rare signs, a star and a minus, are fetched when they are shown.
  if (languageCode() === 'en') return '';
  const table = (globalThis as unknown as Record<string, TextTable | undefined>)[`char_${languageCode()}`];
  return Object.values(table ?? {}).join('');
}

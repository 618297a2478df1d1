import { env } from '@/core/start/env';
import { preloadScene } from '@/core/start/scenes';
import { languageCode, type TextTable } from '@/core/text/textTables';
import { game } from '@/engine/game';
import { prefetchFonts } from '@/engine/text/fonts';
import { commonAssetLoader } from '@/ui/frame/common/commonAssetLoader';
import { prefetchArchive } from './earlyArchive';

/** The number of characters whose font slices are fetched before the game is entered. The others follow afterwards. */
const EARLY_CHARACTERS = 200;
/** Milliseconds after which the main screen has drawn itself and loaded the slices of its own texts. */
const SETTLING_TIME = 2000;

/**
 * Uses the entrance, in which the connection is idle, to download what the next steps need. Those steps still load it
 * themselves and handle failures.
 */
export function prefetchGame(): void {
  if (env.LIMIT_NET_MODE) return;
  prefetchArchive();
  const needed = [
    import('@/managers'),
    new Promise((resolve) => preloadScene('scmain', resolve)),
    commonAssetLoader.prefetch(),
  ];
  // The fonts are large, and only they can arrive late without holding anything up.
  void Promise.allSettled(needed).then(() => prefetchFonts(allTexts(), EARLY_CHARACTERS));
  game.once('scene-changed', () => setTimeout(() => prefetchFonts(allTexts()), SETTLING_TIME));
}

function allTexts(): string {
  const table = (globalThis as unknown as Record<string, TextTable | undefined>)[`char_${languageCode()}`];
  const texts = Object.values(table ?? {}).join('');
  // The English table holds the Chinese numerals too, but never shows them.
  return languageCode() === 'en' ? texts.replace(/\p{Script=Han}/gu, '') : texts;
}

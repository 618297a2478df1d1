import { env } from '@/core/start/env';
import { preloadScene } from '@/core/start/scenes';
import { languageCode, type TextTable } from '@/core/text/textTables';
import { game } from '@/engine/game';
import { prefetchFonts } from '@/engine/text/fonts';
import { commonAssetLoader } from '@/ui/frame/common/commonAssetLoader';
import { appDownloader } from '../packages/appDownloader';
import { hasStoredArchive } from './configArchive';
import { prefetchArchive } from './earlyArchive';
import { requestVersion, type VersionAnswer } from './versionCheck';

/** The number of characters whose font slices are fetched before the game is entered. The others follow afterwards. */
const EARLY_CHARACTERS = 200;
/** Milliseconds after which the main screen has drawn itself and loaded the slices of its own texts. */
const SETTLING_TIME = 2000;

let early: Promise<VersionAnswer> | undefined;

/**
 * Checks the version ahead of the step that waits for it, then fetches the game ahead. In the other order, the files would
 * hold up the answer on a slow line.
 */
export function askVersionAhead(): void {
  // In an app, an update may be about to replace the files.
  if (early || appDownloader()) return;
  early = requestVersion();
  void early.then(({ reply }) => {
    if (reply?.versionUrl) void prefetchGame(reply.versionUrl);
  });
}

/** Returns the answer that was asked for ahead, only once. After that it asks anew. */
export function askVersion(): Promise<VersionAnswer> {
  askVersionAhead();
  const answer = early ?? requestVersion();
  early = undefined;
  return answer;
}

/**
 * Uses the entrance, in which the connection is idle, to download what the next steps need, in their order. Those steps
 * still load it themselves and handle failures.
 */
async function prefetchGame(archiveUrl: string): Promise<void> {
  if (env.LIMIT_NET_MODE) return;
  game.once('scene-changed', () => setTimeout(() => prefetchFonts(allTexts()), SETTLING_TIME));
  // The login screen needs the managers and the tables, of which these are larger. If they fail to arrive, nothing may
  // delay the next attempt.
  import('@/managers').catch(() => {});
  if (!hasStoredArchive() && !(await prefetchArchive(archiveUrl))) return;
  commonAssetLoader.start();
  await Promise.allSettled([new Promise((resolve) => preloadScene('scmain', resolve)), commonAssetLoader.prefetch()]);
  // The fonts are large, and only they can arrive late without holding anything up.
  prefetchFonts(allTexts(), EARLY_CHARACTERS);
}

function allTexts(): string {
  const table = (globalThis as unknown as Record<string, TextTable | undefined>)[`char_${languageCode()}`];
  const texts = Object.values(table ?? {}).join('');
  // The English table holds the Chinese numerals too, but never shows them. Its punctuation came with the Latin letters.
  return languageCode() === 'en' ? texts.replace(/[\p{Script=Han}\u2000-\u206f]/gu, '') : texts;
}

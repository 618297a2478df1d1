/**
 * Development only: the frame of all screens to be tried out without a login, at "/src/demo/". "?show=alert" begins with
 * one of the actions, "?lang=en" in another language.
 */
import LZString from 'lz-string';
import { loadArchive } from '@/config/archive';
import { loadTextTables, type ELanguageType } from '@/core/text/textTables';
import { commonAssetLoader } from '@/ui/frame/common/commonAssetLoader';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { UIEvent } from '@/core/events/uiEvent';
import '@/core/ge';
import { env } from '@/core/start/env';
import { assets } from '@/engine/assets/assets';
import { game } from '@/engine/game';
import { instantiate } from '@/engine/prefab/instantiate';
import { stage } from '@/engine/stage';
import { setFontLanguage } from '@/engine/text/fonts';

/** Loads the tables and texts, as a short form of the game's start-up. */
async function loadData(): Promise<void> {
  const check = await fetch('/api/user/update', { method: 'POST', body: '{}' });
  const { _str } = (await check.json()) as { _str: string };
  const { versionUrl } = JSON.parse(LZString.decompressFromEncodedURIComponent(_str)) as { versionUrl: string };
  const archive = await fetch(versionUrl);
  loadArchive(new Uint8Array(await archive.arrayBuffer()));
  await loadTextTables('/data/texts.json');
}

const parameters = new URLSearchParams(location.search);
env.gutil_code = (parameters.get('lang') ?? 'zh') as ELanguageType;
setFontLanguage(env.gutil_code);
await Promise.all([stage.open(document.getElementById('game')!), loadData()]);

const { actions, demoScene } = await import('./demoScene');
assets.load('prefab/node/CommonUI', 'prefab', (error, prefab) => {
  if (!prefab) throw error!;
  assets.addRef(prefab);
  game.showScene(instantiate(demoScene));
  game.keep(instantiate(prefab));
  commonAssetLoader.start();
  eventDispatcher.dispatchEvent(UIEvent.GLOBAL_MSG_STATE, true);
  // Waits until the common assets have loaded.
  const wait = () => {
    if (!commonAssetLoader.finished) return;
    game.off('after-update', wait);
    actions.find(([name]) => name === parameters.get('show'))?.[1]();
    document.documentElement.dataset.shown = 'demo';
  };
  game.on('after-update', wait);
});

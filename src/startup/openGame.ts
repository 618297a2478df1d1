import '@/core/ge';
import { config } from '@/core/start/config';
import { EPublishType } from '@/core/start/publishType';
import { loadScene, preloadScene, type SceneName } from '@/core/start/scenes';
import { assets } from '@/engine/assets/assets';
import { game } from '@/engine/game';
import { loadFonts } from '@/engine/text/fonts';

/** Hosts that want a start of their own. */
const firstScenes: Partial<Record<EPublishType, SceneName>> = {
  [EPublishType.WX_GAME]: 'scwx',
  [EPublishType.ALIPAY]: 'scwx',
  [EPublishType.HUAWEI_QUICK]: 'schuawei',
};

// For tests and tools that wait for a scene.
game.on('scene-changed', ({ name }) => (document.documentElement.dataset.scene = name));

const first = firstScenes[config.PUBLISH] ?? 'scbegin';
// While the canvas is still being made ready.
preloadScene(first);
void loadFonts();
// The next scene, too. No asset differs by language, so this need not wait until the language is chosen.
if (first === 'scbegin') {
  assets.load('prefab/node/CommonUI', 'prefab');
  preloadScene('scupdate');
}

/** Shows the first scene, which leads to all others. */
export const openGame = (): Promise<void> =>
  new Promise((done, fail) => loadScene(first, (error) => (error ? fail(error) : done())));

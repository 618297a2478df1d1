import '@/core/ge';
import { config } from '@/core/start/config';
import { EPublishType } from '@/core/start/publishType';
import { loadScene, preloadScene, type SceneName } from '@/core/start/scenes';
import { assets } from '@/engine/assets/assets';
import { game } from '@/engine/game';
import { loadFonts } from '@/engine/text/fonts';

/** The editions that have their own first scene. */
const firstScenes: Partial<Record<EPublishType, SceneName>> = {
  [EPublishType.WX_GAME]: 'scwx',
  [EPublishType.ALIPAY]: 'scwx',
  [EPublishType.HUAWEI_QUICK]: 'schuawei',
};

game.on('scene-changed', ({ name }) => {
  // For tests and tools that wait for a scene.
  document.documentElement.dataset.scene = name;
  if (name !== 'scbegin') document.getElementById('splash')?.remove();
});

const first = firstScenes[config.PUBLISH] ?? 'scbegin';
// Preload the first scene while the canvas is being set up.
preloadScene(first);
void loadFonts();
// Preload the next scene too. No asset is localised, so this needn't wait for the language.
if (first === 'scbegin') {
  assets.load('prefab/node/CommonUI', 'prefab');
  preloadScene('scupdate');
}

/** Loads and shows the first scene. */
export const openGame = (): Promise<void> =>
  new Promise((done, fail) => loadScene(first, (error) => (error ? fail(error) : done())));

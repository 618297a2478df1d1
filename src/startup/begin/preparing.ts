import { assets } from '@/engine/assets/assets';
import { game } from '@/engine/game';
import { instantiate } from '@/engine/prefab/instantiate';
import { loadLanguage } from './gameStart';

export const COMMON_UI = 'prefab/node/CommonUI';

/** The loading steps of every start scene, in order. The caller retries a step that fails. */
export const preparing = {
  language: (done: (error: unknown) => void): void => void loadLanguage().then(() => done(null), done),

  /** Loads the UI root above the scenes, which lasts for the whole run. */
  commonUI(done: (error: unknown) => void): void {
    assets.load(COMMON_UI, 'prefab', (error, prefab) => {
      if (prefab) {
        assets.addRef(prefab);
        game.keep(instantiate(prefab));
      }
      done(prefab ? null : error);
    });
  },
};

/** This message is hard-coded, because it is shown before the text tables have loaded. */
const offline = {
  zh: '网络连接失败，正在重试…',
  'zh-tw': '網路連線失敗，正在重試…',
  en: 'No connection. Trying again...',
};

export const offlineText = (language: keyof typeof offline): string => offline[language];

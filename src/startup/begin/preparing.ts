import { assets } from '@/engine/assets/assets';
import { game } from '@/engine/game';
import { instantiate } from '@/engine/prefab/instantiate';
import { loadLanguage } from './gameStart';

export const COMMON_UI = 'prefab/node/CommonUI';

/** What every start scene loads, in this order. Whoever asks tries again when it fails. */
export const preparing = {
  language: (done: (error: unknown) => void): void => void loadLanguage().then(() => done(null), done),

  /** All that lies above the scenes; it stays for the whole run. */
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

/** There are no text tables yet when this is to be told. */
const offline = {
  zh: '网络连接失败，正在重试…',
  'zh-tw': '網路連線失敗，正在重試…',
  en: 'No connection. Trying again …',
};

export const offlineText = (language: keyof typeof offline): string => offline[language];

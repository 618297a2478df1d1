import { ELanguageType } from '../text/textTables';
import { gd } from '../data/gd';
import { env } from './env';
import { EPublishType } from './publishType';

// If the build sets no address, the server is the page's origin.
const host: string = import.meta.env?.VITE_GAME_HOST || globalThis.location?.origin || '';

/** The build's own settings. */
const _config_ = {
  host,
  version: '0.0.4',
  astver: '1.1.0',
  publish: Number(import.meta.env?.VITE_PUBLISH ?? EPublishType.OFFICIAL) as EPublishType,
  // The page may set the language; the local server's page takes it from the browser.
  language: (globalThis as { GAME_LANGUAGE?: ELanguageType }).GAME_LANGUAGE ?? ELanguageType.ZH,
  shareRemote: `${import.meta.env?.VITE_SHARE_HOST ?? host}/orv/prod/share/`,
};

/** Overrides for developers' desktop runs. */
const development = {
  host: import.meta.env?.VITE_TEST_HOST ?? host,
  version: '0.0.1',
  astver: '1.1.0',
};

function setting(name: keyof typeof development): string {
  return env.WEB_DESKTOP_TEST ? gd.local.get(name, '') || development[name] || _config_[name] : _config_[name];
}

export const config = {
  /** The account login address; empty until the version check has supplied it. */
  loginUrl: '',
  /** Base address of the HTTP service. */
  get HOST(): string {
    return setting('host');
  },
  get VERSION(): string {
    return setting('version');
  },
  get ASTVER(): string {
    return setting('astver');
  },
  PUBLISH: _config_.publish,
  LANGUAGE: _config_.language,
  /** Base address of the images and texts for sharing. */
  SHARE_REMOTE: _config_.shareRemote,
};

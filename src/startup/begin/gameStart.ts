import { ELanguageType, loadTextTables } from '@/core/text/textTables';
import { gd } from '@/core/data/gd';
import { config } from '@/core/start/config';
import { env } from '@/core/start/env';
import { gutil_uuid } from '@/core/text/gutil';
import { assets } from '@/engine/assets/assets';
import { addressOf } from '@/engine/assets/files';
import { loadFonts, setFontLanguage } from '@/engine/text/fonts';
import { platform_init } from '@/sdk/editions';
import { frameStatistics } from './frameStatistics';

const languages: readonly string[] = Object.values(ELanguageType);

/** The first step of every run, before anything loads. It sets up the language, debugging and the host platform. */
export function game_start(): void {
  console.log(`Velmora ${config.VERSION}`);
  const chosen = gd.local.get('LAN_CODE', '');
  env.gutil_code = languages.includes(chosen) ? (chosen as ELanguageType) : config.LANGUAGE;
  document.documentElement.lang = env.gutil_code;
  setFontLanguage(env.gutil_code);
  assets.replacement = gutil_uuid;
  if (gd.local.get<string>('GAME_DEBUG', '') === 'true') {
    frameStatistics.shown = true;
    env.GAME_DEBUG = true;
  }
  platform_init();
}

/** Loads the texts and their fonts. Nothing else is localised, because no image contains text. */
export async function loadLanguage(): Promise<void> {
  await Promise.all([loadTextTables(addressOf('data/texts.json')), loadFonts()]);
}

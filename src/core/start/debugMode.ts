import { gd } from '../data/gd';
import { env } from './env';

/**
 * Whether the developers' shortcuts and panels are offered. People also play on the development server, so there it takes
 * the device's debug switch as well.
 */
export const hasDevTools = (): boolean =>
  env.WEB_DESKTOP_TEST || (import.meta.env.DEV && String(gd.local.get('GAME_DEBUG', '')) === 'true');

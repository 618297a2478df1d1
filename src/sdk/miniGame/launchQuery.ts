import { gd } from '@/core/data/gd';
import type { MiniGameHost, ShowOptions } from './host';

/** The referral sources, each with its launch query key, storage key and login field. */
const sources = [
  { query: 'uid', key: 'INVATE_BY_UID', login: 'inviteUid' },
  { query: 'pmv_scene', key: 'INIT_SCENE_ID', login: 'wxSceneId' },
  { query: 'pmv_adid', key: 'INIT_AD_ID', login: 'wxAdId' },
  { query: 'clue_token', key: 'CLUE_TOKEN', login: 'clueToken' },
  { query: 'gdt_vid', key: 'WX_CLICK_ID', login: 'clickId' },
] as const;

/** The first launch that names a source wins. */
function keepSources({ query }: ShowOptions = {}): void {
  if (!query) return;
  for (const source of sources) if (!gd.local.get(source.key, '')) gd.local.set(source.key, query[source.query] ?? '');
}

/** Records the referral sources of this launch and of each later return to the game. */
export function watchSources(host: MiniGameHost): void {
  host.onShow(keepSources);
  keepSources(host.getLaunchOptionsSync());
}

/** The uid of the inviting player, or an empty string. */
export const inviter = (): string => gd.local.get('INVATE_BY_UID', '');

/** The known sources, as the login request names them. */
export function sourcesForLogin(): Record<string, string> {
  const known = sources.map(({ key, login }) => [login, gd.local.get(key, '')] as const);
  return Object.fromEntries(known.filter(([, value]) => value));
}

import { parseJson } from '@/core/data/json';
import { config } from '@/core/start/config';
import type { MiniGameHost, ShareCard } from './host';

/** A share card's title and its picture, relative to the sharing URL. */
interface ShareEntry {
  txt: string;
  url: string;
}

export let shareConfig: ShareEntry[] = [];

export function loadShareConfig(host: MiniGameHost): void {
  shareConfig = [];
  try {
    host.request({
      url: `${config.SHARE_REMOTE}share.json?t_${Math.random()}`,
      success: ({ data }) => {
        const list = typeof data === 'string' ? parseJson(data) : data;
        if (Array.isArray(list)) shareConfig = list as ShareEntry[];
      },
    });
  } catch (error) {
    console.error('The cards for sharing could not be asked for:', error);
  }
}

/** Picks a random share card and builds its query string with `query`. Returns undefined if the list is empty. */
export function pickShareCard(query: (source: string) => string): ShareCard | undefined {
  const index = Math.floor(1000 * Math.random()) % shareConfig.length;
  const entry = shareConfig[index];
  return entry && { query: query(`share_${index}`), title: entry.txt, imageUrl: config.SHARE_REMOTE + entry.url };
}

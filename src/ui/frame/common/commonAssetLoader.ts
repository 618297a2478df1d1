import { downloads } from '@/engine/assets/files';
import { assets, type Kind, type Progress } from '@/engine/assets/assets';
import { hasPrefab } from '@/engine/assets/prefabs';
import type { SpriteAtlas } from '@/engine/assets/spriteAtlas';
import type { PrefabElement } from '@/engine/prefab/element';
import type { AudioClip } from '@/engine/sound/audioClip';
import { gaudio } from '@/core/audio/gaudio';
import { Atlas, BUILDER, EAudio } from '@/core/constants/assetNames';
import { env } from '@/core/start/env';
import { glog } from '@/core/start/log';
import { builderStack } from '../stacks/builderStack';
import { gatlas } from '@/core/assets/gatlas';
import { loader } from '@/core/assets/loader';

interface Entry {
  path: string;
  name: string;
  kind: Kind;
  state: 'waiting' | 'loading' | 'answered';
  /** Seconds to wait before a retry if this load fails. */
  pause: number;
  /** The retry that a failed load waits for. */
  retry?: ReturnType<typeof setTimeout>;
  /** An atlas has several files. Until it says so, each asset counts as one. */
  files: { done: number; total: number };
}

const LONGEST_PAUSE = 16;

const ATLASES = [
  Atlas.ITEM,
  Atlas.EQUIP,
  Atlas.SKILL,
  Atlas.BUFF,
  Atlas.HALFCARD,
  Atlas.LITTLECARD,
  Atlas.RECRUITCARDS,
  Atlas.USERICON,
  Atlas.FABAOQI,
  Atlas.ZONGMEN,
  Atlas.CHENG_HAO,
  Atlas.HEADICONFRAMES,
  Atlas.BUBBLEFRAMES,
  Atlas.CARDSUIPIAN,
  Atlas.ITEM1,
  Atlas.NEIDAN,
];
const CLIPS = [
  EAudio.BEGIN,
  EAudio.EMPTY,
  EAudio.MAIN,
  EAudio.FIGHT,
  EAudio.CLICK,
  EAudio.TU_PO,
  EAudio.LEVEL_UP,
  EAudio.BUY,
];
/** The overlays above all screens, preloaded so that they open at once. */
export const OVERLAYS = [
  'lyCommonUIDailyTip',
  'lyCommonUIHongBaoTip',
  'lyCommonUIXiuWeiTip',
  'lyCommonUITopNotice',
  'lyCommonUIRewardTip',
] as const;
const WIDGETS = [
  BUILDER.ITEM,
  BUILDER.PFCARDPUBLICASSET,
  BUILDER.PFPAIHANGBANG,
  BUILDER.PFTAPGROUPLAYER,
  BUILDER.PFSCROLLTAPGROUPLAYER,
  BUILDER.PFDIALOGTAP,
  BUILDER.PFFIGHEXTASSETS,
];

const entriesOf = (folder: string, kind: Kind, names: readonly string[]): Entry[] =>
  names.map((name) => ({
    path: folder + name,
    name,
    kind,
    state: 'waiting',
    pause: 1,
    files: { done: 0, total: 1 },
  }));

const noteFiles =
  ({ files }: Entry): Progress =>
  (done, total) =>
    void Object.assign(files, { done, total });

/**
 * Loads the assets that all screens share, in order, and keeps them for the whole run. A failed load doesn't block the
 * rest; it is retried with a growing delay.
 */
class CommonAssetLoader {
  private entries: Entry[] = [];

  /** Called again once the server has answered: what failed before then gets another turn before the game is entered. */
  start(): void {
    for (const entry of this.entries.filter(({ retry }) => retry)) {
      clearTimeout(entry.retry);
      entry.retry = undefined;
      entry.state = 'waiting';
      entry.files.done = 0;
    }
    if (this.entries.length) return;
    if (env.LIMIT_NET_MODE) downloads.limit = 6;
    this.entries = [
      ...entriesOf('sprite/atlas/', 'atlas', ATLASES),
      ...entriesOf('audio/', 'audio', CLIPS),
      // Overlays that this build lacks are skipped.
      ...entriesOf('prefab/layer/', 'prefab', OVERLAYS.filter(hasPrefab)),
      ...entriesOf('prefab/node/', 'prefab', WIDGETS.filter(hasPrefab)),
    ];
  }

  /** Requests all assets at once, so that each is loaded by the time its turn comes. */
  async prefetch(): Promise<void> {
    const fetch = (entry: Entry) =>
      new Promise<void>((resolve) => {
        const hold = (_error: Error | null, asset: object | null) => {
          // Without a reference, it would be freed when the player closes a layer on the login screen.
          if (asset) assets.addRef(asset);
          resolve();
        };
        assets.load(entry.path, entry.kind, hold, noteFiles(entry));
      });
    await Promise.all(this.entries.map(fetch));
  }

  /** Starts the next load unless one is running. Each load starts the one after it. */
  check(): void {
    if (this.entries.some(({ state }) => state === 'loading')) return;
    const next = this.entries.find(({ state }) => state === 'waiting');
    if (next) this.load(next);
  }

  /** Every asset has been loaded, or has failed at least once. */
  get finished(): boolean {
    return this.entries.length > 0 && this.entries.every(({ state }) => state === 'answered');
  }

  /** How many of the files have arrived. */
  get progress(): { cur: number; max: number } {
    const progress = { cur: 0, max: 0 };
    for (const { files } of this.entries) {
      progress.cur += files.done;
      progress.max += files.total;
    }
    return progress;
  }

  private load(entry: Entry): void {
    if (entry.state === 'waiting') entry.state = 'loading';
    entry.retry = undefined;
    const answer = (error: Error | null, asset: object | null) => {
      entry.state = 'answered';
      entry.files.done = entry.files.total;
      if (asset) install(entry, asset);
      else {
        glog('[common-asset-loader]', entry.path, error?.message);
        if (entry.kind === 'atlas') gatlas.setFailed(entry.name);
        entry.retry = setTimeout(() => this.load(entry), entry.pause * 1000);
        entry.pause = Math.min(2 * entry.pause, LONGEST_PAUSE);
      }
      this.check();
    };
    loader.load(entry.path, entry.kind, noteFiles(entry), answer, true);
  }
}

function install({ name, kind }: Entry, asset: object): void {
  if (kind === 'atlas') gatlas.setInfo({ [name]: asset as SpriteAtlas });
  else if (kind === 'audio') gaudio.push({ [name]: asset as AudioClip });
  else if (name.startsWith('pf')) builderStack.setInfo({ [name]: asset as PrefabElement });
}

export const commonAssetLoader = new CommonAssetLoader();

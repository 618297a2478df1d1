/*
 * Keeps one registry of card pictures by key, and loads figures and voices on behalf of a host
 * component. Pictures have to be registered before a getter can find them. Each host has its own
 * record of loaded assets, and once a record exceeds its limit an old asset is released through
 * that same host. Figures that are still on show are spared, and the voice used longest ago goes
 * first.
 */
import type { AssetTypes } from '@/engine/assets/kinds';
import { assets } from '@/engine/assets/assets';
import { isAlive } from '@/engine/component';
import type { PrefabElement } from '@/engine/prefab/element';
import type { Skeleton } from '@/engine/skeleton/skeleton';
import type { UIComponentBase } from '@/ui/frame/base/uiComponentBase';

type Key = string | number | undefined;
/** Frame addresses by key. */
type Pictures = Record<string, string>;

/** The assets that one host component has loaded. */
interface HostCache {
  /** Asset ids of its skeletons and of its voice clips, oldest first. */
  cardSpineCaches: string[];
  cardCVCaches: string[];
  /** The asset that each of its skeleton components shows. */
  inUseUids: Map<Skeleton, string>;
}

/**
 * Stores nothing for a missing key or picture, so an earlier entry is never blanked. Key 0 is let
 * through, because the stars use it. Numbers become strings as object keys, so 3 and '3' share an
 * entry.
 */
function put(list: Pictures, key: Key, picture: string | undefined): string | undefined {
  if (key === undefined || key === '' || !picture) return undefined;
  return (list[key] = picture);
}
/**
 * A missing key reads the entry '', which `put` never fills, so the result is null.
 */
const get = (list: Pictures, key: Key): string | null => list[key ?? ''] ?? null;

/** The pictures that all card cells share, and the loader of the cards' figures and voices. */
class SMCardPublicAsset {
  /**
   * Both limits count per host, not across the game.
   */
  cacheSpineNum = 10;
  cacheCVNum = 10;
  pfSMCardStar: PrefabElement | null = null;
  pfCard: PrefabElement | null = null;

  private readonly campIconList: Pictures = {};
  private readonly campIconList2: Pictures = {};
  private readonly bgIconList: Pictures = {};
  private readonly bgIconList2: Pictures = {};
  private readonly starIconList: Pictures = {};
  private readonly tagIconList: Pictures = {};
  private readonly littleTagIconList: Pictures = {};
  private readonly bigTagIconList: Pictures = {};
  private readonly careerTagIconList: Pictures = {};
  private readonly careerTagIconList2: Pictures = {};
  private readonly careerTagNameList: Pictures = {};
  private readonly kuangList: Pictures = {};

  /**
   * Held weakly, so a host's record does not keep the host itself in memory.
   */
  private readonly hosts = new WeakMap<UIComponentBase, HostCache>();
  /** The latest request of each skeleton component, so that a late answer to an earlier one is dropped. */
  private readonly latest = new WeakMap<Skeleton, object>();

  /**
   * Any `set` other than 1 goes to the second list.
   */
  setCampIcon = (key: Key, picture?: string, set = 1) =>
    put(set === 1 ? this.campIconList : this.campIconList2, key, picture);
  getCampIcon = (key: Key) => get(this.campIconList, key);
  getCampIcon2 = (key: Key) => get(this.campIconList2, key);

  setCardBgIcon = (key: Key, picture?: string, set = 1) =>
    put(set === 1 ? this.bgIconList : this.bgIconList2, key, picture);
  getCardBgIcon = (key: Key) => get(this.bgIconList, key);
  getCardBgIcon2 = (key: Key) => get(this.bgIconList2, key);

  /**
   * The position itself is the key, so the first picture belongs to tier 0.
   */
  setStarIcon = (list: readonly string[]) => list.forEach((picture, tier) => put(this.starIconList, tier, picture));
  /** Tier 0 is the unlit star. */
  getStarIcon = (tier: Key) => get(this.starIconList, tier);

  setTagIcon = (quality: Key, picture?: string) => put(this.tagIconList, quality, picture);
  getTagIcon = (quality: Key) => get(this.tagIconList, quality);
  setLittleTagIcon = (quality: Key, picture?: string) => put(this.littleTagIconList, quality, picture);
  getLittleTagIcon = (quality: Key) => get(this.littleTagIconList, quality);
  setBigTagIcon = (quality: Key, picture?: string) => put(this.bigTagIconList, quality, picture);
  getBigTagIcon = (quality: Key) => get(this.bigTagIconList, quality);

  /**
   * Here 1 means the second list and any other value the first, unlike the camps and backgrounds.
   */
  setCareerTagIcon = (career: Key, picture?: string, set = 0) =>
    put(set === 1 ? this.careerTagIconList2 : this.careerTagIconList, career, picture);
  getCareerTagIcon = (career: Key, set = 0) =>
    get(set === 1 ? this.careerTagIconList2 : this.careerTagIconList, career);
  setCareerTagName = (career: Key, picture?: string) => put(this.careerTagNameList, career, picture);
  getCareerTagName = (career: Key) => get(this.careerTagNameList, career);

  setCardKuang = (quality: Key, picture?: string) => put(this.kuangList, quality, picture);
  getCardKuang = (quality: Key) => get(this.kuangList, quality);

  /** Loads a figure on the host. The callback is skipped if another figure was requested for the component since. */
  getCardSpine(
    path: string,
    skeleton: Skeleton,
    callback: (data?: AssetTypes['skeleton']) => void,
    host: UIComponentBase,
  ): void {
    // A fresh object serves as the request's identity, so two requests for the same path still
    // differ.
    const request = {};
    this.latest.set(skeleton, request);
    host.load(path, 'skeleton', null, (_error, data) => {
      // Checked when the load answers, since by then the component may have been destroyed or
      // asked for another figure.
      const isLatest = this.latest.get(skeleton) === request && isAlive(skeleton);
      const uuid = data && assets.uuidOf(data);
      if (!data) console.error(`error[smCardPublicAsset.getCardSpine]:${path}`);
      if (uuid) {
        // Even a late answer is recorded, because the host has loaded the asset and it must be
        // released some day.
        const { cardSpineCaches, inUseUids } = this.cacheOf(host);
        if (isLatest) inUseUids.set(skeleton, uuid);
        if (!cardSpineCaches.includes(uuid)) {
          cardSpineCaches.push(uuid);
          // By now `inUseUids` no longer names the component's former asset, though the callback
          // has yet to replace it, so the release is left to the host's scheduler.
          host.scheduleOnce(() => this.releaseOneSpine(host, uuid));
        }
      }
      // A failed load also gets here, with undefined.
      if (isLatest) callback(data ?? undefined);
    });
  }

  /**
   * Releases at most one figure: the oldest that is neither `keep` nor on show. With 11 loaded, a
   * limit of 10 and the oldest still shown, the second oldest goes. If all are in use, nothing is
   * released and the list stays over the limit.
   */
  private releaseOneSpine(host: UIComponentBase, keep: string): void {
    const { cardSpineCaches, inUseUids } = this.cacheOf(host);
    // Entries of destroyed components would otherwise count as shown and hold their assets.
    for (const skeleton of inUseUids.keys()) if (!isAlive(skeleton)) inUseUids.delete(skeleton);
    if (cardSpineCaches.length <= this.cacheSpineNum) return;
    const shown = new Set([keep, ...inUseUids.values()]);
    const index = cardSpineCaches.findIndex((uuid) => !shown.has(uuid));
    // The id leaves the list as its asset is released, so a later load of it is recorded anew.
    if (index >= 0) host.releaseRes(cardSpineCaches.splice(index, 1)[0]);
  }

  getCardCV(path: string, callback: (clip?: AssetTypes['audio']) => void, host: UIComponentBase): void {
    host.load(path, 'audio', null, (_error, clip) => {
      const uuid = clip && assets.uuidOf(clip);
      if (!clip) console.error(`error[smCardPublicAsset.getCardCV]:${path}`);
      if (uuid) {
        // A host holds one reference to an asset, however often it loads it.
        const cache = this.cacheOf(host);
        // Moves a repeated clip to the end, so the front is the one loaded least recently. Loading
        // A, B and A again leaves B, A.
        cache.cardCVCaches = [...cache.cardCVCaches.filter((other) => other !== uuid), uuid];
        if (cache.cardCVCaches.length > this.cacheCVNum) host.releaseRes(cache.cardCVCaches.shift());
      }
      callback(clip ?? undefined);
    });
  }

  /**
   * Creates the record on first use and returns the same object afterwards, so callers may change
   * it in place.
   */
  private cacheOf(host: UIComponentBase): HostCache {
    const cache = this.hosts.get(host) ?? { cardSpineCaches: [], cardCVCaches: [], inUseUids: new Map() };
    this.hosts.set(host, cache);
    return cache;
  }
}

export const smCardPublicAsset = new SMCardPublicAsset();

/*
 * Copies the lists and templates that the prefab sets on this component into the shared art
 * registry. It happens in init, so lookups in the registry give null for these pictures until
 * then. Most lists go through `register`, which counts from 1; the stars go in as a whole list.
 */
import { UIBase } from '@/ui';
import type { PrefabElement } from '@/ui/kit';
import { CAMPTYPE, SMCARDBG } from '../cardTypes';
import { smCardPublicAsset as art } from './smCardPublicAsset';

/** Hands the cards' shared pictures to the registry. Every list but the stars' starts with the picture of key 1. */
export class PfCardPulicAsset extends UIBase {
  /**
   * A list that the prefab leaves out stays empty and registers nothing.
   */
  campIconList: string[] = [];
  campIconList2: string[] = [];
  startIconList: string[] = [];
  bgIconList: string[] = [];
  bgIconList2: string[] = [];
  tagIconList: string[] = [];
  littleTagIconList: string[] = [];
  bigTagIconList: string[] = [];
  careerIconList: string[] = [];
  careerIconList2: string[] = [];
  careerNameList: string[] = [];
  kuangList: string[] = [];
  pfSMCardStar: PrefabElement | null = null;
  pfCard: PrefabElement | null = null;

  override init(): void {
    // CAMPTYPE doubles as the map from number to name, so a camp's picture can be found by either.
    register(this.campIconList, (key, picture) => art.setCampIcon(key, picture, 1), CAMPTYPE);
    register(this.campIconList2, (key, picture) => art.setCampIcon(key, picture, 2), CAMPTYPE);
    register(this.bgIconList, (key, picture) => art.setCardBgIcon(key, picture, 1), SMCARDBG);
    register(this.bgIconList2, (key, picture) => art.setCardBgIcon(key, picture, 2), SMCARDBG);
    // This setter can be passed bare because it is an arrow function and keeps its `this`.
    register(this.tagIconList, art.setTagIcon);
    register(this.littleTagIconList, art.setLittleTagIcon);
    register(this.bigTagIconList, art.setBigTagIcon);
    // Careers number their two sets 0 and 1, while camps and backgrounds use 1 and 2.
    register(this.careerIconList, (key, picture) => art.setCareerTagIcon(key, picture, 0));
    register(this.careerIconList2, (key, picture) => art.setCareerTagIcon(key, picture, 1));
    register(this.careerNameList, art.setCareerTagName);
    register(this.kuangList, art.setCardKuang);
    art.setStarIcon(this.startIconList);
    art.pfSMCardStar = this.pfSMCardStar;
    art.pfCard = this.pfCard;
  }
}

/** Registers each picture under its number, and under that number's name if there is one. */
function register(
  pictures: readonly string[],
  set: (key: string | number | undefined, picture: string) => void,
  names: Record<number, string> = {},
): void {
  pictures.forEach((picture, index) => {
    set(index + 1, picture);
    // Without a name the key is undefined, which the registry ignores.
    set(names[index + 1], picture);
  });
}

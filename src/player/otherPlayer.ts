import type { Profile } from './profile';

export interface WornArtifact {
  id: number;
  lv?: number;
  star?: number;
}

export interface PlacedCard {
  id: number;
  lv?: number;
  star?: number;
  position?: number;
}

/** The reply to a request for somebody's profile. */
export interface OtherPlayer {
  userInfo?: Partial<Profile> & { shenQi?: WornArtifact[] };
  /** The cards of the requested formation, in the order of their places. */
  cardItems?: PlacedCard[];
  ce?: number;
}

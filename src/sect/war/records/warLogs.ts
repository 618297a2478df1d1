/** The lines of the war's records, by their ids in TXT_LOG. */
export enum EWarLog {
  /** The player's group has held a place, was beaten, or lost the place. */
  HELD = 20011,
  ROUTED = 20012,
  PLACE_LOST = 20013,
  /** The player has beaten a group, was beaten by one, or has taken a place. */
  BEAT = 20014,
  BEATEN = 20015,
  TAKEN = 20016,
  /** Somebody has used an item against the player's sect, or for it. */
  ITEM_SUFFERED = 20017,
  ITEM_USED = 20018,
  ITEM_FELL = 20019,
  /** The own guardian was attacked in vain, or hurt. */
  GUARD_UNHURT = 20022,
  GUARD_HURT = 20023,
  /** The player has hurt another sect's guardian, or not. */
  STRUCK_GUARD = 20024,
  MISSED_GUARD = 20025,
  BOX = 20031,
  SECT_BOX = 20032,
  SHARED = 20033,
}

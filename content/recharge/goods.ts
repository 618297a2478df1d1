// The items that packs contain.
export const STONES = 201;
export const JADE = 202;
export const SOUL_STONE = 215;
export const ROOT_PILL = 1001;
export const PILL = 1003;
export const ELIXIR = 1004;
export const LANTERN = 1101;
export const LAMP = 1102;
export const SAND = 1201;
export const CASKET = 1302;
export const CHOICE = 1303;
export const VOUCHER = 2226;
export const CORE = 3001;
export const THRESHOLD = 3002;
export const STAR_SOUL = 3003;

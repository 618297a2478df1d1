export { setInfoBigCard } from './bigCard';
export type { CardCell } from './cellParts';
export * from './littleCard';
export { cardStarDirect, smUpdateUIForStar } from './starRow';

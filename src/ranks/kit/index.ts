/** The pieces that show a ranking, for prefabs and for the screens that fill them. */
export * from '../rankBands';
export * from '../rankTexts';
export * from './pfPaiHangBang';
export * from './podiums';
export * from './podiumViews';
export * from './rankCells';
export * from './rankPages';
export * from './rankRows';
export * from './rankSummary';

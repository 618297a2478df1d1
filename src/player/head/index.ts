/** The pieces that draw a player, for prefabs and for the screens that fill them. */
export * from './pfChengHaoItem';
export * from './pfHeadInfo';
export * from './pfPlayerModel';
export * from './pfPlayerModelBig';
export * from './playerFigure';
export * from './playerHead';
export * from './playerLine';

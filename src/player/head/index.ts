/** The pieces that draw a player, for prefabs and for the screens that fill them. */
export * from './pfHeadInfo';
export * from './pfPlayerModelBig';
export * from './playerFigure';
export * from './playerHead';
export * from './playerLine';

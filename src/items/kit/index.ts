/** The kit's pieces that show items. They are described with the others in src/ui/kit/README.md. */
export * from './costButton';
export * from './costLine';
export * from './drawPanel';
export * from './giftRow';
export * from './goodsRow';
export * from './taskRow';
export * from './shopCell';
export * from './shopGrid';

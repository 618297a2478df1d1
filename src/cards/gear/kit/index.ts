export * from './attrSection';
export * from './entryList';
export * from './gearSlot';
export * from './pieceCell';
export * from './sectionTitle';
export * from './wearRow';

export * from './campTabs';
export * from './capacityButton';
export * from './cardPicker';
export * from './figure';
export * from './pickCell';

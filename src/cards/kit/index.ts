export * from './campTabs';
export * from './cardPicker';
export * from './figure';
export * from './pickCell';

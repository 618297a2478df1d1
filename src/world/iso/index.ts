export { type FogValue, IsoMaskTag } from './isoFog';
export { IsoMap } from './isoMap';
export { IMaskThing, IThing } from './isoThings';
export * from './isoTypes';
export { MaskTagEvent, MaskThing } from './maskThing';

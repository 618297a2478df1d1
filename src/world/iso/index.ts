export { type FogValue, IsoMaskTag } from './isoFog';
export { IsoMap } from './isoMap';
export { IMaskThing, IThing } from './isoThings';
export * from './isoTypes';
export { type IsoNamedModel, IsoThingManager } from './isoThingManager';
export { MaskThing } from './maskThing';

import './battle/sim/kinds/testFight';
import './config/systemAccessors';
import './net/codec';

/**
 * Every system's manager, found by its file's name: importing this once creates them all, with what their systems add to
 * `gxls.getter` and to the developers' console.
 */
export const managers = import.meta.glob('/src/**/*Mgr.ts', { eager: true });

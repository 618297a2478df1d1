/** The accessor classes of all systems, found by file name. Importing this module adds them to `gxls.getter`. */
export const systemAccessors = import.meta.glob('../**/*Accessor.ts', { eager: true });

/** The accessor classes of all systems, found by file name; importing this once joins them to `gxls.getter`. */
export const systemAccessors = import.meta.glob('../**/*Accessor.ts', { eager: true });

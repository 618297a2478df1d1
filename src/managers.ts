/** Every system's manager, found by its file's name: importing this once creates them all. */
export const managers = import.meta.glob('/src/**/*Mgr.ts', { eager: true });

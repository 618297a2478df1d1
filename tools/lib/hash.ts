import { createHash } from 'node:crypto';

/** A digest for names of files and for comparing versions. */
export const hash = (data: string | Uint8Array): string => createHash('sha256').update(data).digest('hex').slice(0, 24);

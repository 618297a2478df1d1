import type { DrawFunction } from '@/core/math/random';

/**
 * A battle's only source of randomness, a generator of two 32-bit multiply-with-carry words. The same seed gives the
 * same sequence on every machine.
 */
export function seed(s: number): DrawFunction {
  let w = s | 0;
  let z = 987654321;
  return () => {
    z = (36969 * (z & 65535) + (z >> 16)) | 0;
    w = (18000 * (w & 65535) + (w >> 16)) | 0;
    return (((z << 16) + w) | 0) / 4294967296 + 0.5;
  };
}

import type { LayerExamples } from '@/ui/frame/base/layers';

const files = import.meta.glob<{ default: LayerExamples }>('/src/**/*.examples.ts', { eager: true });
const examples: Record<string, unknown> = Object.assign({}, ...Object.values(files).map((file) => file.default));

/** Returns the example parameters for previewing a layer, or undefined if it needs none. */
export function exampleOf(layer: string): unknown {
  const example = examples[layer];
  return typeof example === 'function' ? (example as () => unknown)() : example;
}

import type { LayerExamples } from '@/ui/frame/base/layers';

const files = import.meta.glob<{ default: LayerExamples }>('/src/**/*.examples.ts', { eager: true });
const examples: Record<string, unknown> = Object.assign({}, ...Object.values(files).map((file) => file.default));

/** What to open a layer with for a look; nothing when it needs nothing. */
export function exampleOf(layer: string): unknown {
  const example = examples[layer];
  return typeof example === 'function' ? (example as () => unknown)() : example;
}

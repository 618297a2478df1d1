import type { UIBase } from './uiBase';

/**
 * What each layer is opened with. Open: a layer's own file adds its entry, and `gui.openLayer` then checks it.
 *
 *     declare module '@/ui/frame/base/layers' { interface Layers { lyBag: { tab?: number } } }
 *
 * `void` stands for a layer that takes nothing. Layers without an entry, and names from tables, take anything.
 */
// oxlint-disable-next-line typescript/no-empty-object-type
export interface Layers {}

/** For names that are written out, the editor offers those that are known. */
export type LayerName = keyof Layers | (string & {});

export type ParametersOf<Name> = Name extends keyof Layers ? Layers[Name] : unknown;

/** Called when the layer is open; without it when the same layer is being loaded already. */
export type OnOpened = (layer?: UIBase) => void;

/** The parameters may be left out when none of them is required. */
export type Opening<Name> = [ParametersOf<Name>] extends [infer Parameters]
  ? undefined extends Parameters
    ? [parameters?: Parameters, onOpened?: OnOpened]
    : object extends Parameters
      ? [parameters?: Parameters, onOpened?: OnOpened]
      : [parameters: Parameters, onOpened?: OnOpened]
  : never;

/**
 * For the layers that can't be opened without parameters: what to open them with for a look. A file beside them, whose
 * name ends in ".examples.ts", exports them as its default; pictures and the tour of all layers use them.
 */
export type LayerExamples = { [Name in keyof Layers]?: Layers[Name] | (() => Layers[Name]) } & Record<string, unknown>;

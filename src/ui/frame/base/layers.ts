import type { UIBase } from './uiBase';

/**
 * The parameter type of each layer. A layer's own file adds its entry, which `gui.openLayer` then checks.
 *
 *     declare module '@/ui/frame/base/layers' { interface Layers { lyBag: { tab?: number } } }
 *
 * `void` stands for a layer that takes nothing. Names read from tables are plain strings and are not checked.
 */
// oxlint-disable-next-line typescript/no-empty-object-type
export interface Layers {}

export type LayerName = keyof Layers;

/** Accepts a declared name or a plain `string`, and rejects a misspelt literal. */
export type CheckedLayer<Name extends string> = Name extends LayerName ? Name : string extends Name ? Name : LayerName;

export type ParametersOf<Name> = Name extends LayerName ? Layers[Name] : unknown;

/** Called once the layer is open. It gets no argument if the same layer was already being loaded. */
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
 * Example parameters for layers that can't open without any. A "*.examples.ts" file beside the layer exports them as
 * its default, for screenshots and the tour.
 */
export type LayerExamples = { [Name in keyof Layers]?: Layers[Name] | (() => Layers[Name]) } & Record<string, unknown>;

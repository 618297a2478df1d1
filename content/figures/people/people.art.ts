import { atlas } from '../../art/source';
import type { Drawing } from '../../art/source';
import { dresses } from './dresses';
import { headless } from './headless';
import { lady } from './lady';
import { elder, granny } from './old';
import { props } from './props';
import { seated } from './seated';
import { warrior } from './warrior';

/** Each has an atlas of their own: the first screens show the seated one alone. */
const person = (owner: string, parts: Record<string, Drawing>) =>
  atlas(
    `people-${owner}`,
    Object.fromEntries(Object.entries(parts).map(([name, drawing]) => [`${owner}-${name}`, drawing])),
    1.2,
  );

export default [
  person('warrior', warrior),
  person('lady', lady),
  person('seated', seated),
  person('granny', granny),
  person('elder', elder),
  person('headless', headless),
  person('prop', props),
  ...Object.entries(dresses).flatMap(([body, looks]) =>
    Object.entries(looks).map(([dress, parts]) => person(`${body}-${dress}`, parts)),
  ),
];

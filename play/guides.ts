/** Following the story and the other guides. */
import { isOpen, layer } from './screens';
import type { View } from './view';

/** What a running guide waits for the player to tap, if anything. */
export function guideOffer(): View | undefined {
  const show = (['lyDFRecruitLiHui', 'lyDFRecruitContinu'] as const).find(isOpen);
  if (show) return layer(show).part('btnSkip');
  const guide = layer(isOpen('lyDilog') ? 'lyDilog' : 'lyGuide');
  return ['btnNode', 'option1', 'nContinue'].map((name) => guide.part(name)).find(({ isShown }) => isShown);
}

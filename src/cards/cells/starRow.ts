import { instantiate, Layout, type Node, Sprite } from '@/ui';
import { smCardPublicAsset } from '../art/smCardPublicAsset';

export enum cardStarDirect {
  Horizontal,
  Vertical,
}

export const STARS_IN_ROW = 5;
/** Stars overlap a little. */
const STAR_STEP = 0.85;

/** Every five stars start over in the next colour. */
export const starTier = (star: number): { tier: number; lit: number } => ({
  tier: Math.ceil(star / STARS_IN_ROW),
  lit: star > 0 ? ((star - 1) % STARS_IN_ROW) + 1 : 0,
});

interface StarRow {
  star: number;
  starParent: Node | null;
  direct?: cardStarDirect;
  scale?: number;
}

/** Shows a card's lit stars as the children of `starParent`: a centred row, or a column that grows upwards. */
export function smUpdateUIForStar({ star, starParent, direct = cardStarDirect.Horizontal, scale }: StarRow): void {
  if (!starParent) return;
  const { tier, lit } = starTier(star);
  const template = smCardPublicAsset.pfSMCardStar;
  if (template) while (starParent.children.length < lit) starParent.addChild(instantiate(template));
  const hasLayout = !!starParent.getComponent(Layout);
  starParent.children.forEach((node, index) => {
    node.active = index < lit;
    if (!node.active) return;
    node.getComponent(Sprite)!.frame = smCardPublicAsset.getStarIcon(tier);
    if (scale) node.scale = scale;
    if (hasLayout) return;
    const step = STAR_STEP * (scale ?? 1);
    if (direct === cardStarDirect.Vertical) node.setPosition(0, index * node.height * step);
    else node.setPosition((index - (lit - 1) / 2) * node.width * step, 0);
  });
}

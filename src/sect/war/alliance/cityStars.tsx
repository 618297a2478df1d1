import { fill, type Node } from '@/ui';
import { Layout, type Place, Sprite } from '@/ui/kit';

const SLOTS = 5;
const [PLAIN, UPGRADED] = ['ui:star-1', 'ui:star-3'];
const UNLIT = '#6d665a';

/** The stars of a city, which `showCityStars` fills. */
export const CityStars = ({ star = 28, ...place }: Place & { star?: number }) => (
  <node name="starParent" height={star} {...place}>
    <Layout spacingX={-4} />
    {Array.from({ length: SLOTS }, () => (
      <node width={star} height={star}>
        <Sprite frame={PLAIN} color={UNLIT} />
      </node>
    ))}
  </node>
);

/** Above five, stars turn one after the other into better ones. */
export function showCityStars(parent: Node, stars: number): void {
  parent.children.forEach((slot, index) => {
    const isUpgraded = stars - SLOTS > index;
    fill(slot, { '.': { frame: isUpgraded ? UPGRADED : PLAIN, color: stars > index ? '#ffffff' : UNLIT } });
  });
}

import { type Place, Skeleton } from '@/ui/kit';
import { PfShengJi } from '@/ui/controls/effects/pfShengJi';

/** A burst of light for a success. Play it with `part(this, name, PfShengJi).show()`. */
export const Flash = ({ tone = 'gold', ...place }: Place & { tone?: string }) => (
  <node name="flash" scale={1.4} {...place}>
    <PfShengJi />
    <node active={false}>
      <Skeleton path={`spine/fx/burst.${tone}`} />
    </node>
  </node>
);

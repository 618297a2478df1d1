import { full, ref, Skeleton, Sprite } from '@/ui/kit';
import { LoadingBar } from '@/startup/bars/loadingBar';
import { PfLoadingBar } from '@/startup/bars/pfLoadingBar';
import { Traveller } from '@/startup/create/traveller';
import { PfDreamCurtain } from './pfDreamCurtain';

/**
 * What a new player sees until his dream begins. It looks like the screen from which he comes: character creation, or the
 * login with its cultivator on a summit.
 */
export const dreamCurtain = (
  <node name="dreamCurtain" {...full}>
    <PfDreamCurtain
      portrait={ref('imgPlayer', Sprite)}
      circle={ref('bg', Skeleton)}
      summit={ref('summit', Skeleton)}
      bar={ref('loadingBar', PfLoadingBar)}
    />
    <Traveller />
    <node name="summit" y={-170}>
      <Skeleton />
    </node>
    <LoadingBar bottom={150} />
  </node>
);

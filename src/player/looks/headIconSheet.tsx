import { Sprite } from '@/ui/kit';
import type { LookPage } from './lookPage';
import { LookCell, LookSheet } from './lookPieces';

const Icon = ({ side }: { side: number }) => (
  <node name="icon" width={side} height={side}>
    <Sprite />
  </node>
);

export const HeadIconSheet = (props: { name: string; page: new () => LookPage }) => (
  <LookSheet
    {...props}
    picture={<Icon side={136} />}
    cell={
      <LookCell>
        <Icon side={108} />
      </LookCell>
    }
  />
);

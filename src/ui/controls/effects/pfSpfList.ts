import type { FrameAddress } from '@/engine/assets/frameSource';
import { Component } from '@/engine/component';

/** Pictures that a prefab holds for its screen to choose from. */
export class PfSpfList extends Component {
  list: FrameAddress[] = [];
}

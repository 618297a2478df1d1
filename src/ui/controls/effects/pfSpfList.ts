import type { FrameAddress } from '@/engine/assets/frameSource';
import { Component } from '@/engine/component';

/** Sprite frames that a prefab provides for its screen to choose from. */
export class PfSpfList extends Component {
  list: FrameAddress[] = [];
}

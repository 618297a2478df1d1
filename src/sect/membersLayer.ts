import { TapLayer } from '@/ui';
import { needsSect } from './needsSect';

/** A screen with pages for members of a sect. */
export class MembersLayer extends TapLayer {
  override onInit(): void {
    needsSect(this);
  }
}

import { gui, headIconById, headIconFrameById } from '@/game';
import { fill, UIBase } from '@/ui';
import { EFormationType } from '@/cards/formation/formationTypes';
import { userMgr } from '../userMgr';

/** The data that a head shows. A `Profile` can be passed as it is. */
export interface HeadInfo {
  icon?: number;
  headIconFrame?: { id?: number } | number | null;
  uid?: string;
  /** Replaces the tap that opens the player's profile. */
  cb?: () => void;
}

/** A player's head icon in its frame. */
export class PfHeadInfo extends UIBase {
  /** The formation that the profile shows. */
  formationType: number = EFormationType.DEFAULT;
  canTouch = false;
  param: HeadInfo | null = null;

  override init(param?: HeadInfo | null): void {
    if (param !== undefined) this.param = param;
    const icon = headIconById(this.param?.icon);
    fill(this, {
      noHead: !icon,
      headIcon: { frame: icon },
      headIconFrame: { frame: headIconFrameById(this.param?.headIconFrame) },
    });
    if (this.canTouch) gui.onclick(this.node, () => this.onTap());
  }

  private onTap(): void {
    const { cb, uid } = this.param ?? {};
    if (cb) cb();
    else if (uid) userMgr.requestOtherUser(uid, this.formationType);
  }
}

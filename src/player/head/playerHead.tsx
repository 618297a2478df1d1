import { Head, type Place } from '@/ui/kit';
import { EFormationType } from '@/cards/formation/formationTypes';
import { PfHeadInfo } from './pfHeadInfo';

export interface HeadOptions {
  /** Whether a tap opens the player's profile. */
  canTouch?: boolean;
  formationType?: number;
}

/** A head icon in its frame, 100 units across; resize it with `scale`. Fill it with `PfHeadInfo.init`. */
export const PlayerHead = ({
  canTouch = false,
  formationType = EFormationType.DEFAULT,
  ...place
}: Place & HeadOptions) => (
  <Head {...place}>
    <PfHeadInfo canTouch={canTouch} formationType={formationType} />
  </Head>
);

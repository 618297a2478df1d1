// The steps of a purchase, after the tap that starts it.
import { gui } from '@/game';
import { alert, isOpen, layer, until, wait } from '#play';

/** Closes the reward pop-up, and waits until the next purchase may start. */
export async function takeReward(): Promise<void> {
  await until(() => isOpen('lyShowReward'), 20);
  gui.closeLayer('lyShowReward');
  await wait(2);
}

export async function payAtCashier(): Promise<void> {
  await alert.confirm();
  await takeReward();
}

export async function payWithVouchers(): Promise<void> {
  await layer('lyVoucher').tap('btnVoucher');
  await takeReward();
}

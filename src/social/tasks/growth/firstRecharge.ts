/** The first-recharge offer installs its check here. Until it does, the road of stars has no button for it. */
export const firstRecharge: { checkXRSCValid?: (showTip: boolean) => boolean } = {};

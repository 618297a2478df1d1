const look = (orb: string, hall: string, color: string) => ({
  orb: `spine/dfRecruit/chouka_${orb}`,
  backdrop: `spine/dfRecruit/chouka_${hall}_down`,
  top: `spine/dfRecruit/chouka_${hall}_top`,
  color,
});

/** The skeletons and the light of the normal, the friends' and the high pool. */
export const SUMMONING_LOOKS = [
  look('lv', 'lan', '#8fe0b8'),
  look('lan', 'lan', '#8fc8f8'),
  look('jin', 'jin', '#f6cf7a'),
] as const;

declare module '@/shell/redPoints/redPointTreePlan' {
  interface MoreRedPoints {
    lyDFMain_lyActivities_pfActivitiesFuYuan_lyDXXBMain_free: true;
  }
}

/** The hunt on the hub, and the dots of its pages. */
export const HUNT = 'lyDFMain_lyActivities_pfActivitiesFuYuan_lyDXXBMain';
export const HuntDot = {
  KEY: `${HUNT}_boxKey`,
  FREE: `${HUNT}_free`,
  EXCHANGE: `${HUNT}_exchange`,
  TASK: `${HUNT}_task`,
} as const;
